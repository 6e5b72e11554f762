// @unocss-include
import { h } from 'vue'
import { mayKnowSuppliers } from '@/areas/partner'
import { CURRENCYSYMBOL } from '@/common/constants'
import { formatTime } from '@/common/dates'
import { pictureCell } from '@/kit/table/cells/pictureCell'
import type { BodyCell, TableColumn } from '@/kit/table/types'
import { openOrderBySn } from '@/navigation/openOrderBySn'
import { navigate } from '@/navigation/router'
import { roundDecimal } from '@/store/materialNumbers'
import { useUserStore } from '@/store/user'
import type { MaterialRow, PurchaseFigures, ReportedPurchase } from './purchaseReports.api'

/**
 * The tap belongs to the column and not to the row, so that cells of one row can lead to different
 * places: the name to the material, the number to the order.
 */
export interface ReportColumn<Row> extends TableColumn<Row> {
  /** What a tap on a cell opens. */
  open?: (row: Row) => unknown
}

/**
 * Reads a cell by the field of its column, so that one renderer serves many fields. The field is a
 * plain string cast to a key: the compiler does not catch a misspelt one, and the value is then
 * undefined.
 */
const valueOf = <Row extends object>({ row, column }: BodyCell<Row>) => row[column.field as keyof Row]

const text = (field: string, title: string, width?: number) => ({ field, title, width })
const date = <Row extends object>(field: string, title: string): ReportColumn<Row> => ({
  ...text(field, title, 100),
  // The cast checks nothing at run time; a row without this date hands undefined to formatTime.
  renderBodyCell: cell => formatTime(valueOf(cell) as number | undefined, 'YYYY-MM-DD'),
})
const number = (field: string, title: string, width = 80) => ({
  field,
  title,
  width,
  align: 'right' as const,
})
/** Not everybody sees what material costs. */
const amount = <Row extends object>(field: string, title: string, width = 96): ReportColumn<Row>[] =>
  useUserStore().materialCostPriceAuth
    ? [
        {
          ...number(field, title, width),
          // A missing price shows as 0 with the currency sign, and not as an empty cell.
          renderBodyCell: cell => `${CURRENCYSYMBOL}${roundDecimal(valueOf(cell) || 0)}`,
        },
      ]
    : []

/** Lets the user sort by these columns. */
export const sortable = <Row>(columns: ReportColumn<Row>[], ...fields: string[]): ReportColumn<Row>[] =>
  columns.map(column => (fields.includes(column.field) ? { ...column, sortBy: '' } : column))

/**
 * Names the money fields even for users from whom amount withholds those columns. When the list is
 * given to sortable, names without a column are passed over.
 */
export const FIGURES = [
  'purchaseNumber',
  'purchasePrice',
  'avgPurchasePrice',
  'deliveryNumber',
  'storeInNumber',
  'storeInPrice',
]

/**
 * The figures share one open. As amount gives a list of one column or none, its results are
 * spread: without the cost permission three of the six columns remain.
 */
export const figureColumns = <Row extends PurchaseFigures>(
  open?: (row: Row) => unknown,
): ReportColumn<Row>[] =>
  [
    number('purchaseNumber', '采购数'),
    ...amount<Row>('purchasePrice', '采购金额'),
    ...amount<Row>('avgPurchasePrice', '平均采购单价', 124),
    number('deliveryNumber', '发货数'),
    number('storeInNumber', '入库数'),
    ...amount<Row>('storeInPrice', '入库金额'),
  ].map(column => ({ ...column, open }))

export const materialColumns = <Row extends MaterialRow>(title: string): ReportColumn<Row>[] => [
  { ...text('materialImageUrl', '图片', 44), fixed: 'left', renderBodyCell: pictureCell },
  {
    ...text('materialName', title, 110),
    fixed: 'left',
    open: ({ materialId: id }) => navigate('AddMaterial', { query: { id } }),
    // Name and number are both needed: with only one of them the cell stays empty.
    renderBodyCell: ({ row: { materialName, materialSn } }) =>
      materialName && materialSn ? `${materialName}(${materialSn})` : '',
  },
  text('materialTypeName', '类型', 72),
]

export const purchaseSnColumn = <Row extends ReportedPurchase>(): ReportColumn<Row> => ({
  ...text('purchaseOrdersSn', '单号', 112),
  open: ({ purchaseOrdersSn }) => openOrderBySn(purchaseOrdersSn),
})

/** Whom it was bought from, and when. */
export const supplierColumns = <Row extends ReportedPurchase>(): ReportColumn<Row>[] => [
  ...(mayKnowSuppliers() ? [text('supplierName', '供应商', 110)] : []),
  date('businessTime', '业务日期'),
]

/** For what it was bought, by whom, and how it was paid. */
export const purchaseColumns = <Row extends ReportedPurchase>(
  remark: keyof Row & string,
): ReportColumn<Row>[] => [
  {
    ...text('produceOrdersSns', '关联的生产单', 112),
    // Several production orders can stand in one cell, so each number is a link of its own and the
    // column has no open. By default UnoCSS does not scan plain .ts files for classes such as
    // these, hence the marker at the top.
    renderBodyCell: ({ row: { produceOrdersSns = [] } }) =>
      produceOrdersSns.map(sn =>
        h('a', { key: sn, class: 'block py-1.5 text-brand', onClick: () => openOrderBySn(sn) }, sn),
      ),
  },
  text('businessUname', '业务员', 80),
  text('inStorehouseName', '入库仓库', 90),
  ...amount<Row>('payment', '本次付款'),
  text('accountName', '结算账户', 90),
  text(remark, '备注', 100),
  number('attachmentCountNumber', '附件'),
  text('handlerName', '创建人', 80),
  date('createTime', '创建时间'),
]
