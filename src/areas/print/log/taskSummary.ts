/*
 * Turns a job of the print log into what its card shows. describeTask gets the type from the job's
 * number and the figures from its JSON, and summaryOf then picks title and labelled facts from the
 * KINDS table. State and colour come from two arrays read by the job's status. A type without an
 * entry in the table yields an empty title and no lines of its own.
 */
import { formatTime } from '@/common/dates'
import { parseJson } from '@/common/requests/parseJson'
import { printTypeOf, type PrintType } from '@/common/printTypes'
import { isRecord } from '@/common/values'
import type { PrintTask } from '../printing.api'

/** Figures of a printed document, as its area tells them. */
export interface PrintedFigures {
  goodsName?: string
  goodsSn?: string
  goodsImgUrl?: string
  supplierName?: string
  storehouseName?: string
  outStorehouseName?: string
  inStorehouseName?: string
  sumNumber?: number
  sumStoreInNumber?: number
  sumStoreOutNumber?: number
  sumRefundNumber?: number
  sumPickNumber?: number
  sumPurchaseNumber?: number
  realAmount?: number
  /** Of wages. */
  userName?: string
  userId?: number
  month?: number
  type?: number
}

/** What stands there as long as nobody has told it: 0 for counts and sums. */
type Line = [label: string, field: keyof PrintedFigures, missing?: 0]

const into: Line = ['入库仓库', 'storehouseName']
const outOf: Line = ['出库仓库', 'storehouseName']
const supplier: Line = ['供应商', 'supplierName']
/**
 * Reads the same field as the supplier line; only the label differs.
 */
const factory: Line = ['加工厂', 'supplierName']
const storedOut: Line[] = [outOf, ['出库数量', 'sumStoreOutNumber', 0]]
const storedIn: Line[] = [into, ['入库数量', 'sumStoreInNumber', 0]]
/**
 * Transfers have two storehouses, so these lines read fields of their own instead of
 * storehouseName.
 */
const moved: Line[] = [
  ['调出仓库', 'outStorehouseName'],
  ['调入仓库', 'inStorehouseName'],
  ['调拨数', 'sumNumber', 0],
]
const bought: Line[] = [into, ['采购数量', 'sumPurchaseNumber', 0], supplier]

/** What the log calls a document, and which of its figures it shows. */
const KINDS: Partial<Record<PrintType, [title: string, ...lines: Line[]]>> = {
  OUTWARD: ['外发单', ['外发数量', 'sumNumber', 0], factory],
  PRODUCE: ['生产单', ['下单数量', 'sumNumber', 0]],
  STORE_IN: ['生产入库', ['入库数量', 'sumStoreInNumber', 0]],
  STORE_OUT: ['生产出库', ...storedOut],
  MATERIAL_IN: ['物料入库', ...storedIn],
  MATERIAL_OUT: ['物料出库', ...storedOut],
  FINISHED_IN: ['成品入库', ...storedIn],
  FINISHED_OUT: ['成品出库', ...storedOut],
  PURCHASE_RETAIL: ['采购退货', outOf, ['退货数量', 'sumRefundNumber', 0], supplier],
  MATERIAL_PICK: ['物料领料', outOf, ['领料数量', 'sumPickNumber', 0]],
  MATERIAL_RETURN: ['物料退料', into, ['退料数量', 'sumPickNumber', 0]],
  STORE_TRANSFER: ['物料调拨', ...moved],
  FINISH_TRANSFER: ['成品调拨', ...moved],
  PURCHASE: ['物料采购单', ...bought],
  PAYMENT: ['付款单', factory, ['本次付款', 'realAmount', 0]],
  CUTTING: ['裁床单', ['订单总数', 'sumNumber']],
  PURCHASE_COM: ['物料采购组合单', ...bought],
  BORROW_SAM: ['样衣借还单'],
  SHIPMENT_RETURN: ['出库退货'],
  SALARY: ['工资单', ['所属月份', 'month']],
  NEW_BORROW_SAM: ['设计款借还单'],
  FINISHED_OUT_IS: ['成品贴包单'],
  ACCOUNT: ['记账单'],
  ED_TICKET: ['菲票'],
  GOOD_BAR_CODE: ['商品条码'],
  SKU_BAR_CODE: ['单品条码'],
  MATERIAL_BAR_CODE: ['物料条码'],
  MATERIAL_SKU_BAR_CODE: ['物料单品条码'],
  CARE_LABEL: ['洗水唛'],
  REPAIR_ED_TICKET: ['返修菲票'],
}

/** The figures of a document by what they are called. */
export function summaryOf(type: PrintType | undefined, figures: PrintedFigures) {
  // The first element is the title and the rest are lines; BORROW_SAM has a title alone and so
  // gets no facts.
  const [title = '', ...lines] = (type && KINDS[type]) ?? []
  // Only null and undefined are replaced, so a real 0 stays. STORE_OUT without figures gives 出库数量
  // 0 but leaves 出库仓库 undefined. Labels become keys, so within one document they must differ, or
  // the later line replaces the earlier.
  const facts = Object.fromEntries(lines.map(([label, field, missing]) => [label, figures[field] ?? missing]))
  return { title, facts }
}

/**
 * Both arrays are read at status - 1 and must keep the same order: status 3 gives 打印成功 and green.
 */
const TEXTS = ['等待打印', '正在打印', '打印成功', '打印失败', '已取消']
const COLORS = ['zd', 'yellow', 'green', 'red', 'yellow']

/**
 * Must match the place of 打印失败 in TEXTS, index 3 plus 1.
 */
export const FAILED = 4
export const TASK_STATES = TEXTS.map((text, index) => ({ value: index + 1, text: `${text}(云打印)` }))

/** A job as the log shows it. */
export function describeTask({ orderType, status, orderSn, createTime, queryParam }: PrintTask) {
  // The type also decides the name: wages go by the person, others by orderSn, and an empty or 0
  // value falls back to the title, so a ticket job without a number is called 菲票.
  const type = printTypeOf(orderType)
  // JSON that holds no record counts as no figures; the fields of a record are taken as they come,
  // without a check.
  const parsed = parseJson(queryParam)
  const figures: PrintedFigures = isRecord(parsed) ? parsed : {}
  const { title, facts } = summaryOf(type, figures)
  return {
    type,
    figures,
    title,
    name: String((type === 'SALARY' ? figures.userName : orderSn) || title),
    state: TEXTS[status - 1] ?? '',
    color: COLORS[status - 1],
    facts: type === 'SALARY' ? facts : { ...facts, 提交时间: formatTime(createTime) },
  }
}
