import type { AttachmentRecord } from '@/common/attachments'
import { accAdd } from '@/common/decimals'
import { now } from '../company'
import { refuse } from '../serve'
import { revoke, type Book } from './Book'
import type { StockEntry } from './books'
import { documentName, Documents, REVOKED, type Document } from './Documents'
import { assigned, bySku, counted, countsOf, merged, remaining, Tally, type Line } from './lines'
import type { Progress } from './progress'

/** Out of a warehouse, or into one. */
export type Side = 'out' | 'in'

export interface Details {
  businessTime?: Date | number
  remark?: string
  attachmentList?: AttachmentRecord[]
}

/** What a document hands over when it takes effect. */
export interface Source extends Details {
  businessSn: string
  /** Its kind, as the screens know it. */
  businessItem: number
  supplierId?: number
  /** Warehouses. Between two, what has left the one waits for the other. */
  from?: number
  into?: number
  lines: Line[]
}

export interface StoreRecord extends Document, Omit<Source, 'from' | 'into'> {
  side: Side
  businessTime: number
  storehouseId: number
  /** Where goods that move between two warehouses come from or go to. */
  otherStorehouseId?: number
}

interface Awaited extends StoreRecord {
  givenUp: Line[]
}

/** Its lines are what is left, or what was given up. */
export interface PendingRecord extends Awaited {
  asked: Line[]
  done: Line[]
}

export const PENDING = { WAITING: 1, PART: 2, ALL: 3, GIVEN_UP: 4 } as const
const POSTED = 2

const waiting = ({ state, lines }: PendingRecord) => (state > PENDING.PART ? [] : lines.filter(counted))

const detailsOf = ({ businessTime = now(), remark, attachmentList }: Details) => ({
  businessTime: Number(businessTime),
  remark,
  attachmentList,
})

/** What waits to leave or enter the warehouses, and what has. States and what is left are never stored. */
export class StoreRecords {
  private readonly awaited = new Documents<Awaited>('待出入库单')
  private readonly records = new Documents<StoreRecord>('出入库单')
  private readonly effects = new Map<string, (record: StoreRecord) => void>()
  private readonly followers: ((businessSn: string) => void)[] = []
  private readonly withdrawals: ((sn: string) => void)[] = []

  constructor(
    private readonly stock: Book<StockEntry>,
    private readonly prefixes: Record<Side, { pending: string; posted: string }>,
  ) {}

  /** What else such a record does to the books. Booked under the record's number, it goes when that is revoked. */
  onPost(side: Side, businessItem: number, effect: (record: StoreRecord) => void) {
    this.effects.set(`${side} ${businessItem}`, effect)
  }

  /** Told the number of a posted record before it is taken back: what it has brought about goes first. */
  onRevoke(withdraw: (sn: string) => void) {
    this.withdrawals.push(withdraw)
  }

  /** Told the number of a document whenever something of it has moved, or is no longer expected to. */
  onChange(follow: (businessSn: string) => void) {
    this.followers.push(follow)
  }

  private changed(businessSn: string) {
    for (const follow of this.followers) follow(businessSn)
  }

  /** The document takes effect: its goods wait to leave, to come in, or both one after the other. */
  submit({ businessSn, businessItem, supplierId, from, into, lines, ...details }: Source) {
    const source = { ...detailsOf(details), businessSn, businessItem, supplierId, givenUp: [] }
    const wait = (side: Side, storehouseId: number, otherStorehouseId: number | undefined, lines: Line[]) => {
      const fields = { ...source, side, storehouseId, otherStorehouseId, lines: merged(lines) }
      this.awaited.create(this.prefixes[side].pending, PENDING.WAITING, fields)
    }
    if (from) wait('out', from, into, lines)
    if (into) wait('in', into, from, from ? [] : lines)
    this.changed(businessSn)
  }

  /** Moves these lines, or all that is left. The number is that of the document or of its pending record. */
  post(side: Side, sn: string, details: Details = {}, lines?: Line[]) {
    const pending = this.pending(side, sn)
    const { asked, done, givenUp, ...origin } = pending
    if (pending.state > PENDING.PART) refuse(side === 'in' ? '没有待入库的数量' : '没有待出库的数量')
    const moved = lines ? assigned(lines, asked, [...done, ...givenUp]) : waiting(pending)
    if (!moved.length) refuse('请填写数量')
    const left = countsOf(pending.lines)
    for (const [skuId, count] of countsOf(moved)) {
      if (count < 0) refuse('数量不能为负数')
      // More may come in than was expected.
      if (side === 'out' && count > left.of(skuId)) refuse('不得超过待出库数量')
    }

    const { businessSn, businessItem, storehouseId } = origin
    const fields = { ...origin, ...detailsOf(details), lines: moved }
    const record = this.records.create(this.prefixes[side].posted, POSTED, fields)
    const entry = { sn: record.ordersSn, businessTime: record.businessTime, storehouseId, businessSn }
    const businessItemName = documentName(businessSn)
    for (const { skuId, number } of bySku(moved)) {
      this.stock.add({ skuId, number: side === 'in' ? number : -number, businessItemName, ...entry })
    }
    this.effects.get(`${side} ${businessItem}`)?.(record)
    this.changed(businessSn)
    return record
  }

  /** What is left is no longer expected. */
  giveUp(side: Side, sn: string) {
    const pending = this.pending(side, sn)
    if (pending.state > PENDING.PART) refuse('没有可放弃的数量')
    this.awaited.change(pending.ordersSn, { givenUp: merged([...pending.givenUp, ...waiting(pending)]) })
    this.changed(pending.businessSn)
  }

  /** Takes one record back; what has left with it must not have arrived yet. */
  revoke(sn: string) {
    const { side, businessSn, otherStorehouseId, lines } = this.records.mustBe(sn, POSTED)
    if (side === 'out' && otherStorehouseId) {
      const onTheWay = countsOf(this.progress(businessSn).waitIn)
      for (const [skuId, count] of countsOf(lines)) {
        if (count > onTheWay.of(skuId)) refuse('货物已入库，请先撤销入库单')
      }
    }
    this.takeBack(sn)
    this.changed(businessSn)
  }

  /** Takes the document back with all its records. */
  revokeSource(businessSn: string) {
    for (const { ordersSn, state } of this.records.where({ businessSn })) {
      if (state === POSTED) this.takeBack(ordersSn)
    }
    for (const { ordersSn } of this.awaited.where({ businessSn })) {
      this.awaited.change(ordersSn, { state: REVOKED })
    }
    revoke(businessSn)
    this.changed(businessSn)
  }

  private takeBack(sn: string) {
    for (const withdraw of this.withdrawals) withdraw(sn)
    this.records.change(sn, { state: REVOKED })
    revoke(sn)
  }

  /** How far a document is; of one that was not submitted, nothing has moved and nothing waits. */
  progress(businessSn: string): Progress {
    const of = (side: Side) => this.awaited.where({ businessSn, side }).map(record => this.view(record))
    const [leaving, arriving] = [of('out'), of('in')]
    const out = leaving.flatMap(({ done }) => done)
    const into = arriving.flatMap(({ done }) => done)
    const hasMoved = out.length + into.length > 0
    return { out, in: into, waitOut: leaving.flatMap(waiting), waitIn: arriving.flatMap(waiting), hasMoved }
  }

  /** By its own number or that of the document. */
  pending(side: Side, sn: string): PendingRecord {
    return this.view(this.awaited.where({ businessSn: sn, side })[0] ?? this.awaited.bySn(sn))
  }

  posted(sn: string): StoreRecord {
    return this.records.bySn(sn)
  }

  /** What is said about a record can still change. */
  amend(sn: string, details: Pick<Details, 'remark' | 'attachmentList'>) {
    const [posted] = this.records.where({ ordersSn: sn })
    if (posted) this.records.change(sn, details)
    else this.awaited.change(sn, details)
  }

  /** `const { pending, posted } = records.list('in')` */
  list(side: Side) {
    const pending = this.awaited.where({ side }).map(record => this.view(record))
    return { pending: pending.filter(({ asked }) => asked.length), posted: this.records.where({ side }) }
  }

  /** What can still be promised, by SKU, of one warehouse or of all; ask once for a whole list. */
  available(storehouseId?: number) {
    const expected = new Tally<number>()
    for (const record of this.awaited.where(storehouseId ? { storehouseId } : {})) {
      const sign = record.side === 'in' ? 1 : -1
      for (const { skuId, number } of waiting(this.view(record))) expected.add(skuId, sign * number)
    }
    return (skuId: number) =>
      accAdd(this.stock.sum('number', storehouseId ? { skuId, storehouseId } : { skuId }), expected.of(skuId))
  }

  private view(record: Awaited): PendingRecord {
    const moved = (side: Side) =>
      this.records.where({ businessSn: record.businessSn, side, state: POSTED }).flatMap(({ lines }) => lines)
    const { side, otherStorehouseId, givenUp } = record
    const asked = side === 'in' && otherStorehouseId ? merged(moved('out')) : record.lines
    const done = merged(moved(side))
    const lines = remaining(asked, [...done, ...givenUp])
    const view = { asked, done, ...record, lines }
    if (record.state === REVOKED) return view
    if (lines.some(counted)) return { ...view, state: done.length ? PENDING.PART : PENDING.WAITING }
    return givenUp.length
      ? { ...view, state: PENDING.GIVEN_UP, lines: givenUp }
      : { ...view, state: PENDING.ALL }
  }
}
