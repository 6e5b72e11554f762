import { getCalendarDayDiff } from '@/common/dates'
import type { PurchaseOrder } from '../purchases.api'
import { PURCHASE_STATE } from '../states'

const { WAITING, PART, DONE } = PURCHASE_STATE

/** How long until the material comes, as long as some of it is still to come. */
export function arrivalCountdown({ state, expectTime }: Pick<PurchaseOrder, 'state' | 'expectTime'>) {
  const label = state === DONE ? '到料日期' : '预计到料'
  if (!expectTime || (state !== WAITING && state !== PART)) return { label, text: '', days: 0 }
  const days = getCalendarDayDiff(expectTime, Date.now())
  const text = days === 0 ? '今天到' : days < 0 ? `逾期${-days}天` : `剩${days}天`
  return { label, text, days }
}
