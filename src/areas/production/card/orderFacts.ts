import { formatTime, getCalendarDayDiff } from '@/common/dates'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { hasRight } from '@/store/authority'
import type { ProduceOrderRow } from '../record/produceOrder'

const { DRAFT, WITHDRAW, COMPLETE } = ORDER_STATUS

const STATE_COLORS: Record<number, { textColor: string; bgColor: string }> = {
  [ORDER_STATUS.REJECTACCEPT]: { textColor: '#E11919', bgColor: '#FFE7E7' },
  [DRAFT]: { textColor: '#007CFF', bgColor: '#ECF3FF' },
  [ORDER_STATUS.PROCESSING]: { textColor: '#FB9400', bgColor: '#FFF3E1' },
  [COMPLETE]: { textColor: '#04C160', bgColor: '#D6F9E7' },
  [WITHDRAW]: { textColor: '#8D8E8E', bgColor: '#EDEDED' },
  [ORDER_STATUS.WAITPROCESS]: { textColor: '#F37C64', bgColor: '#FFEFEC' },
}
export const stateColors = (state: number) => STATE_COLORS[state]

const GREEN = '#04C160'
const BLUE = '#007CFF'
const YELLOW = '#FB9400'
const RED = '#FF2614'

/**
 * How long until the order is due, today counted as one day; below 0 how long it has been. Nothing for an order
 * that is finished or has no date.
 */
export function countdown({ deliveryTime, state, produceProgress = 0 }: Partial<ProduceOrderRow>) {
  if (!deliveryTime || state === COMPLETE) return undefined
  const diff = getCalendarDayDiff(deliveryTime, Date.now())
  const days = diff < 0 ? diff - 1 : diff + 1
  const color = produceProgress >= 100 ? GREEN : days > 7 ? BLUE : days >= 0 ? YELLOW : RED
  return { days: Math.abs(days), isLate: days < 0, color }
}

export const dayOf = (time: number | '' | undefined) => formatTime(time || undefined, 'YYYY.MM.DD') || '-'

export const bedsOf = ({ bedNumbers }: ProduceOrderRow) =>
  bedNumbers?.map(({ bedNumber }) => bedNumber).join('、') || '-'

/** What has been done; a draft has done nothing yet. */
export const done = ({ state }: ProduceOrderRow, number: number | undefined) =>
  state === DRAFT ? '-' : (number ?? 0)

export const mayKnowFactory = () =>
  hasRight('produceOrderFactoryGet') && hasRight('supplierInfoDataPermission')

/** Its nodes are shown, and can be reported on. */
export const hasProgress = ({ state, workProcessList }: ProduceOrderRow) =>
  Boolean(workProcessList?.length) &&
  state !== DRAFT &&
  state !== WITHDRAW &&
  hasRight('produceWorkProcessGet')
