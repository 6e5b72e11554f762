/*
 * Turns stored loans and returns into the headers and lines that are sent out, adding names and
 * sums without changing any record. The counts come from the Lending passed in, so the same
 * functions serve design and style samples.
 */
import type { Loan, SampleReturn } from '@/areas/design/borrow/lending.api'
import { REVOKED } from '../books/Documents'
import { countsOf, sumOf } from '../books/lines'
import { staff, staffName } from '../organisation/staff'
import { storehouses } from '../warehouses/storehouses'
import type { Lending, StoredLoan, StoredReturn } from './Lending'

/** Of a revoked loan nothing is out. */
const stillOut = ({ state }: StoredLoan, lent: number, back: number) => (state === REVOKED ? 0 : lent - back)

/**
 * Revoking is the last change a document goes through, so its last handler and update time are
 * shown as those of the revocation. Otherwise the spread value is false and adds no fields.
 */
function signature({ state, handlerId, lastHandlerId, updateTime }: StoredLoan | StoredReturn) {
  const lastHandlerName = staffName(lastHandlerId)
  return {
    handlerName: staffName(handlerId),
    lastHandlerName,
    ...(state === REVOKED && { destroyerName: lastHandlerName, destroyTime: updateTime }),
  }
}

export function loanHeader(lending: Lending, loan: StoredLoan): Loan {
  const returns = lending.returnsOf(loan.ordersSn)
  const sumBorrowNumber = sumOf(loan.lines)
  const sumBackNumber = sumOf(returns.flatMap(({ lines }) => lines))
  // The order of the spreads matters: the derived state has to follow the loan's own to replace
  // it. With 5 lent and 2 back, sumWaitBackNumber is 3, or 0 once the loan is revoked.
  return {
    ...loan,
    ...signature(loan),
    state: lending.stateOf(loan),
    outStorehouseName: storehouses.get(loan.outStorehouseId).name,
    borrowerName: staff.get(loan.borrowerId).name,
    sumBorrowNumber,
    sumBackNumber,
    sumWaitBackNumber: stillOut(loan, sumBorrowNumber, sumBackNumber),
    backOrderCountNumber: returns.length,
  }
}

export const returnHeader = (back: StoredReturn): SampleReturn => ({
  ...back,
  ...signature(back),
  inStorehouseName: storehouses.get(back.inStorehouseId).name,
  backerName: staff.get(back.backerId).name,
  sumBackNumber: sumOf(back.lines),
})

/** Of each SKU how much was lent, came back, and has still to come. */
export function loanLines(lending: Lending, loan: StoredLoan) {
  const back = lending.broughtBack(loan.ordersSn)
  return loan.lines.map(({ skuId, number: borrowNumber }) => {
    const backNumber = back.of(skuId)
    return { skuId, borrowNumber, backNumber, waitBackNumber: stillOut(loan, borrowNumber, backNumber) }
  })
}

/** The same of one return. */
export function returnLines(lending: Lending, { borrowOrdersSn, lines }: StoredReturn) {
  // Uses bySn without asking for a state, since the loan may have been revoked together with this
  // return. borrowNumber is the whole amount lent, not what was still out at the time.
  const lent = countsOf(lending.loans.bySn(borrowOrdersSn).lines)
  return lines.map(({ skuId, number: backNumber }) => ({ skuId, borrowNumber: lent.of(skuId), backNumber }))
}
