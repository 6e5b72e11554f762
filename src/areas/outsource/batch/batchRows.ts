import { accAdd, accSum } from '@/common/decimals'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { bodyCellSpan } from '@/common/tableCells'
import type { BodyCell, TableColumn } from '@/kit/table/types'
import type { BatchReceipt, BatchSku } from './useBatchReceipt'

/** One order's part of a SKU, or all of them together. */
export interface BatchRow {
  skuId: number
  colorName?: string
  sizeName?: string
  /** Absent in the row of all orders. */
  ordersSn?: string
  produceSn?: string
  issued: number
  received: number
}

/** For each SKU a row of each order, where they are wanted, and one of all. */
export function batchRows<Figures extends object>(
  { skus, orders, countsWaiting }: Pick<BatchReceipt, 'skus' | 'orders' | 'countsWaiting'>,
  figuresOf: (sku: BatchSku, ordersSn: string) => Figures,
  withOrders: boolean,
): (BatchRow & Figures)[] {
  const orderOf = new Map(orders.value.map(order => [order.ordersSn, order]))
  return skus.value.flatMap(sku => {
    const { skuId, colorName, sizeName, shares } = sku
    const parts = shares.map(({ ordersSn, issued, passed, waiting }) => ({
      skuId,
      colorName,
      sizeName,
      ordersSn,
      produceSn: getProduceOrdersSn(orderOf.get(ordersSn), { field: 'produceOrdersSn' }),
      issued,
      received: countsWaiting.value ? accAdd(passed, waiting) : passed,
      ...figuresOf(sku, ordersSn),
    }))
    const all = sumRows({ skuId, colorName, sizeName }, parts)
    return withOrders ? [...parts, all] : [all]
  })
}

/** The numbers of all parts, whatever they are called. */
function sumRows<Row extends BatchRow>(
  names: Pick<BatchRow, 'skuId' | 'colorName' | 'sizeName'>,
  parts: Row[],
): Row {
  const numeric = Object.entries(parts[0] ?? {}).filter(([, value]) => typeof value === 'number')
  const sums = numeric.map(([field]) => [field, accSum(parts.map(part => part[field as keyof Row]))])
  return { ...Object.fromEntries(sums), ...names } as Row
}

/** Of the rows that stand for all orders. */
export function footerOf<Row extends BatchRow>(
  rows: readonly Row[],
  fields: readonly (keyof Row & string)[],
) {
  const totals = rows.filter(({ ordersSn }) => !ordersSn)
  const sums = fields.map(field => [field, accSum(totals.map(row => row[field]))])
  return [{ colorName: '合计', ...Object.fromEntries(sums) }]
}

const figure = { align: 'right', width: 64 } as const
export const SKU_COLUMNS: TableColumn<BatchRow>[] = [
  { field: 'colorName', title: '颜色', width: 60, fixed: 'left' },
  { field: 'sizeName', title: '尺码', width: 48, fixed: 'left' },
]
/** Both numbers of an order, or what stands for all of them. */
export const orderText = ({ ordersSn, produceSn }: Pick<BatchRow, 'ordersSn' | 'produceSn'>) =>
  ordersSn ? `${ordersSn} ${produceSn}` : '汇总'
export const ORDER_COLUMN: TableColumn<BatchRow> = {
  field: 'ordersSn',
  title: '外发单/汇总',
  width: 96,
  renderBodyCell: ({ row }) => orderText(row),
}

/** A colour and a size stand once over all its orders. */
export const skuSpans = <Row extends BatchRow>(rows: () => readonly Row[]) => ({
  bodyCellSpan: (cell: BodyCell<Row>) => bodyCellSpan(cell, rows(), ['colorName', 'sizeName'], 'skuId'),
})
export const SENT_COLUMNS: TableColumn<Pick<BatchRow, 'issued' | 'received'>>[] = [
  { field: 'issued', title: '发出数', ...figure },
  { field: 'received', title: '已回收数', ...figure },
]
