/*
 * Defines the columns of a purchase, once for writing and once for showing it after saving, from
 * shared groups for names, material, fabric and units. The presets from `cells` are spread into
 * single columns, and the two lists differ mainly in whether a figure takes `typed` or `figure`.
 * `SUMMED` names the fields that can be totalled; it is kept by hand, so a new figure that needs a
 * total has to be added there as well.
 */
import { fabricColumns } from '@/areas/warehouse-docs'
import { isKnitByKilo } from '@/common/fabric'
import type { TableColumn } from '@/kit/table/types'
import { money, orDash, typed } from './cells'

/**
 * For figures that are only read. Keys written after the spread win: `waitIssueWeight` puts
 * `netWeightOf` in place of `orDash`, and some saved columns add a width of 68.
 */
const figure = { align: 'right', renderBodyCell: orDash } as const

/** What tells a line apart stays in view. */
const names = (color: string): TableColumn[] => [
  { field: 'imgUrl', title: '图片', width: 41, fixed: 'left', customEditCell: true },
  {
    field: 'name',
    title: '物料名称',
    width: 69,
    fixed: 'left',
    customEditCell: true,
    ellipsis: { lineClamp: 2 },
  },
  { field: 'colorName', title: color, width: 55, fixed: 'left' },
  { field: 'skuPropertyName', title: '规格', width: 46, fixed: 'left' },
]
/**
 * Both lists hold these same objects, so a change made to one of them at run time would show in
 * both tables.
 */
const material: TableColumn[] = [
  { field: 'materialTypeName', title: '类型' },
  { field: 'fabricTypeName', title: '面料属性' },
  { field: 'supplierColor', title: '色号' },
  { field: 'composition', title: '成分', width: 90, ellipsis: { lineClamp: 2 } },
]
/**
 * The weight column is copied with its new title, not changed in place, so the object that
 * `fabricColumns` returned keeps its own title. The other columns pass through as they are, in the
 * same order.
 */
const fabric = (isEdited: boolean) =>
  fabricColumns(isEdited).map(column =>
    column.field === 'gramWeight' ? { ...column, title: '克重(g/㎡)' } : column,
  )
/**
 * Belongs to the purchase figures before it, as `baseUnit` does to the base price;
 * `conversionRate` stands between the two groups.
 */
const purchaseUnit: TableColumn = { field: 'purchaseUnitName', title: '采购单位' }
const baseUnit: TableColumn = { field: 'materialUnit', title: '基础单位' }

/** The need in kilograms, of knit fabric that is bought by them. */
const netWeightOf: TableColumn<object>['renderBodyCell'] = ({ row, column }) =>
  isKnitByKilo(row) ? orDash({ row, column }) : '-'

/** A purchase that is being written, by SKU. */
export const PURCHASE_EDIT_COLUMNS: readonly TableColumn[] = [
  ...names('物料颜色'),
  ...material,
  { field: 'storedNumber', title: '当前库存', ...figure },
  { field: 'storehouseAvailableNumber', title: '可用库存', ...figure },
  { field: 'number', title: '预计用量（下单数）', ...figure },
  { field: 'waitIssueWeight', title: '预计净重', ...figure, renderBodyCell: netWeightOf },
  { field: 'purchaseNumber', title: '采购数', ...typed },
  { field: 'purchasePrice', title: '采购单价', ...typed, ...money },
  purchaseUnit,
  { field: 'purchaseUnitAmount', title: '金额', ...money },
  ...fabric(true),
  { field: 'conversionRate', title: '转换系数', ...typed },
  { field: 'price', title: '基础单价', ...typed, ...money },
  baseUnit,
  { field: 'waitIssueStoreIn', title: '预计入库数', ...typed },
  { field: 'operation', title: '操作', width: 46, customEditCell: true },
]

/** One that was saved. */
export const PURCHASE_DETAIL_COLUMNS: readonly TableColumn[] = [
  ...names('颜色'),
  ...material,
  { field: 'purchaseNumber', title: '采购数', ...figure, width: 68 },
  { field: 'purchaseStoreWinNumber', title: '采购待入库', ...figure, width: 68 },
  { field: 'purchaseStoreInNumber', title: '采购已入库', ...figure },
  { field: 'purchasePrice', title: '采购单价', ...money },
  purchaseUnit,
  { field: 'purchaseUnitAmount', title: '金额', ...money },
  ...fabric(false),
  { field: 'conversionRate', title: '转换系数', ...figure },
  { field: 'price', title: '基础单价', ...money },
  baseUnit,
  { field: 'waitIssueStoreIn', title: '预计入库数', ...figure },
  { field: 'noDeliveryNumber', title: '未发', ...figure },
  { field: 'deliveryNumber', title: '已发', ...figure },
  { field: 'storeInNumber', title: '基础已入库', ...figure },
  { field: 'storeWinNumber', title: '基础待入库', ...figure },
]

/** What can be added up over the lines. */
export const SUMMED = [
  'number waitIssueWeight storedNumber purchaseNumber purchaseUnitAmount waitIssueStoreIn',
  'paperBucket emptyGap weight noDeliveryNumber deliveryNumber',
  'purchaseStoreWinNumber purchaseStoreInNumber storeInNumber storeWinNumber',
].flatMap(fields => fields.split(' '))
