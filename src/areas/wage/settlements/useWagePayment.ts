/*
 * Asks for the total of the wages to be paid and, if there is one, opens an overlay with the
 * amount and a `pay` function that books it. The query is kept in that function, so the payment is
 * sent for the same wages as the total.
 */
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

interface Offer extends WagesToPay {
  /** Whether the user still has them before him. */
  isShown: () => boolean
}

/** Asks what is to be paid, and lets it be booked. */
export function useWagePayment() {
  const opening = useOpening<WagesToPay>()

  /** Of several wages that were tapped, the last ones are wanted. */
  const offer = latestOnly(
    async (total: Promise<{ data: { totalAmount: number } }>, wages: Omit<Offer, 'amount'>) => ({
      amount: (await total).data.totalAmount,
      ...wages,
    }),
    ({ isShown, ...wages }: Offer) => {
      // Outdated wages are ruled out first, whatever their amount; then a total of 0 opens
      // nothing.
      if (!isShown()) showToast('查询条件已变更，请重新支付工资')
      else if (wages.amount) opening.open(wages)
      else showToast('没有需要支付的工资')
    },
  )

  const pay = <Query extends Payable>(
    settlementQueryVO: Query,
    total: (call: { body: Query }) => Promise<{ data: { totalAmount: number } }>,
    send: (call: { body: SalaryPayment }) => Promise<unknown>,
    isShown = () => true,
  ) =>
    offer(total({ body: settlementQueryVO }), {
      async pay(accountRecordCompanyQueryVO) {
        // Success is told only after the answer; a rejected request goes on to whoever called
        // `pay`.
        await send({ body: { settlementQueryVO, accountRecordCompanyQueryVO } })
        showSuccessToast('支付成功')
      },
      isShown,
    })

  return {
    opening,
    pay,
    // A settlement is named by its number, not by filters that can change, so `isShown` keeps its
    // default of true.
    paySettlement: (settleOrderSn: string) =>
      pay({ settleOrderSn }, getSalaryTotalAmountByOrder, paySalaryBySettleOrder),
  }
}
