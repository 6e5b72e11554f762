import { showToast } from 'vant'
import {
  isSamePair,
  newInspectionLine,
  RESULT,
  roomFor,
  skuOf,
  storedLine,
  type InspectionLine,
  type InspectionOrderDt,
  type LineProcess,
  type SkuFields,
} from '@/areas/quality'
import { accAdd } from '@/common/decimals'

type FoundSku = SkuFields & { limit?: number }

/** One line for each colour and size, of which nobody has said anything yet. */
export const startingLines = (skus: readonly SkuFields[]): InspectionLine[] =>
  skus.map(sku => newInspectionLine({ ...skuOf(sku), type: '', createTime: undefined }))

/** A line takes what the others of its colour and size leave. */
export function limitFound(
  lines: readonly InspectionLine[],
  line: InspectionLine,
  skus: readonly FoundSku[],
  title: string,
) {
  const limit = skus.find(sku => isSamePair(sku, line))?.limit
  if (limit === undefined) return
  const room = roomFor(lines, line, limit)
  if (line.number <= room) return
  showToast(`合计数不能超过${title}`)
  line.number = room
}

const counted = (lines: readonly InspectionLine[]) => lines.filter(({ type, number }) => type && number)

/** Pieces need a colour, a size and a result to be booked. */
export const areComplete = (lines: readonly InspectionLine[]) =>
  lines.every(({ number, type, colorId, sizeId }) => !number || (type && colorId && sizeId))
export const INCOMPLETE = '请选择颜色、尺码和类型'

/** Of a node, which processes that were sent out are. */
export const NODE_ITEM = 2

/** As an inspection takes them. */
export const foundPieces = (
  lines: readonly InspectionLine[],
  skus: readonly SkuFields[],
  processes: readonly LineProcess[],
) =>
  counted(lines).map(line => {
    const stored = storedLine(line, [...skus], processes, Number(skus[0]?.goodsId))
    const workProcessList = stored.workProcessList.map(process => ({
      ...process,
      workProcessItem: process.workProcessItem ?? NODE_ITEM,
    }))
    return { ...stored, workProcessList }
  })

/** Those without a fault by SKU, however many lines say so. */
export function goodPieces(found: readonly Pick<InspectionOrderDt, 'type' | 'skuId' | 'number'>[]) {
  const numbers = new Map<number, number>()
  for (const { type, skuId, number } of found)
    if (type === RESULT.GOOD && skuId) numbers.set(skuId, accAdd(numbers.get(skuId) ?? 0, number))
  return numbers
}

/** Pieces by SKU as they are sent, and as a refusal tells of them. */
export const skuLines = (numbers: ReadonlyMap<number, number>, skus: readonly SkuFields[]) =>
  Array.from(numbers, ([skuId, number]) => {
    const { goodsId, colorName, sizeName } = skus.find(sku => sku.skuId === skuId) ?? {}
    return { goodsId: goodsId || undefined, skuId, number, colorName, sizeName }
  })
