import { showFailToast } from 'vant'
import type { ApiResponse } from '@/api/reply'
import { alert, confirm } from '@/platform/dialogs'
import { excessMessages, type ExcessRefusal, type SubmittedLine } from './excess'

/**
 * Tells why a submission was refused, and by how much it goes beyond the limit of its node. True if the user may and
 * wants to go on; what he does is the verb, as in 继续回收.
 */
export async function askExcess(
  refused: Pick<ApiResponse, 'message' | 'data'>,
  lines: readonly SubmittedLine[],
  verb = '回收',
): Promise<boolean> {
  const refusal = Object(refused.data) as ExcessRefusal
  const told = { message: excessMessages(refusal, lines).join('\n'), messageAlign: 'left' } as const
  switch (refusal.produceOrderWorkProcess?.excessHandle) {
    case 'toast':
      return confirm({
        ...told,
        confirmButtonText: `继续${verb}`,
        confirmButtonColor: '#E11919',
        cancelButtonColor: '#8D8E8E',
      })
    case 'ban':
      await alert({ ...told, title: '提交失败', confirmButtonText: '好的', confirmButtonColor: '#007CFF' })
      return false
    default:
      showFailToast(refused.message || '接口请求失败')
      return false
  }
}
