import { revoke, type Book } from '../books/Book'
import type { StockEntry } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { heldIn, postCounts, type Count } from './stockCheck'
import type { StockCounts } from './StockCounts'

interface Details {
  storehouseId: number
  remark?: string
}

export interface StockCheck extends Document, Required<Details> {
  /** The warehouse with which it was last saved. */
  savedIn: number
  /** As they were last saved, with what the books said then. */
  lines: (Count & { beforeNumber: number })[]
}

/** Being counted, and not kept yet. */
const BEGUN = 0

/** Checks of what warehouses hold. Until one is saved, its counts stand apart, under its id. */
export class StockChecks extends Documents<StockCheck> {
  constructor(
    noun: string,
    private readonly prefix: string,
    private readonly stock: Book<StockEntry>,
    private readonly counts: StockCounts,
  ) {
    super(noun)
  }

  begin(storehouseId: number) {
    return this.create(this.prefix, BEGUN, { storehouseId, savedIn: storehouseId, remark: '', lines: [] })
  }

  /** One that can still be counted, also in another warehouse than before. */
  open(sn: string, storehouseId?: number) {
    const check = this.mustBe(sn, BEGUN, DRAFT)
    if (!storehouseId || storehouseId === check.storehouseId) return check
    return this.update(check.id, { storehouseId })
  }

  /** Those that users have saved. */
  saved() {
    return this.all().filter(({ state }) => state !== BEGUN)
  }

  linesOf({ id, state, storehouseId, lines }: StockCheck) {
    if (state > DRAFT) return lines
    const held = heldIn(this.stock, storehouseId)
    return [...this.counts.all(id)].map(([skuId, number]) => ({
      skuId,
      number,
      beforeNumber: held.of(skuId),
    }))
  }

  /** SKUs that the warehouse, or another one, has ever held, but for those that were counted. */
  uncounted(sn: string, given?: number) {
    const { id, storehouseId } = this.open(sn)
    const counted = this.counts.all(id)
    return [...heldIn(this.stock, given || storehouseId)].flatMap(([skuId, storedNumber]) =>
      counted.has(skuId) ? [] : { skuId, storedNumber },
    )
  }

  keepDraft(sn: string, { storehouseId, remark = '' }: Details) {
    const lines = this.linesOf(this.open(sn, storehouseId))
    return this.change(sn, { remark, state: DRAFT, savedIn: storehouseId, lines })
  }

  submit(sn: string, details: Details) {
    const { storehouseId, lines } = this.keepDraft(sn, details)
    postCounts(this.stock, sn, storehouseId, lines)
    this.change(sn, { state: SUBMITTED })
  }

  /** Back to what was last saved. */
  discard(sn: string) {
    const { id, lines, savedIn } = this.open(sn)
    this.open(sn, savedIn)
    this.counts.replace(id, lines)
  }

  revoke(sn: string) {
    this.mustBe(sn, SUBMITTED)
    revoke(sn)
    this.change(sn, { state: REVOKED })
  }

  copy(sn: string) {
    const { lines, ...details } = this.mustBe(sn, SUBMITTED, REVOKED)
    return this.write(details, lines)
  }

  /** A draft with these counts. */
  write(details: Details, counts: readonly Count[]) {
    const { id, ordersSn } = this.begin(details.storehouseId)
    this.counts.replace(id, counts)
    this.keepDraft(ordersSn, details)
    return ordersSn
  }
}
