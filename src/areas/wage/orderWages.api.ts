import { endpoint } from '@/api/endpoint'

/** How far the wage of a report is: 1 once it is settled, and once it is paid. */
interface Earned {
  settleState: number
  payState: number
}

/** What was reported on an order, by tickets and otherwise, as far as wages go. */
export interface OrderRegistrations {
  workTicketReportList?: Earned[]
  reportList?: Earned[]
  /** The bookkeeping entries that paid them. */
  accountRecordBusinessSnList?: string[]
}
export const getOrderRegistrations = endpoint<OrderRegistrations, void, { produceOrdersSn: string }>(
  'order/workTicket/getProduceOrderTicketReports',
)
