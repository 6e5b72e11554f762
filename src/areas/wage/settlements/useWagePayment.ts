import { showSuccessToast, showToast } from 'vant'
import type { NewBookkeeping } from '@/areas/finance'
import { latestOnly } from '@/common/requests/latestOnly'
import { useOpening } from '@/kit/overlay/useOpening'
import type { SalaryPayment } from '../record/wages'
import { getSalaryTotalAmountByOrder, paySalaryBySettleOrder } from '../record/wages.api'

type Payable = SalaryPayment['settlementQueryVO']

interface WagesToPay {
  amount: number
  pay(record: NewBookkeeping): Promise<unknown>
}

/** Asks what is to be paid, and lets it be booked. */
export function useWagePayment() {
  const opening = useOpening<WagesToPay>()

  /** Of several wages that were tapped, the last ones are wanted. */
  const offer = latestOnly(
    async (total: Promise<{ data: { totalAmount: number } }>, pay: WagesToPay['pay']) => ({
      amount: (await total).data.totalAmount,
      pay,
    }),
    wages => (wages.amount ? opening.open(wages) : void showToast('没有需要支付的工资')),
  )

  const pay = <Query extends Payable>(
    settlementQueryVO: Query,
    total: (call: { body: Query }) => Promise<{ data: { totalAmount: number } }>,
    send: (call: { body: SalaryPayment }) => Promise<unknown>,
  ) =>
    offer(total({ body: settlementQueryVO }), async accountRecordCompanyQueryVO => {
      await send({ body: { settlementQueryVO, accountRecordCompanyQueryVO } })
      showSuccessToast('支付成功')
    })

  return {
    opening,
    pay,
    paySettlement: (settleOrderSn: string) =>
      pay({ settleOrderSn }, getSalaryTotalAmountByOrder, paySalaryBySettleOrder),
  }
}
