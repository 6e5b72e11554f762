/*
 * Turns rows of inspection statistics into flat ones and builds the table columns that read them.
 * `flatten` writes nested sums under composed keys such as `2-sumDefectiveNumber`, and the column
 * builders compose the same keys, so both sides have to change together. Rows are flattened first,
 * since the columns of the `question` view depend on the processes found in them.
 */
import { h } from 'vue'
import { uniqueIdNamePairs } from '@/common/lists'
import type { TableColumn } from '@/kit/table/types'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { inspectionTypeList } from '../inspections/inspection'
import type { InspectionStatRow } from './inspectionStatistics.api'
import StyleCell from './StyleCell.vue'

export type StatisticsView = 'inspection' | 'employee' | 'question'

/** A row with a value for each of its figures, under the field of its column. */
export type FlatRow = InspectionStatRow & Record<string, unknown>

const SUMS = {
  sumInspectionNumber: '质检数',
  sumQualifiedNumber: '合格',
  sumDefectiveNumber: '次品',
  sumScrapNumber: '废品',
} as const

/**
 * The row is copied, so the one passed in stays as it was. Its nested lists are kept too, and
 * `byProcess` reads them again.
 */
export function flatten(row: InspectionStatRow): FlatRow {
  const flat: FlatRow = { ...row }
  // An empty first list still counts as present: `??` goes on to the next one only for null or
  // undefined.
  for (const sums of row.statisticsProduceInfoList ?? row.statisticsHandlerInfoList ?? []) {
    const { inspectionType, inspectionHandlerDTOList = [] } = sums
    for (const field of Object.keys(SUMS) as (keyof typeof SUMS)[])
      flat[`${inspectionType}-${field}`] = sums[field]
    // An empty name becomes an empty array, which `flatMap` drops, so no stray separator is left:
    // 'A', undefined and 'B' give 'A、B'.
    flat[`${inspectionType}-handlerNameStr`] = inspectionHandlerDTOList
      .flatMap(({ handlerName }) => handlerName || [])
      .join('、')
  }
  for (const { workProcessId, sumDefectiveNumber, sumScrapNumber } of row.statisticsWorkProcessInfoList ??
    []) {
    flat[`defectiveNumberByWorkProcess-${workProcessId}`] = sumDefectiveNumber
    flat[`scrapNumberByWorkProcess-${workProcessId}`] = sumScrapNumber
  }
  return flat
}

const figure = (field: string, title: string): TableColumn<FlatRow> => ({
  field,
  title,
  width: 55,
  align: 'right',
})

const ofOrder = (): TableColumn<FlatRow>[] => [
  {
    field: 'goodsSn',
    title: '商品',
    width: 120,
    fixed: 'left',
    renderBodyCell: ({ row }) =>
      h(StyleCell, { picture: row.goodsImgUrl, name: row.goodsName, sn: row.goodsSn }),
  },
  {
    field: 'produceOrdersSn',
    title: '生产单',
    width: 84,
    fixed: 'left',
    renderBodyCell: ({ row }) => getProduceOrdersSn(row, { field: 'produceOrdersSn' }),
  },
  figure('sumCutBedNumber', '裁床数'),
  figure('sumProduceStoreInNumber', '生产入库数'),
]

/**
 * Columns follow `inspectionTypeList` and not the rows: a type without sums still has its columns,
 * and sums of a type outside that list are shown nowhere.
 */
const byType = (withHandlers: boolean): TableColumn<FlatRow>[] =>
  inspectionTypeList.map(({ value, text }) => ({
    field: `type-${value}`,
    title: text,
    align: 'left',
    children: [
      ...Object.entries(SUMS).map(([field, title]) => figure(`${value}-${field}`, title)),
      ...(withHandlers ? [{ field: `${value}-handlerNameStr`, title: '操作人', width: 80 }] : []),
    ],
  }))

/** Each process that some row blames has a column. */
function byProcess(rows: readonly FlatRow[]): TableColumn<FlatRow>[] {
  // Collected over all rows passed in, so after more rows are loaded the columns have to be built
  // again to include their processes.
  const processes = uniqueIdNamePairs(
    rows.flatMap(row => row.statisticsWorkProcessInfoList ?? []),
    'workProcessId',
    'workProcessName',
  )
  if (!processes.length) return []
  // `field` is also the prefix of the keys that `flatten` writes: process 7 is read from
  // `defectiveNumberByWorkProcess-7`.
  const group = (field: string, title: string) => ({
    field,
    title,
    align: 'left' as const,
    children: processes.map(({ id, name }) => figure(`${field}-${id}`, name)),
  })
  return [group('defectiveNumberByWorkProcess', '次品'), group('scrapNumberByWorkProcess', '废品')]
}

export function inspectionStatisticsColumns(
  view: StatisticsView,
  rows: readonly FlatRow[],
): TableColumn<FlatRow>[] {
  if (view === 'inspection') return [...ofOrder(), ...byType(true)]
  if (view === 'question') return [...ofOrder(), ...byProcess(rows)]
  return [
    { field: 'handlerName', title: '操作人', width: 72, fixed: 'left' },
    { field: 'departmentName', title: '部门', width: 72 },
    { field: 'positionName', title: '职位', width: 72 },
    ...byType(false),
  ]
}
