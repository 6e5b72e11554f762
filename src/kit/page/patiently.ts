import { showToast } from 'vant'
import { answersHere } from '@/api/client'

/** Does a step of a form with all that was chosen or scanned a moment ago. */
export async function patiently(act?: () => unknown) {
  if (await answersHere()) await act?.()
  else showToast('数据还未加载完成，请稍后再试')
}
