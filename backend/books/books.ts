import type { BillFacts } from '@/areas/finance/statement/statement.api'
import { accMul } from '@/common/decimals'
import { Book, type Entry } from './Book'
import { refuse } from '../serve'
import { StoreRecords } from './StoreRecords'

export interface StockEntry extends Entry {
  storehouseId: number
  skuId: number
  number: number
  /** The document that users know; entries of store records bear the number of the record. */
  businessSn: string
  businessItemName: string
}

export const materialStock = new Book<StockEntry>()
export const goodsStock = new Book<StockEntry>()
export const designStock = new Book<StockEntry>()
export const sampleStock = new Book<StockEntry>()

export const materialRecords = new StoreRecords(materialStock, {
  out: { pending: 'WLDCK', posted: 'WLCK' },
  in: { pending: 'WLDRK', posted: 'WLRK' },
})
export const goodsRecords = new StoreRecords(goodsStock, {
  out: { pending: 'CPDCK', posted: 'CPCK' },
  in: { pending: 'CPDRK', posted: 'CPRK' },
})

export interface SupplierBill extends Entry, BillFacts {
  supplierId: number
  /** The document that users know, if it was booked under another number. */
  businessSn?: string
  businessItem: number
  /** Where it is neither the category nor the kind of document. */
  businessItemName?: string
  /** What we owe for it; a receivable is negative. The debt is what is needed less what was paid and let off. */
  needAmount: number
  realAmount: number
  discountAmount: number
}

export const supplierBills = new Book<SupplierBill>(['needAmount', 'realAmount', 'discountAmount'])

export interface AccountEntry extends Entry {
  accountId: number
  businessItem: number
  /** Negative for what was paid. */
  amount: number
  tradeOppositeName: string
  supplierId?: number
}

export const accountFlow = new Book<AccountEntry>(['amount'])

/** Pieces that somebody is credited with; piece wages are summed from nothing else. */
export interface Wage extends Entry {
  produceOrdersSn: string
  workProcessId: number
  workProcessName: string
  /** Who earns it; `handlerId` entered it. */
  businessUid: number
  /** Where it comes from. */
  businessType: number
  reportType: number
  businessItem?: number
  businessKey?: string
  businessDtId?: number
  ticketSn?: string
  bedNumber?: string
  /** As registered, and as adjusted. */
  beforeNumber: number
  number: number
  price: number
  isHidePrice: number
  amount: number
  settleState: number
  settleSn?: string
  payState: number
  /** The bookkeeping entry that paid it. */
  businessSn?: string
}

/** Settled or paid: it stays as it is. */
export const isFinal = ({ settleState, payState }: Wage) => Boolean(settleState || payState)

type NewWage = Omit<Parameters<Book<Wage>['add']>[0], 'beforeNumber' | 'amount' | 'settleState' | 'payState'>

class Wages extends Book<Wage> {
  /** Credits somebody with pieces; for those below 0 he pays. */
  credit(wage: NewWage) {
    const { number, price } = wage
    const amount = accMul(number, price)
    return this.add({ ...wage, beforeNumber: number, amount, settleState: 0, payState: 0 })
  }

  override revoke(sn: string) {
    if (this.rows({ sn }).some(isFinal)) refuse('工资已结算或已支付，不能撤销')
    super.revoke(sn)
  }
}

export const wages = new Wages()

/** What the documents of one area add to the rows of another: pieces stored in, material picked. */
export interface Figure extends Entry {
  /** As the reply calls it. */
  field: string
  number: number
  ordersSn: string
  skuId?: number
  materialSkuId?: number
}

export const figures = new Book<Figure>()
