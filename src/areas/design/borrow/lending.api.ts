import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'

/** What a loan or a return holds of one SKU. */
export interface SkuLine {
  skuId: number
  colorId?: number
  colorName: string
  sizeId?: number
  sizeName: string
  /** Lent, still to come back, and returned; absent for 0. */
  borrowNumber?: number
  waitBackNumber?: number
  backNumber?: number
}

/** Samples are kept of designs, and of styles in their first generation. */
export interface DesignLine extends SkuLine {
  designId: number
  designSn: string
  designName: string
  designImgUrl?: string
}
export interface StyleLine extends SkuLine {
  goodsId: number
  goodsSn: string
  goodsName: string
  goodsImgUrl?: string
}

interface Header {
  id: number
  ordersSn: string
  state: number
  businessTime: number
  remark?: string
  handlerName?: string
  createTime?: number
  destroyerName?: string
  destroyTime?: number
  lastHandlerName?: string
  updateTime?: number
  sumBackNumber: number
}

/** Samples that somebody has taken along; states are those of `borrowOrderState`. */
export interface Loan extends Header {
  outStorehouseId: number
  outStorehouseName: string
  borrowerId: number
  borrowerName: string
  sumBorrowNumber: number
  sumWaitBackNumber: number
  /** How often something was returned. */
  backOrderCountNumber: number
}

/** Samples of one loan that came back into their warehouse; states are those of `backOrderState`. */
export interface SampleReturn extends Header {
  borrowOrdersSn: string
  inStorehouseId: number
  inStorehouseName: string
  backerId: number
  backerName: string
}

/** A loan in its list, with the first of its samples; both generations name them alike. */
export interface LoanRow extends Loan {
  list?: { designImgUrl?: string; designSn?: string; goodsName?: string }[]
}

export interface LoanFilter {
  ordersSn?: string
  searchKey?: string
  state?: number
  outStorehouseId?: number
  borrowerId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: Date
  businessTimeEnd?: Date
  createTimeBegin?: Date
  createTimeEnd?: Date
}
export interface ReturnFilter {
  ordersSn?: string
  borrowOrdersSn?: string
  state?: number
}

interface Sent {
  businessTime: Date
  remark: string
}
export interface SentLoan extends Sent {
  outStorehouseId: number
  borrowerId: number
}
export interface SentReturn extends Sent {
  borrowOrdersSn: string
  inStorehouseId: number
  backerId: number
  /** The number of the loan once more. */
  ordersSn: string
}

type Whole<Block extends string, Order, Line> = { order: Order; attachments: AttachmentRecord[] } & {
  [Name in Block]: Line[]
}

const documents = <Row, Filter, Loaded extends object, Saved>(path: string) => ({
  list: endpoint<PagedList<Row>, Filter, Paging>(`${path}/list`),
  get: endpoint<Loaded, void, { ordersSn: string }>(`${path}/get`),
  /** Answers with the number. */
  save: endpoint<string, Saved>(`${path}/approvalConfirm`, { changes: true, optional: true }),
  revoke: command<void, { ordersSn: string }>(`${path}/destroy`),
})

type SentLine<Key, Field extends string> = Key & { skuId: number } & { [Name in Field]: number }

/** Loans and returns of one generation: what its lines are called, and how a sent one names its sample. */
const lending = <Block extends string, Line, Key>(paths: { loans: string; returns: string }) => ({
  loans: documents<
    LoanRow,
    LoanFilter,
    Whole<Block, Loan, Line>,
    Whole<Block, SentLoan, SentLine<Key, 'borrowNumber'>>
  >(paths.loans),
  returns: documents<
    SampleReturn,
    ReturnFilter,
    Whole<Block, SampleReturn, Line>,
    Whole<Block, SentReturn, SentLine<Key, 'backNumber'>>
  >(paths.returns),
})
export type LendingEndpoints<Block extends string, Line, Key> = ReturnType<typeof lending<Block, Line, Key>>

export const designLending = lending<'designs', DesignLine, { designId: number }>({
  loans: 'order/design/borrow',
  returns: 'order/design/back',
})
export const styleLending = lending<'samples', StyleLine, { goodsId: number }>({
  loans: 'order/sample/borrow',
  returns: 'order/sample/back',
})
