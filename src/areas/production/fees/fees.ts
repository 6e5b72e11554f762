import { accMul, accSum, cutTwoDecimal, toNumberOrZero } from '@/common/decimals'
import type { ProcessFeeItem } from '../record/produceOrderSave'

export const newFee = (): ProcessFeeItem => ({ name: '', price: 0, number: 0 })

/** What each item comes to for so many pieces; cut, not rounded. */
export const feesFor = (
  items: readonly Pick<ProcessFeeItem, 'name' | 'price'>[],
  number: number,
): ProcessFeeItem[] =>
  items.map(item => {
    const price = toNumberOrZero(item.price)
    return { ...item, price, number, amount: cutTwoDecimal(accMul(number, price)) }
  })

/** An item without a name is not saved. */
export const namedFees = (items: readonly ProcessFeeItem[]) => items.filter(({ name }) => name?.trim())

/** All items are for the same pieces. */
export const feeSums = (items: readonly ProcessFeeItem[]): ProcessFeeItem => ({
  name: '合计',
  price: accSum(items.map(({ price }) => price)),
  number: items.at(-1)?.number ?? 0,
  amount: accSum(items.map(({ amount }) => amount)),
})
