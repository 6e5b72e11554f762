/*
 * Records which samples were lent and brought back, and books both on one stock. Lending and
 * returning check the lines, create a document and then move stock under its number; revoking
 * calls revoke with that number and marks the document. What is still out isn't stored: it is the
 * loan's lines less the lines of its returns that are in state SUBMITTED.
 */
import type { SentLoan, SentReturn } from '@/areas/design/borrow/lending.api'
import type { AttachmentRecord } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { ORDERSTATE } from '@/common/states/documentStates'
import { revoke, type Book } from '../books/Book'
import type { StockEntry } from '../books/books'
import { Documents, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { bySku, countsOf, sumOf, type Line } from '../books/lines'
import { staff } from '../organisation/staff'
import { refuse } from '../serve'
import { storehouses } from '../warehouses/storehouses'

interface Stored extends Document {
  businessTime: number
  lines: Line[]
  attachments: AttachmentRecord[]
}
export interface StoredLoan extends Stored, Omit<SentLoan, 'businessTime'> {}
export interface StoredReturn extends Stored, Omit<SentReturn, 'businessTime' | 'ordersSn'> {}

const [NOTHING_BACK, PART_BACK, ALL_BACK] = [ORDERSTATE.WAIT, ORDERSTATE.PART, ORDERSTATE.END]

function checked(lines: Line[]) {
  // Written as a negation so that NaN and a missing number are refused too; number <= 0 would let
  // them through.
  if (!lines.length || lines.some(({ number }) => !(number > 0))) refuse('数量必须大于0')
  return bySku(lines)
}

/** Samples of one stock that staff take along and bring back. */
export class Lending {
  readonly loans = new Documents<StoredLoan>('样衣借还单')
  readonly returns = new Documents<StoredReturn>('样衣归还单')

  constructor(
    private readonly stock: Book<StockEntry>,
    private readonly prefixes: { loan: string; return: string },
  ) {}

  /**
   * The sign gives the direction: lending 3 adds an entry of -3, bringing them back one of +3. The
   * entries carry the document's sn, the same value that is later passed to revoke.
   */
  private move(sn: string, storehouseId: number, businessItemName: string, lines: Line[], sign: 1 | -1) {
    for (const { skuId, number } of lines) {
      this.stock.add({ sn, businessSn: sn, businessItemName, storehouseId, skuId, number: sign * number })
    }
  }

  /**
   * Compares with the stock of that one warehouse: with 3 there, a line of 4 is refused and a line
   * of 3 passes.
   */
  private refuseMissing(lines: Line[], storehouseId: number) {
    const isMissing = lines.some(
      ({ skuId, number }) => number > this.stock.sum('number', { skuId, storehouseId }),
    )
    if (isMissing) refuse('样衣库存不足')
  }

  lend(
    { outStorehouseId, borrowerId, businessTime, remark }: SentLoan,
    sent: Line[],
    attachments: AttachmentRecord[] = [],
  ) {
    const lines = checked(sent)
    storehouses.get(outStorehouseId)
    staff.get(borrowerId)
    // Has to come before create and move, so that a refusal leaves neither a loan nor stock
    // entries behind.
    this.refuseMissing(lines, outStorehouseId)
    const { ordersSn } = this.loans.create(this.prefixes.loan, SUBMITTED, {
      outStorehouseId,
      borrowerId,
      businessTime: new Date(businessTime).getTime(),
      remark,
      lines,
      attachments,
    })
    this.move(ordersSn, outStorehouseId, '样衣借出', lines, -1)
    return ordersSn
  }

  returnsOf = (borrowOrdersSn: string) => this.returns.where({ borrowOrdersSn, state: SUBMITTED })

  /** How much of each SKU has come back. */
  broughtBack = (loanSn: string) => countsOf(this.returnsOf(loanSn).flatMap(({ lines }) => lines))

  /**
   * Works out the state from the returns, since the stored one only tells SUBMITTED from REVOKED.
   * Of 5 lent, 0 back gives NOTHING_BACK, 3 give PART_BACK and 5 give ALL_BACK.
   */
  stateOf(loan: StoredLoan) {
    if (loan.state === REVOKED) return REVOKED
    const back = sumOf(this.returnsOf(loan.ordersSn).flatMap(({ lines }) => lines))
    if (!back) return NOTHING_BACK
    return back < sumOf(loan.lines) ? PART_BACK : ALL_BACK
  }

  giveBack(
    { borrowOrdersSn, backerId, businessTime, remark }: SentReturn,
    sent: Line[],
    attachments: AttachmentRecord[] = [],
  ) {
    const lines = checked(sent)
    const loan = this.loans.mustBe(borrowOrdersSn, SUBMITTED)
    staff.get(backerId)
    const lent = countsOf(loan.lines)
    const before = this.broughtBack(borrowOrdersSn)
    // The limit holds for each SKU by itself: with 5 lent and 2 already back, a line of 4 is
    // refused, even if other SKUs are still out.
    if (lines.some(({ skuId, number }) => number > lent.of(skuId) - before.of(skuId)))
      refuse('归还数不能超过待归还数')
    const { ordersSn } = this.returns.create(this.prefixes.return, SUBMITTED, {
      borrowOrdersSn,
      inStorehouseId: loan.outStorehouseId,
      backerId,
      businessTime: new Date(businessTime).getTime(),
      remark,
      lines,
      attachments,
    })
    // Samples go back to the warehouse that lent them; the sender isn't asked for another.
    this.move(ordersSn, loan.outStorehouseId, '样衣归还', lines, 1)
    return ordersSn
  }

  revokeReturn(sn: string) {
    const { lines, inStorehouseId } = this.returns.mustBe(sn, SUBMITTED)
    // Revoking takes the returned pieces out of stock again, so they must still be there: if 2
    // came back and 1 is left, it is refused.
    this.refuseMissing(lines, inStorehouseId)
    revoke(sn)
    this.returns.change(sn, { state: REVOKED })
  }

  /** What came back of it is revoked with it: more is there then, never less. */
  revokeLoan(sn: string) {
    this.loans.mustBe(sn, SUBMITTED)
    // Needs no stock check, unlike revokeReturn: with 5 lent and 2 back, undoing both adds 5 and
    // takes 2, so stock rises by 3.
    for (const { ordersSn } of this.returnsOf(sn)) {
      revoke(ordersSn)
      this.returns.change(ordersSn, { state: REVOKED })
    }
    revoke(sn)
    this.loans.change(sn, { state: REVOKED })
  }

  /** Lent from a warehouse and not yet back. */
  stillLent(skuId: number, storehouseId: number) {
    const open = this.loans.where({ outStorehouseId: storehouseId, state: SUBMITTED })
    return accSum(
      open.map(({ ordersSn, lines }) => countsOf(lines).of(skuId) - this.broughtBack(ordersSn).of(skuId)),
    )
  }
}
