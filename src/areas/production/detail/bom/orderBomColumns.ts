/*
 * Defines the columns of an order's bill of material and decides which figures turn red.
 * `orderBomColumns` assembles the list from small builders and leaves out what the user's rights
 * or the switches exclude. Cells made by `text`, `number` and `money` share the renderer from
 * `drawn`, which looks at the whole row before showing a value. `bodyCellClass` works apart from
 * that, by field name alone, so a renamed field has to be changed in `TOO_MUCH` as well.
 */
import { CURRENCYSYMBOL } from '@/common/constants'
import { isEmptyValue } from '@/common/values'
import { pictureCell } from '@/kit/table/cells/pictureCell'
import type { BodyCell } from '@/kit/table/types'
import { useUserStore } from '@/store/user'
import type { ProduceOrderHead } from '../../record/orderParts'
import { isIssuedTo } from '../actions/orderMenu'
import type { OrderColumn } from '../tippedColumn'
import { BOM_TIPS } from './bomTips'
import { isFabric, type BomRow } from './orderBomRows'

type Column = OrderColumn<BomRow>
type Field = keyof BomRow
type Shown = (row: BomRow) => boolean

const off = { defaultChecked: false }
const fixed = { disabled: true }
/**
 * `as const` keeps 'left' a literal type; as a plain string it would not fit the column type.
 */
const first = { disabled: true, draggable: false, fixed: 'left' } as const

/**
 * The tip is found by title, so a changed title loses its tip unless `BOM_TIPS` changes with it.
 * `more` comes last and can override anything before it.
 */
const column = (field: Field, title: string, more?: Partial<Column>): Column => ({
  field,
  title,
  tip: BOM_TIPS[title],
  ...more,
})

/** "-" where the value says nothing about the row. */
const drawn = (isShown: Shown = () => true, before = '') => ({
  renderBodyCell: ({ row, column }: BodyCell<BomRow>) => {
    const value = row[column.field as Field]
    // A value can be present and still give '-': a width is hidden on a row that is neither 针织 nor
    // 梭织.
    return isEmptyValue(value) || !isShown(row) ? '-' : `${before}${String(value)}`
  },
})
const text = (field: Field, title: string, more?: Partial<Column>, isShown?: Shown) =>
  column(field, title, { ...drawn(isShown), ...more })
const number = (field: Field, title: string, more?: Partial<Column>, isShown?: Shown) =>
  column(field, title, { number: true, ...drawn(isShown), ...more })
const money = (field: Field, title: string, more?: Partial<Column>) =>
  column(field, title, {
    number: true,
    ...drawn(undefined, CURRENCYSYMBOL),
    // The sums of `orderBom` include `cost` but no unit prices; the test keeps such a footer cell
    // blank instead of printing "undefined" behind the currency sign.
    renderFooterCell: ({ row }) => (row[field] === undefined ? '' : `${CURRENCYSYMBOL}${String(row[field])}`),
    ...more,
  })

const isKnit: Shown = ({ fabricTypeName }) => fabricTypeName === '针织'
const isWoven: Shown = ({ fabricTypeName }) => fabricTypeName === '梭织'
const isCloth: Shown = row => isKnit(row) || isWoven(row)
/**
 * Judged by material type, whereas `isCloth` goes by fabric type, so the two are not opposites: a
 * 面料 row with some other fabric type is neither.
 */
const isTrim: Shown = row => !isFabric(row)
/**
 * The same condition decides in `orderBom` whether a line's waiting and issuable figures are
 * summed, so change both together.
 */
const isIssuing: Shown = ({ issueState }) => issueState === 1

/** What figures are about; the table tells it by colours. */
export type Subject = 'purchase' | 'issue' | 'pick' | 'recovery'
const about = (subject: Subject, ...columns: Column[]) => columns.map(column => ({ ...column, subject }))

/** Figures that are more than there is, or than there should be. */
const TOO_MUCH: Partial<Record<string, Shown>> = {
  // Applies to fabrics too, unlike the three rules below. A need of 20 with 15 available is red,
  // and unknown stock counts as 0.
  number: row => row.number > (row.materialAvailableNumber ?? 0),
  predictNumber: row => isTrim(row) && (row.predictNumber ?? 0) > (row.materialAvailableNumber ?? 0),
  // Stock below zero is raised to 0 first. Otherwise a lack of 0 against a stock of -5 would turn
  // red although nothing is lacking.
  lackPickNumber: row =>
    isTrim(row) && (row.lackPickNumber ?? 0) > Math.max(0, row.materialAvailableNumber ?? 0),
  surplusPickNumber: row => isTrim(row) && (row.surplusPickNumber ?? 0) > 0,
}
export const bodyCellClass = ({ row, column }: BodyCell<BomRow>) =>
  TOO_MUCH[column.field]?.(row) ? 'text-danger' : ''

/** Rows of one material share these cells. */
export const SHARED: Field[] = [
  'materialFabricWidth',
  'materialGramWeight',
  'materialComposition',
  'materialUnit',
  'purchaseUnitName',
]

/** All that the user may see of the bill of material, in the usual order. */
export function orderBomColumns(order: ProduceOrderHead): Column[] {
  const { goodsDataAuthrity, materialCostPriceAuth, supplierInfoDataPermission, switches } = useUserStore()
  // The columns are built before this is called and then dropped if the condition fails, so
  // building one must have no side effects.
  const when = (holds: boolean, ...columns: Column[]) => (holds ? columns : [])
  const usage = (...columns: Column[]) => when(goodsDataAuthrity.goodsDataMaterialNumberGet, ...columns)
  const cost = (...columns: Column[]) => when(materialCostPriceAuth, ...columns)
  const issues = switches.isOpenMaterialIssue
  // Differs from `issues`: the switch removes columns from the list, while this leaves three of
  // them in it with `hideItem` set according to the order's type.
  const issued = { hideItem: !isIssuedTo(order) }

  // `isComplete` and `issueState` come from plain `column` and so have no renderer here; what they
  // hold are numbers that `MATERIAL_STATES` gives names to. A negative `lackPickNumber` shows '-',
  // as does a `predictNumber` of 0.
  return [
    column('materialImgUrl', '图片', { width: 46, renderBodyCell: pictureCell, ...first }),
    column('name', '物料名称', { width: 84, ellipsis: { lineClamp: 2 }, ...first }),
    text('materialSn', '货号', { draggable: false, ...fixed }),
    text('materialTypeName', '类型'),
    text('fabricTypeName', '面料属性'),
    ...when(supplierInfoDataPermission, text('supplierName', '供应商', { width: 110 })),
    column('isComplete', '齐料状态', { width: 72 }),
    text('materialColor', '物料颜色', fixed),
    text('matSpec', '物料规格', fixed),
    text('materialSkuSupplierColor', '色号'),
    text('goodsColorNamesStr', '成衣颜色', { ellipsis: { lineClamp: 2 } }),
    text('goodsSizeNamesStr', '成衣尺码', { ellipsis: { lineClamp: 2 } }),
    text('materialFabricWidth', '幅宽(cm)', {}, isCloth),
    text('materialGramWeight', '克重(g/㎡)', {}, isCloth),
    text('materialQunce', '安数', off, isWoven),
    text('materialComposition', '成分', { width: 110 }),
    text('materialParts', '使用部位'),
    text('materialPostProcesses', '后处理'),
    text('materialMeterOutput', '出米数', {}, isKnit),
    ...usage(number('avgGoodsNumber', '单件用量')),
    text('materialUnit', '基础单位', off),
    ...cost(money('price', '基础单价', off)),
    number('convertRate', '转换系数', off),
    text('purchaseUnitName', '采购单位', off),
    ...cost(money('purchasePrice', '采购单价', off)),
    ...usage(number('predictPurchaseNumber', '预计采购数', off)),
    number('predictWeight', '预计净重（kg）'),
    number('predictPower', '预计匹数'),
    ...usage(
      number('number', '预计总用量(下单数)'),
      number('predictNumber', '预计总用量(裁床数)', {}, row => isTrim(row) && row.predictNumber !== 0),
    ),
    ...cost(money('cost', '物料成本')),
    number('materialAvailableNumber', '可用库存'),
    ...about('purchase', number('purchaseNumber', '采购数'), number('purchaseWinNumber', '采购待入库数')),
    ...when(
      issues,
      column('issueState', '发料状态', { width: 84, ...issued }),
      ...about('issue', number('issueNumber', '发料数')),
    ),
    number('issuedPreCutNumber', '发料预裁数'),
    ...when(
      issues,
      ...about(
        'issue',
        number('waitIssueNumber', '待发数', issued, isIssuing),
        number('ableIssueNumber', '可发数', issued, isIssuing),
        number('issueWoutNumber', '发料待出库数'),
        number('issueWinNumber', '发料待入库数'),
      ),
    ),
    ...about('pick', number('pickNumber', '已领料'), number('pickOutNumber', '领料已出库')),
    number('pickedPreCutNumber', '领料预裁数'),
    ...about(
      'pick',
      number('pickWoutNumber', '领料待出库'),
      number('pickRefundNumber', '已退料'),
      number('pickRefundInNumber', '退料已入库'),
      number('pickRefundWinNumber', '退料待入库'),
      number('practicalNumber', '实用量'),
      number('lackPickNumber', '本单缺料', {}, row => isTrim(row) && (row.lackPickNumber ?? 0) >= 0),
      number('surplusPickNumber', '本单余料', {}, isTrim),
    ),
    ...when(
      issues,
      ...about(
        'recovery',
        number('recoveryNumber', '回料数'),
        number('recoveryWoutNumber', '回料待出库数'),
        number('recoveryWinNumber', '回料待入库数'),
      ),
    ),
    text('remark', '备注', { width: 120, ellipsis: { lineClamp: 2 } }),
  ]
}
