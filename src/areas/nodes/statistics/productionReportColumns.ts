// @unocss-include
import { h } from 'vue'
import { formatTime } from '@/common/dates'
import { dealWithPic } from '@/common/pictureAddress'
import type { TableColumn } from '@/kit/table/types'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { factoriesOf, partOf, type Distribution, type Doer } from './distribution'
import type { GoodsReportRow, OrderReportRow } from './productionStatistics.api'

export type ReportView = 'spu' | 'sku' | 'order'
export type ReportRow = GoodsReportRow | OrderReportRow

/** `doer`: a tap on the column shows the orders that are his. */
export type ReportColumn = TableColumn<ReportRow> & { doer?: Doer }

const LINK = 'text-brand'
/**
 * Without a url the image is hidden by visibility, not left out, so it keeps its size and the text
 * beside it starts at the same place in every row.
 */
const picture = (url: string | undefined, size: string) =>
  h('img', {
    src: dealWithPic(url, 'pic200wh'),
    alt: '',
    class: `${size} flex-none rounded object-cover`,
    style: url ? '' : 'visibility: hidden',
  })

const style: ReportColumn = {
  field: 'goodsSn',
  title: '款号/项目',
  width: 140,
  fixed: 'left',
  renderBodyCell: ({ row }) =>
    h('div', { class: 'flex items-center' }, [
      picture(row.goodsImgUrl, 'h-7 w-7'),
      h('span', { class: `${LINK} ml-2 line-clamp-2 break-all` }, row.goodsSn),
    ]),
}

/**
 * The extra settings are spread last, so they win over the width and alignment given here.
 */
const figure = (field: string, title: string, more?: Partial<ReportColumn>): ReportColumn => ({
  field,
  title,
  width: 72,
  align: 'right',
  ...more,
})
/** What is still to be done. */
const open = (field: string, title: string) =>
  figure(field, title, {
    // One renderer serves several columns, so it finds its value by the column's own field. The
    // cast is needed because some fields, such as sumStoreWinNumber, exist on order rows alone. A
    // 0 is still shown; a missing value leaves the cell empty.
    renderBodyCell: ({ row, column }) =>
      h('span', { class: 'text-warning-ink' }, String(row[column.field as keyof ReportRow] ?? '')),
  })

/** The days on which an order was cut, each with its bed. */
export function cutDays({
  produceOrderReportDTOList: reports = [],
}: Pick<OrderReportRow, 'produceOrderReportDTOList'>) {
  const day = (time: number) => formatTime(time, 'MM.DD')
  // A day without a bed number is dropped as soon as another day has one: bed 1 on 5 March, no bed
  // on 6 March and bed 2 on 9 March give "03.05(1床)、03.09(2床)".
  const beds = reports.flatMap(({ businessTime, bedNumber }) =>
    bedNumber ? `${day(businessTime)}(${bedNumber}床)` : [],
  )
  // With no bed number at all, the first report's day stands alone; without reports there is a
  // dash.
  return beds.join('、') || (reports[0] ? day(reports[0].businessTime) : '-')
}

const ofStyles = [
  figure('sumNumber', '下单数'),
  figure('sumCutBedNumber', '总裁数'),
  figure('sumWorkShopNumber', '车间数'),
  figure('sumTailNumber', '尾部数'),
  figure('sumStoreInNumber', '总入库数'),
  open('sumNoFinishNumber', '未完成'),
  open('sumNoOutNumber', '未入库数'),
]
/**
 * Used when no distribution is given. Styles and SKUs share one list, while the order list may
 * cast its rows to OrderReportRow because it is chosen for the order view alone.
 */
const summary: Record<ReportView, ReportColumn[]> = {
  spu: ofStyles,
  sku: ofStyles,
  order: [
    figure('sumNumber', '下单数'),
    figure('sumCutBedNumber', '裁床数', { sortBy: '' }),
    {
      field: 'businessTime',
      title: '裁床日期',
      width: 104,
      sortBy: '',
      renderBodyCell: ({ row }) => cutDays(row as OrderReportRow),
    },
    figure('sumWorkShopNumber', '车间数'),
    figure('sumTailNumber', '尾部数'),
    open('sumNoFinishNumber', '未完成'),
    open('sumNoOutNumber', '未入库数'),
    figure('sumStoreInNumber', '生产入库'),
    open('sumStoreWinNumber', '待入库'),
    figure('sumOutNumber', '生产出库'),
    figure('sumActualOutNumber', '已出库'),
    {
      field: 'createTime',
      title: '创建日期',
      width: 96,
      renderBodyCell: ({ row }) => formatTime((row as OrderReportRow).createTime, 'YYYY-MM-DD'),
    },
  ],
}

function leading(view: ReportView): ReportColumn[] {
  if (view === 'spu') return [style]
  if (view === 'sku') {
    return [
      style,
      { field: 'colorName', title: '颜色', width: 64, fixed: 'left' },
      { field: 'sizeName', title: '尺码', width: 52, fixed: 'left' },
    ]
  }
  return [
    {
      field: 'goodsImgUrl',
      title: '图片',
      width: 46,
      fixed: 'left',
      renderBodyCell: ({ row }) => picture(row.goodsImgUrl, 'h-7.5 w-7.5'),
    },
    {
      field: 'ordersSn',
      title: '单号',
      width: 104,
      fixed: 'left',
      sortBy: '',
      renderBodyCell: ({ row }) => h('span', { class: `${LINK} break-all` }, getProduceOrdersSn(row)),
    },
    { field: 'goodsSn', title: '款号', width: 88, ellipsis: { lineClamp: 2 } },
  ]
}

/** One column for each way of production and each factory that has a part in these rows. */
function parts(view: ReportView, distribution: Distribution, rows: readonly ReportRow[]): ReportColumn[] {
  // The field is a key made from the doer, such as "factory7" or "type1", and not a property of
  // the row, so the cell has to work out its value itself. Without a link the column carries no
  // doer either, so a tap has nothing to filter by.
  const column = (title: string, doer: Doer, isLink = true): ReportColumn => ({
    field: doer.supplierId ? `factory${doer.supplierId}` : `type${doer.type}`,
    title,
    width: 84,
    align: 'right',
    doer: isLink ? doer : undefined,
    renderBodyCell({ row }) {
      const { number, isLag } = partOf(row, doer, distribution)
      // Undefined means that the doer has no part in the row. A part of 0 is a real figure and is
      // shown as 0, so a test for falsy values would be wrong here.
      if (number === undefined) return '-'
      return [
        h('span', { class: isLink && LINK }, number),
        isLag && h('div', { class: 'text-xs text-danger' }, '已滞后'),
      ]
    },
  })
  // Factory columns come from the rows passed in, so the columns must be built again when the rows
  // change. In the order view they are plain figures, while the two ways of production keep their
  // link.
  const factories = [...factoriesOf(rows)].map(([supplierId, name]) =>
    column(name, { supplierId }, view !== 'order'),
  )
  // The two ways of production stand here even if no row has a part in them. An order has a single
  // type, so its whole sum already lands in one column and a total would repeat it.
  return [
    column('自主生产', { type: 1 }),
    column('单工序外发', { type: 2 }),
    ...factories,
    ...(view === 'order' ? [] : [figure(distribution.sumField, '合计')]),
  ]
}

export function productionReportColumns(
  view: ReportView,
  distribution: Distribution | undefined,
  rows: readonly ReportRow[],
): ReportColumn[] {
  const action: ReportColumn = {
    field: 'action',
    title: '操作',
    width: 76,
    renderBodyCell: () => h('span', { class: LINK }, '单品明细'),
  }
  // The leading columns depend on the view alone; a distribution replaces the summary figures but
  // leaves the columns around them as they are.
  return [
    ...leading(view),
    ...(distribution ? parts(view, distribution, rows) : summary[view]),
    ...(view === 'spu' ? [action] : []),
  ]
}
