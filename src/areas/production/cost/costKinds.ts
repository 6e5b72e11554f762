/*
 * Plain data that ties each kind of cost to its field in the sums and to the text explaining its
 * figure. Line breaks in the templates belong to the text, so their continuation lines must not be
 * indented.
 */
import type { GoodsCostSums } from '../record/goodsCost.api'

/**
 * `number` counts pieces, not money, yet carries no `isSum`; whoever adds up the unmarked entries
 * must leave it out.
 */
interface CostKind {
  title: string
  /**
   * `keyof` makes a misspelt or renamed field fail to compile.
   */
  field: keyof GoodsCostSums
  tip?: string
  /** A sum of the others. */
  isSum?: boolean
}

/** What a garment costs, by where the money goes; the tips tell how it is counted. */
export const COST_KINDS: CostKind[] = [
  {
    title: '物料',
    field: 'materialCost',
    tip: `实际成本：（领料出库的合计成本-退料入库的合计成本）/件数
预估成本：（物料单品1预计用量*单价+...+物料单品n预计用量*单价）/下单数`,
  },
  {
    title: '委外加工',
    field: 'produceOrderProcessCost',
    tip: `实际成本：加工费用单价合计（成品入库后统计）
预估成本：加工费用单价合计`,
  },
  { title: '工序外发', field: 'outWardOrderCost', tip: '实际成本：合计成本/回收数的合计值' },
  {
    title: '工人计件',
    field: 'workManPieceworkCost',
    tip: `实际成本：(扫菲计件合计成本+汇报计件合计成本）/ 汇报数的合计值
预估成本：工序单价合计`,
  },
  {
    title: '其它费用',
    field: 'otherCost',
    tip: `实际成本：合计成本/件数的合计值
预估成本：根据费用类型显示商品IE核价其他费用合计`,
  },
  {
    title: '单件成本',
    field: 'sumSingleGoodsCost',
    tip: `实际单件成本：总成本/件数
预估单件成本:物料单件成本+委外单件成本+工序外发单件成本+其他费用单件成本`,
    isSum: true,
  },
  { title: '件数', field: 'number' },
  {
    title: '总成本',
    field: 'sumCost',
    tip: `实际总成本：所有明细的合计成本累加
预估总成本：预估单件成本*下单数`,
    isSum: true,
  },
]

export const COUNTING_TIP = `“实际成本”：
【按默认逻辑计算】：默认情况下件数按下单数计算
当“裁床节点”完成，“未生产完成”时件数按裁床数计算
当“生产完成”状态时件数按成衣入库数计算
【按裁床数计算】：件数按裁床数计算实际成本
【按成衣入库数计算】：件数按成衣入库数计算
“预估成本”：件数按下单数计算`
