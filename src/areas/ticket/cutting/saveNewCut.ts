import { showFailToast } from 'vant'
import { askExcess } from '@/areas/nodes'
import { accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { tellGivenUp } from '@/kit/page/useInSight'
import { confirm } from '@/platform/dialogs'
import type { CutSave, NewTicket } from '../record/tickets'
import { bedNumberIsDuplicate, saveCut } from '../record/tickets.api'

/** Pieces of each SKU, by which a refusal tells what is too much. */
const linesOf = (tickets: readonly NewTicket[]) =>
  Array.from(
    groupBy(tickets, ({ skuId }) => skuId),
    ([skuId, bundles]) => ({
      skuId,
      colorName: bundles[0]?.colorName,
      sizeName: bundles[0]?.sizeName,
      number: accSum(bundles.map(({ number }) => number)),
    }),
  )

/**
 * Saves a cut, after the questions that it raises, unless the user has left meanwhile; gives its id, or nothing when it
 * was not saved.
 */
export async function saveNewCut(cut: CutSave, isInSight: () => boolean): Promise<number | undefined> {
  const { bedNumber } = cut.workTicket
  const { data } = await bedNumberIsDuplicate({ query: { bedNumber } })
  if (!isInSight()) return void tellGivenUp()
  const question = {
    message: `当前床次“${bedNumber}”已存在, 是否继续生成`,
    confirmButtonText: '继续生成',
  }
  if (data.duplicate && !(await confirm(question))) return undefined
  const reply = await saveCut({ body: cut })
  if (reply.status === 200 && typeof reply.data === 'number') return reply.data
  if (reply.status !== 400) {
    showFailToast(reply.message || '网络错误，请稍后重试！')
    return undefined
  }
  const goesOn = await askExcess(reply, linesOf(cut.workTicketGoodsList), '编菲')
  // Whoever says so means it, also where he has gone on to meanwhile.
  return goesOn ? saveNewCut({ ...cut, continueReport: true }, () => true) : undefined
}
