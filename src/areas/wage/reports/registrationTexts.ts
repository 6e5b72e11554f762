import { hasRight } from '@/store/authority'
import type { WorkTicketReport } from '../record/registration'

const KINDS: Record<number, string> = {
  4: '编菲汇报',
  7: '质检废品扣减',
  8: '质检次品扣减',
  9: '次品返修完成',
}

/** Where a registration comes from. */
export const kindOf = ({ businessType, reportType }: WorkTicketReport) =>
  businessType === 0 ? '扫菲计件' : (KINDS[reportType] ?? '汇报计件')

/** What is hidden from the user he sees once it is settled or paid. */
export const showsPrice = ({ settleState, payState, isHidePrice }: WorkTicketReport) =>
  Boolean(settleState || payState || !isHidePrice) || hasRight('workProcessAllowLook')

/** Those that hang on a ticket tell more of it. */
export const isOfTicket = ({ businessType }: WorkTicketReport) => [0, 7, 8, 9].includes(businessType)
