import type { BaseOrder, BaseOrderLine } from '@/areas/plan'
import { copiedFiles } from '@/common/attachments'
import { accSum, toNumberOrZero } from '@/common/decimals'
import { named } from '@/common/lists'
import { groupLines, leftToDo, linesBySource, mergeLines } from '@/common/orderConversion'
import { feesFor } from '../fees/fees'
import type { BatchSaveContext, ConvertedOrder, ProduceOrderSave } from '../record/produceOrderSave'
import { entrySkus } from './entrySkus'
import { heldStore, heldStyle } from './heldRows'
import type { OrderForm } from './orderForm'
import type { NewOrder, SavedOrders } from './saveBatch'

export type ConversionSource = 'planOrder' | 'requestOrder'

export interface ConversionLine extends BaseOrderLine {
  skuId: number
  number: number
  requestNumber: number
  planNumber: number
}

/** Plans or requests that are turned into production orders. */
export interface Conversion {
  source: ConversionSource
  /** Their numbers, in the order in which they were chosen. */
  numbers: readonly string[]
  styles: readonly number[]
  /** What each of them asks for. */
  lines: readonly ConversionLine[]
  /** One line for each SKU. */
  merged: readonly ConversionLine[]
  saved: SavedOrders
}

export function newConversion(
  source: ConversionSource,
  numbers: readonly string[],
  { orderGoodsSkuList, orderGoodsList }: BaseOrder,
): Conversion {
  const lines = (orderGoodsSkuList ?? orderGoodsList ?? []).map(line => ({
    ...line,
    skuId: line.skuId ?? Number(line.id),
    requestNumber: line.requestNumber ?? line.number ?? 0,
    number: toNumberOrZero(line.suggestOrderNumber ?? line.number),
    planNumber: line.number ?? 0,
  }))
  const place = ({ ordersSn }: BaseOrderLine) => numbers.indexOf(ordersSn)
  const sorted = lines.toSorted((a, b) => place(a) - place(b))
  const styles = [...new Set(sorted.map(({ goodsId }) => goodsId))]
  return { source, numbers, styles, lines: sorted, merged: mergeLines(sorted), saved: new Map() }
}

/** Whether somebody else has ordered some of it since: those pieces would be made twice. */
export function isOrderedSince({ source, numbers, lines }: Conversion, now: BaseOrder) {
  const skuOf = ({ ordersSn, skuId }: ConversionLine) => `${ordersSn}-${skuId}`
  const left = new Map(newConversion(source, numbers, now).lines.map(line => [skuOf(line), line.number]))
  return lines.some(line => line.number > (left.get(skuOf(line)) ?? 0))
}

export const hasSeveralStyles = (conversion?: Conversion) =>
  conversion !== undefined && conversion.styles.length > 1

/** What the header of the source says of the new order. */
export function convertedOrder(conversion: Conversion, source: BaseOrder): Partial<OrderForm> {
  const { order } = source
  const isRequest = conversion.source === 'requestOrder'
  const [line] = conversion.lines
  return {
    goods: line && !hasSeveralStyles(conversion) ? heldStyle(line) : undefined,
    deliveryTime: (isRequest ? order.wishDeliveryTime : order.deliveryTime) ?? '',
    contractTime: order.contractTime ?? '',
    client: isRequest ? undefined : named(order.clientId, order.clientName),
    remark: isRequest ? (order.remark ?? '') : '',
    orderType: named(order.orderType, order.orderTypeName),
    storehouse: heldStore(order),
    attachments: copiedFiles(source.orderAttachmentList),
    ...entrySkus(conversion.merged, source.goodsColorImgList),
  }
}

/** One row for each SKU, with the pieces that were entered. */
export const conversionRows = ({ merged }: Conversion, { quantities }: Pick<OrderForm, 'quantities'>) =>
  merged.map(line => ({ ...line, number: quantities.get(line.skuId) ?? 0 }))

const keyOf = ({ goodsId, ordersSn }: Pick<BaseOrderLine, 'goodsId' | 'ordersSn'>) => `${goodsId}-${ordersSn}`

/** The lines of each new order. Requests for one style get an order each. */
function groups({ source, lines }: Conversion, { orderGoodsList }: ProduceOrderSave) {
  if (source === 'requestOrder') return linesBySource(lines, orderGoodsList)
  const sourceOf = (goodsId: number) => lines.find(line => line.goodsId === goodsId)?.ordersSn ?? ''
  return groupLines(
    orderGoodsList.map(line => ({ ...line, requestNumber: 0, ordersSn: sourceOf(line.goodsId) })),
  )
}

/** Only a plan for one style brings its bill of material along; elsewhere the style's own holds. */
export const bringsMaterials = (conversion: Conversion) =>
  conversion.source === 'planOrder' && !hasSeveralStyles(conversion)

/** One new order for each style, without those that get no pieces or are saved already. */
export function convertedOrders(conversion: Conversion, whole: ProduceOrderSave): NewOrder<ConvertedOrder>[] {
  const { source, numbers, lines, saved } = conversion
  const { materialList, produceOrderGoodsMaterialList, ...body } = whole
  const plansOf = (goodsId: number) =>
    numbers.filter(number => lines.some(line => line.goodsId === goodsId && line.ordersSn === number))
  const materials = bringsMaterials(conversion) ? { materialList, produceOrderGoodsMaterialList } : {}

  return groups(conversion, whole).flatMap(own => {
    const [{ goodsId, ordersSn } = { goodsId: 0, ordersSn: '' }] = own
    const total = accSum(own.map(({ number }) => number))
    const key = keyOf({ goodsId, ordersSn })
    if (!total || saved.has(key)) return []
    const order: ConvertedOrder = {
      ...body,
      ...materials,
      orderGoodsList: own.map(({ skuId, number }) => ({ skuId, goodsId, number })),
      processList: body.processList && feesFor(body.processList, total),
      ...(source === 'planOrder'
        ? { producePlanOrdersSnList: plansOf(goodsId) }
        : { requestOrdersSn: ordersSn || undefined }),
    }
    return { key, body: order }
  })
}

/** Some of the orders are saved: what they were made of leaves the form, which holds what is still to do. */
export function takeOutSaved(conversion: Conversion, form: OrderForm, whole: ProduceOrderSave) {
  const made = groups(conversion, whole)
    .flat()
    .filter(line => conversion.saved.has(keyOf(line)))
  const { sources, ...left } = leftToDo(conversion.lines, form, made)
  conversion.lines = sources
  conversion.merged = mergeLines(sources)
  Object.assign(form, left)
}

export const batchContext = ({ source }: Conversion): BatchSaveContext['context'] =>
  source === 'planOrder'
    ? { businessSource: 19, needSupMaterial: false }
    : { businessSource: 17, needSupMaterial: true }
