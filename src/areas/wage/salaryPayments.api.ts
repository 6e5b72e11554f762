import { listEndpoint } from '@/api/endpoint'

/** What one worker got of a payment of wages. */
export interface SalaryDetailLine {
  userId: number
  userName: string
  pieceworkNumber: number
  pieceworkAmount: number
  basicAmount: number
  totalAmount: number
}

/** By the number of the bookkeeping entry; no lines for any other entry. */
export const querySalaryDtList = listEndpoint<SalaryDetailLine, { businessSn: string }>(
  'remuneration/pay/querySalaryDtList',
)
