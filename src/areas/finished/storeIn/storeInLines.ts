import type { ProduceOrderRecord } from '@/areas/production'
import { NODE_CORE, REPORT_AUDIT, REPORT_TYPE, type ProduceReport } from '@/areas/nodes'
import { accAdd, accSub } from '@/common/decimals'
import type { GoodsLineFacts } from '../lines/goodsLine'

/** One SKU of a production order; what is stored in now is its `number`. */
export interface StoreInLine extends GoodsLineFacts {
  /** The production order. */
  ordersSn: string
  number: number
  ordered: number
  cutBedNumber: number
  /** Reported at the last node. */
  lastNodeNumber: number
  /** On documents, in the warehouse, not there yet, and given up on the way. */
  sumProduceStoreInNumber: number
  storeInNumber: number
  noStoreInNumber: number
  produceStoreInTerminateNumber: number
  /** Its order counts cut pieces by SKU. */
  isCounted: boolean
  /** Cut and not on a document yet; nothing where the order counts no cut pieces by SKU. */
  available: number
  contractTime?: number
  createTime: number
}

export type FillField = 'ordered' | 'cutBedNumber' | 'lastNodeNumber'

/** What of a basis is not on a document yet; what was given up can be stored in again. */
export function openOf(basis: number, line: StoreInLine) {
  const { sumProduceStoreInNumber, produceStoreInTerminateNumber } = line
  return Math.max(0, accAdd(accSub(basis, sumProduceStoreInNumber), produceStoreInTerminateNumber))
}

/** Its cut pieces are counted by colour and size. */
const hasCutMark = ({ workProcessList }: ProduceOrderRecord) =>
  workProcessList.some(
    ({ core, reportType }) => core === NODE_CORE.CUTTING && reportType === REPORT_TYPE.BY_SKU,
  )

export function linesOfOrder(record: ProduceOrderRecord): StoreInLine[] {
  const { order, orderGoodsList } = record
  const isCounted = hasCutMark(record)
  return orderGoodsList.map(sku => {
    const line: StoreInLine = {
      goodsId: sku.goodsId,
      goodsSn: sku.goodsSn,
      goodsName: sku.goodsName,
      goodsImgUrl: sku.goodsImgUrl,
      skuId: sku.skuId,
      colorId: sku.colorId,
      colorName: sku.colorName,
      sizeId: sku.sizeId,
      sizeName: sku.sizeName,
      skuBarCode: sku.skuBarCode,
      ordersSn: order.ordersSn,
      number: 0,
      ordered: Number(sku.number) || 0,
      cutBedNumber: Number(sku.cutBedNumber) || 0,
      lastNodeNumber: 0,
      sumProduceStoreInNumber: sku.sumProduceStoreInNumber ?? 0,
      storeInNumber: sku.storeInNumber ?? 0,
      noStoreInNumber: sku.noStoreInNumber ?? 0,
      produceStoreInTerminateNumber: sku.produceStoreInTerminateNumber ?? 0,
      isCounted,
      available: 0,
      contractTime: Number(sku.produceOrderContractTime ?? order.contractTime) || undefined,
      createTime: Number(sku.produceOrderCreateTime ?? order.createTime) || 0,
    }
    return { ...line, available: isCounted ? openOf(line.cutBedNumber, line) : 0 }
  })
}

/** What a node has reported of each SKU, without what an audit has not passed. */
export function passedBySku(reports: readonly Pick<ProduceReport, 'auditState' | 'reportGoodsList'>[]) {
  const passed = new Map<number, number>()
  for (const { auditState, reportGoodsList = [] } of reports)
    if (!auditState || auditState === REPORT_AUDIT.PASSED)
      for (const { skuId, number } of reportGoodsList)
        passed.set(skuId, accAdd(passed.get(skuId) ?? 0, number))
  return passed
}

const SUMMED = [
  'number',
  'ordered',
  'cutBedNumber',
  'lastNodeNumber',
  'sumProduceStoreInNumber',
  'storeInNumber',
  'noStoreInNumber',
  'produceStoreInTerminateNumber',
  'available',
] as const

/** The same SKU of several orders in one. */
export function summed(lines: readonly StoreInLine[]): StoreInLine[] {
  const bySku = new Map<number, StoreInLine>()
  for (const line of lines) {
    const sum = bySku.get(line.skuId)
    if (!sum) bySku.set(line.skuId, { ...line })
    else for (const field of SUMMED) sum[field] = accAdd(sum[field], line[field])
  }
  return [...bySku.values()]
}
