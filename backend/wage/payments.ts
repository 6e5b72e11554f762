/*
 * Breaks one bookkeeping entry down by person: the wages and salary items that carry its number
 * are fetched once, then added up for each worker, apart and together.
 */
import { querySalaryDtList } from '@/areas/wage'
import { accSum } from '@/common/decimals'
import { wages } from '../books/books'
import { sumOf } from '../books/lines'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import { amountOf } from './registrations'
import { salaryItems } from './salaryItems'

serve(querySalaryDtList, ({ body: { businessSn } }) => {
  const pieces = wages.rows({ businessSn })
  const items = salaryItems.where({ businessSn })
  // Pieces name their worker in businessUid, items in userId. Joining both keeps somebody who got
  // only a salary item, and the set gives one row to whoever has several of either.
  const paid = new Set([
    ...pieces.map(({ businessUid }) => businessUid),
    ...items.map(({ userId }) => userId),
  ])
  return [...paid].map(userId => {
    const own = pieces.filter(({ businessUid }) => businessUid === userId)
    const basic = items.filter(item => item.userId === userId)
    const pieceworkAmount = amountOf(own)
    const basicAmount = accSum(basic.map(({ amount }) => amount))
    return {
      userId,
      userName: staffName(userId),
      pieceworkNumber: sumOf(own),
      pieceworkAmount,
      basicAmount,
      totalAmount: accSum([pieceworkAmount, basicAmount]),
    }
  })
})
