import { PRODUCE_TYPE } from '@/areas/production'
import { accSum } from '@/common/decimals'
import { mayKnowSuppliers } from '@/areas/partner'
import type { GoodsReportRow, OrderReportRow, ReportShare, ReportSums } from './productionStatistics.api'

/** What a tab of the report spreads over ways of production and factories; the first spreads nothing. */
export interface Distribution {
  searchType: number
  title: string
  /** Of a factory's part, and of a whole row. */
  field: 'number' | 'cutBedNumber' | 'noFinishNumber' | 'noOutNumber'
  sumField: keyof ReportSums
  marksLag?: boolean
}

export const SUMMARY = 1
export const DISTRIBUTIONS: Distribution[] = [
  { searchType: 2, title: '下单数分布', field: 'number', sumField: 'sumNumber' },
  { searchType: 3, title: '裁床数分布', field: 'cutBedNumber', sumField: 'sumCutBedNumber' },
  {
    searchType: 5,
    title: '未完成分布',
    field: 'noFinishNumber',
    sumField: 'sumNoFinishNumber',
    marksLag: true,
  },
  { searchType: 6, title: '未入库数分布', field: 'noOutNumber', sumField: 'sumNoOutNumber', marksLag: true },
]

/** Who does a part: a way of production, or the factory where one is paid for it. */
export type Doer = { type: number; supplierId?: undefined } | { type?: undefined; supplierId: number }

const PAID: number[] = [PRODUCE_TYPE.OUTSOURCED, PRODUCE_TYPE.BOUGHT]

export function isDoneBy({ type, supplierId }: Pick<ReportShare, 'type' | 'supplierId'>, doer: Doer) {
  if (!PAID.includes(type)) return type === doer.type
  return doer.supplierId !== undefined && supplierId === doer.supplierId
}

/** The factories of all rows, in the order in which they come; none for who may not know them. */
export function factoriesOf(rows: readonly (GoodsReportRow | OrderReportRow)[]) {
  const factories = new Map<number, string>()
  if (!mayKnowSuppliers()) return factories
  const parts = rows.flatMap(row => ('ordersSn' in row ? row : (row.statisticsInfoList ?? [])))
  for (const { type, supplierId, supplierName = '' } of parts) {
    if (PAID.includes(type) && supplierId && !factories.has(supplierId))
      factories.set(supplierId, supplierName)
  }
  return factories
}

/** What one of them has to do of a row; nothing when he has no part in it. */
export function partOf(
  row: GoodsReportRow | OrderReportRow,
  doer: Doer,
  { field, sumField, marksLag }: Distribution,
) {
  if ('ordersSn' in row) return { number: isDoneBy(row, doer) ? row[sumField] : undefined }
  const parts = (row.statisticsInfoList ?? []).filter(part => isDoneBy(part, doer))
  const numbers = parts.flatMap(part => part[field] ?? [])
  return {
    number: numbers.length ? accSum(numbers) : undefined,
    isLag: marksLag && parts.some(({ isLag }) => isLag),
  }
}
