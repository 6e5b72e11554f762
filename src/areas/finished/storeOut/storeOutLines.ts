import { accAdd, accSub, toNumberOrZero } from '@/common/decimals'
import type { EnteredLine } from '../lines/enteredGoods'
import type { OrderedSku, StoreOutLine } from './storeOuts.api'

/** One SKU that is sent out; `num` pieces now. Its fields are those of the table. */
export interface OutLine extends EnteredLine {
  /** Of the production orders that it comes from: ordered, cut, stored in and sent out so far. */
  number: number
  cutBedNumber: number
  storeInNumber: number
  outNumber: number
  sources: readonly string[]
}

const SUMMED = ['num', 'number', 'cutBedNumber', 'storeInNumber', 'outNumber'] as const

export const newOutLine = (line: EnteredLine): OutLine => ({
  ...line,
  number: 0,
  cutBedNumber: 0,
  storeInNumber: 0,
  outNumber: 0,
  sources: [],
})

/** What production orders have of each SKU; at first all that was ordered is to be sent. */
export function orderedLines(rows: readonly OrderedSku[]): OutLine[] {
  const bySku = new Map<number, OutLine>()
  for (const { ordersSn, price, goodsCostPrice, number, ...sku } of rows) {
    const line: OutLine = {
      ...sku,
      num: number,
      number,
      // "-" where the order does not count cut pieces by SKU.
      cutBedNumber: toNumberOrZero(sku.cutBedNumber),
      storeInNumber: sku.storeInNumber ?? 0,
      outNumber: sku.outNumber ?? 0,
      costPrice: price ?? goodsCostPrice,
      sources: [ordersSn],
    }
    const sum = bySku.get(line.skuId)
    if (!sum) bySku.set(line.skuId, line)
    else {
      for (const field of SUMMED) sum[field] = accAdd(sum[field], line[field])
      sum.sources = [...sum.sources, ordersSn]
    }
  }
  return [...bySku.values()]
}

/** The lines of a saved store-out, with what its production orders say of them. */
export const savedLines = (saved: readonly StoreOutLine[], ordered: readonly OutLine[]): OutLine[] =>
  saved.map(({ number: num, price, goodsCostPrice, ...facts }) => {
    const known = ordered.find(({ skuId }) => skuId === facts.skuId)
    const costPrice = price ?? goodsCostPrice ?? known?.costPrice
    return { ...newOutLine({ ...facts, num }), ...known, ...facts, num, costPrice }
  })

export type Stock = ReadonlyMap<number, number>

/** From what the pieces to send can be filled in. */
export const QUICK_FILLS = [
  { id: 'number', name: '下单数-已出库数' },
  { id: 'cutBedNumber', name: '裁床数-已出库数' },
  { id: 'storeInNumber', name: '入库数-已出库数' },
  { id: 'available', name: '可用库存' },
] as const
export type QuickFill = (typeof QUICK_FILLS)[number]['id']

export function filledWith(line: OutLine, fill: QuickFill | undefined, stock: Stock) {
  if (!fill) return 0
  const number = fill === 'available' ? (stock.get(line.skuId) ?? 0) : accSub(line[fill], line.outNumber)
  return Math.max(0, number)
}

/** So many pieces in all, as far as each SKU has them in stock; the first takes what nobody has. */
export function handOut(total: number, lines: readonly OutLine[], stock: Stock) {
  let rest = total
  const numbers = lines.map(({ skuId }) => {
    const taken = Math.min(Math.max(0, stock.get(skuId) ?? 0), rest)
    rest = accSub(rest, taken)
    return taken
  })
  return numbers.map((number, index) => (index ? number : accAdd(number, rest)))
}
