/*
 * Loads the shipping-time table in its two modes, by factory and for all factories together. A tab
 * picks a mode through `modeOf`; the mode brings the title, the sort choices, the first sort and a
 * `load` that fetches a page and turns its buckets into rows. Both loads build rows with
 * `rowWith`, which adds the id, the share as text and the mark for slow shipments.
 */
import type { PagedList, Paging } from '@/api/reply'
import { roundToDecimals, accMul } from '@/common/decimals'
import type { SortColumn, SortRecord } from '@/kit/widgets/search/sort'
import {
  queryOutDaysStatisticsList,
  queryOutDaysStatisticsListCollect,
  type FactoryShipments,
  type ReportQuery,
  type ShipmentBucket,
} from './productionStatistics.api'

/** One line of the table: what was shipped so many days after the order, by one factory or by all. */
export interface ShipmentRow extends ShipmentBucket, Partial<Omit<FactoryShipments, 'statisticsInfoList'>> {
  id: string
  share: string
  /** So much came so late that it stands out. */
  isSlow: boolean
}

interface Mode {
  title: string
  sorts: SortColumn[]
  sort: SortRecord
  load(call: { body: ReportQuery; query: Paging }): Promise<{ data: PagedList<ShipmentRow> }>
}

const percent = (part: number, places: number) => roundToDecimals(accMul(part, 100), places)

/**
 * Shown share and mark are rounded apart: the mark compares one decimal place, whatever `places`
 * says. In `ofAll` a bucket of 5 days with 0.0496 reads 4.96%, yet is marked, since it rounds to
 * 5.0.
 */
const rowWith =
  (places: number, slow: { days: number; percent: number }) =>
  (bucket: ShipmentBucket): ShipmentRow => ({
    ...bucket,
    id: String(bucket.firstBatchDays),
    share: `${percent(bucket.percentage, places)}%`,
    isSlow: bucket.firstBatchDays >= slow.days && percent(bucket.percentage, 1) >= slow.percent,
  })
export const ofFactory = rowWith(1, { days: 3, percent: 30 })
export const ofAll = rowWith(2, { days: 5, percent: 5 })

export const BY_FACTORY = 1
export const TOGETHER = 2

const modes: Record<typeof BY_FACTORY | typeof TOGETHER, Mode> = {
  [BY_FACTORY]: {
    title: '工厂出货天数分析',
    sorts: [
      { key: 'sumInNumber', value: '总数' },
      { key: 'percentage', value: '1天占比' },
    ],
    sort: { sidx: 'sumInNumber', sord: 'desc' },
    async load({ body, query }) {
      const sortType = query.sidx === 'percentage' ? 2 : 1
      const { data } = await queryOutDaysStatisticsList({
        body,
        query: { ...query, sortType },
        hideLoading: true,
      })
      // One factory becomes as many rows as it has buckets, none if the list is absent. Day counts
      // recur from factory to factory, so the id gets the supplier in front: supplier 7 at 3 days
      // is `7:3`.
      const rowsOf = ({ statisticsInfoList = [], ...factory }: FactoryShipments) =>
        statisticsInfoList.map(bucket => {
          const line = ofFactory(bucket)
          return { ...factory, ...line, id: `${factory.supplierId}:${line.id}` }
        })
      return { data: { ...data, list: data.list.flatMap(rowsOf) } }
    },
  },
  [TOGETHER]: {
    title: '工厂出货报表',
    sorts: [
      { key: 'firstBatchDays', value: '时长' },
      { key: 'inNumber', value: '件数' },
    ],
    sort: { sidx: 'firstBatchDays', sord: 'asc' },
    async load(call) {
      const { data } = await queryOutDaysStatisticsListCollect({ ...call, hideLoading: true })
      return { data: { ...data, list: data.list.map(ofAll) } }
    },
  },
}

/**
 * Anything but the number 2 falls back to the mode by factory.
 */
export const modeOf = (tab: number | string) => modes[tab === TOGETHER ? TOGETHER : BY_FACTORY]
