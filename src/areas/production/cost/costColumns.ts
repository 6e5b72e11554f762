/*
 * Builds the column definitions for the cost tables of an order: `materialColumns` makes its list
 * on request, while the fee, outward, node and other cost lists are made once when the module
 * loads. Small builders each make one column, and `under` hangs several below a common heading.
 * Cells from `money` pass through `costText`, which decides between a formatted amount and a
 * placeholder. The tables share the `EACH` and `SUM` objects, so altering one of them in place
 * would show in the other tables too.
 */
import { h } from 'vue'
import { CURRENCYSYMBOL } from '@/common/constants'
import { isZeroOrTruthy } from '@/common/values'
import HelpMark from '@/kit/fields/HelpMark.vue'
import type { TableColumn } from '@/kit/table/types'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import type { MaterialCostRow } from '../record/goodsCost.api'

type Column = TableColumn<MaterialCostRow>

/** 0 is an amount. */
export const costText = (amount: number | null | undefined, missing = '-') =>
  isZeroOrTruthy(amount) ? numberToCurrencyDecimal(amount) : missing

/**
 * Leaving `missing` out gives the '-' of `costText`; the two unit prices pass '' and so stay blank
 * instead. Body and footer use the same renderer, so a footer row must carry its sum under the
 * same field name.
 */
function money(field: keyof MaterialCostRow, title: string, missing?: string): Column {
  const draw = ({ row }: { row: object }) =>
    costText((row as Partial<Record<string, number>>)[field], missing)
  return { field, title, align: 'right', renderBodyCell: draw, renderFooterCell: draw }
}
/**
 * Has no renderer, so unlike `money` it adds neither currency nor placeholder. A tip brings the
 * help mark and a width of 70.
 */
const number = (field: keyof MaterialCostRow, title: string, tip?: string): Column => ({
  field,
  align: 'right',
  ...explained(title, tip),
  ...(tip && { width: 70 }),
})

const explained = (title: string, tip?: string): Pick<Column, 'title' | 'renderHeaderCell'> => ({
  title,
  ...(tip && {
    renderHeaderCell: () => [title, h('span', { class: 'ml-1.5' }, h(HelpMark, { title, message: tip }))],
  }),
})
/**
 * The title doubles as the field, so headings within one table need different titles.
 */
const under = (title: string, tip: string | undefined, ...children: Column[]): Column => ({
  field: title,
  ...explained(title, tip),
  // The middle of many would lie out of view.
  ...(children.length > 3 && { align: 'left' as const }),
  children,
})
const name = (title: string): Column => ({
  field: 'processName',
  title,
  fixed: 'left',
  width: 76,
  ellipsis: { lineClamp: 2 },
})

const EACH = money('singleGoodsCost', '单件成本')
const SUM = money('sumGoodsCost', '合计成本')
/**
 * The spread makes a new object, so the width stays with this column.
 */
const estimated = (tip?: string) =>
  under('预估成本', tip, { ...money('singleGoodsCostEstimate', '单件成本'), ...(tip && { width: 84 }) })

/** `orderedMaterials`: only what the order itself needs has an estimate. */
export const materialColumns = (withPurchases: boolean, orderedMaterials: ReadonlySet<number>): Column[] => [
  { field: 'materialImgUrl', title: '图片', width: 52, fixed: 'left' },
  { field: 'materialName', title: '物料', width: 110, ellipsis: { lineClamp: 2 } },
  { field: 'materialUnit', title: '单位' },
  ...(withPurchases
    ? [
        under(
          '采购成本',
          `采购已入库数：采购入库数-退货出库数
采购单价：合计成本/采购已入库数
单件采购成本：合计成本/件数
单件采购用量：采购已入库数/件数
合计成本：采购入库合计成本-退货出库合计成本`,
          number('purchaseNumber', '采购已入库数'),
          money('purchaseSinglePrice', '采购单价', ''),
          money('purchaseSingleGoodsCost', '单件采购成本'),
          number('purchaseSingleGoodsNumber', '单件采购用量'),
          money('sumPurchaseCost', '合计成本'),
        ),
      ]
    : []),
  under(
    '实际成本',
    `单件用量：总用量/件数
库存单价：合计成本/用量
单件成本：合计成本/件数
总用量：物料的用量来源于关联的领料单数量。用量=领料(已出库)-退料(已入库)
合计成本：所有领料出库的合计成本-退料入库的合计成本`,
    number('sumNumber', '总用量'),
    number('singleGoodsNumber', '单件用量'),
    money('singleStoredPrice', '库存单价', ''),
    EACH,
    SUM,
  ),
  under('预估成本', '单件成本：(物料单品1预计用量*单价+...+物料单品n预计用量*单价)/下单数', {
    ...money('singleGoodsCostEstimate', '单件成本'),
    // Replaces only the body renderer of `money`: the cost appears as it came, behind the currency
    // sign, while the footer still goes through `costText`. A material outside the set shows '-'
    // even if it has a cost.
    renderBodyCell: ({ row: { materialId, singleGoodsCostEstimate: cost } }) =>
      orderedMaterials.has(materialId) && isZeroOrTruthy(cost) ? `${CURRENCYSYMBOL}${cost}` : '-',
  }),
]

export const feeCostColumns: Column[] = [
  name('费用名称'),
  number('sumNumber', '入库数', '按生产实际入库数计算'),
  under('实际成本', undefined, EACH, SUM),
  estimated(),
]
export const outwardCostColumns: Column[] = [
  name('工序名称'),
  number('sumNumber', '回收数'),
  under('实际成本', '单件成本：合计成本/回收数\n合计成本：按照实际回收件数计算合计成本', EACH, SUM),
]
export const nodeCostColumns: Column[] = [
  name('工序名称'),
  number('sumNumber', '汇报数'),
  under(
    '实际成本',
    '实际单件成本：合计成本/汇报数\n实际合计成本：扫菲计件合计成本+汇报计件合计成本',
    EACH,
    SUM,
  ),
  estimated('预估单件成本：对应工序单价'),
]
export const otherCostColumns: Column[] = [
  { ...name('费用类型'), renderBodyCell: ({ row }) => row.processName || '-' },
  under('实际成本', '实际单件成本：合计成本/件数', SUM, EACH),
  estimated('预估单件成本：根据费用类型显示商品IE核价其他费用'),
]
