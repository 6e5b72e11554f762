import {
  beginStockCheck,
  copyStockCheck,
  countAllOthers,
  deleteCounts,
  deleteStockCheckDraft,
  discardCounts,
  getStockCheck,
  getStockCheckLines,
  getStockChecks,
  getUncountedNumber,
  getUncountedSkus,
  revokeStockCheck,
  saveCounts,
  saveStockCheckDraft,
  submitStockCheck,
  type StockCheckQuery,
} from '@/areas/warehouse-docs/stockCheck/stockChecks.api'
import { accMul, accSub, accSum } from '@/common/decimals'
import { between, page, search } from '../collection'
import { matching } from '../material/matching'
import { materials, materialSkus } from '../material/materials'
import { pickedSku, shownTo } from '../material/rows'
import { materialChecks, materialCounts } from '../material/stockChecks'
import { staff } from '../organisation/staff'
import { serve } from '../serve'
import type { StockCheck } from '../warehouses/StockChecks'
import { storehouses } from '../warehouses/storehouses'
import { materialFacts } from './materialFacts'

const nameOf = (handlerId: number) => staff.find(handlerId)?.name

function linesOf(check: StockCheck) {
  return materialChecks.linesOf(check).map(({ skuId, number, beforeNumber }) => {
    const { price, materialId } = materialSkus.get(skuId)
    const profitNumber = accSub(number, beforeNumber)
    const profitAmount = accMul(profitNumber, price ?? materials.get(materialId).price, 2)
    return { skuId, number, beforeNumber, profitNumber, profitAmount }
  })
}

function sumsOf(lines: ReturnType<typeof linesOf>) {
  return {
    sumNumber: accSum(lines.map(({ number }) => number)),
    sumProfitNumber: accSum(lines.map(({ profitNumber }) => profitNumber)),
    sumProfitAmount: accSum(lines.map(({ profitAmount }) => profitAmount)),
  }
}

function isWanted({ state, remark = '', businessTimeBegin, businessTimeEnd, ...query }: StockCheckQuery) {
  const exact = ['ordersSn', 'storehouseId', 'handlerId'] as const
  return (check: StockCheck) =>
    exact.every(field => query[field] === undefined || query[field] === check[field]) &&
    (state === undefined || state === check.state) &&
    check.remark.includes(remark) &&
    between(check.createTime, businessTimeBegin, businessTimeEnd)
}

const materialNames = ({ lines }: StockCheck) => {
  const ids = new Set(lines.map(({ skuId }) => materialSkus.get(skuId).materialId))
  return [...ids].map(id => materials.get(id).name).join(' ')
}

serve(getStockChecks, ({ body, query }) => {
  const rows = materialChecks
    .saved()
    .filter(isWanted(body))
    .map(check => ({
      check,
      ordersSn: check.ordersSn,
      storehouseName: storehouses.get(check.storehouseId).name,
      materials: materialNames(check),
    }))
    .toSorted((a, b) => b.check.createTime - a.check.createTime)
  const found = search(rows, body.searchKey, 'ordersSn', 'storehouseName', 'materials')
  const { list, pager } = page(found, query)
  return {
    list: list.map(({ check, ordersSn, storehouseName }) => ({
      ordersSn,
      storehouseName,
      state: check.state,
      remark: check.remark,
      handler: nameOf(check.handlerId),
      businessTime: check.createTime,
      sumProfitNumber: sumsOf(linesOf(check)).sumProfitNumber,
    })),
    pager,
  }
})

serve(beginStockCheck, ({ body }) => {
  const { id, ordersSn } = materialChecks.begin(storehouses.get(body.order.storehouseId).id)
  return { affiliation: { id, ordersSn } }
})
serve(getStockCheck, ({ query }) => {
  const { lines: _, ...check } = materialChecks.bySn(query.ordersSn)
  const order = {
    ...check,
    storehouseName: storehouses.get(check.storehouseId).name,
    handler: nameOf(check.handlerId),
    lastHandler: nameOf(check.lastHandlerId),
  }
  return { order, affiliationList: [{ id: check.id }] }
})
serve(getStockCheckLines, ({ body, query, session }) => {
  const lines = linesOf(materialChecks.bySn(body.ordersSn))
  const { list, pager, extra } = page(lines, query, sumsOf(lines))
  const rows = list.map(({ skuId, ...line }) => {
    const { specs: skuPropertyList, ...facts } = materialFacts(skuId)
    return { ...facts, ...line, skuPropertyList }
  })
  return shownTo(session, { list: rows, pager, extra })
})

serve(saveCounts, ({ body: { order, orderMaterialList } }) => {
  const { id } = materialChecks.open(order.ordersSn, order.storehouseId)
  for (const { materialSkuId, number } of orderMaterialList) {
    materialCounts.keep(id, materialSkus.get(materialSkuId).id, number)
  }
})
serve(deleteCounts, ({ body }) => {
  for (const { ordersSn, materialSkuId } of body) {
    materialCounts.drop(materialChecks.open(ordersSn).id, materialSkuId)
  }
})
serve(discardCounts, ({ query }) => materialChecks.discard(query.ordersSn))

serve(getUncountedNumber, ({ body }) => materialChecks.uncounted(body.ordersSn).length)
serve(getUncountedSkus, ({ body: { ordersSn, storehouseId, ...wanted }, query, session }) => {
  const found = new Map(matching(wanted).map(material => [material.id, material]))
  const rows = materialChecks.uncounted(ordersSn, storehouseId).flatMap(({ skuId, storedNumber }) => {
    const { materialId, barcode } = materialSkus.get(skuId)
    const isScanned = barcode && barcode === wanted.searchKey
    const material = found.get(materialId) ?? (isScanned ? materials.get(materialId) : undefined)
    if (!material) return []
    const { name: materialName, sn: materialSn, updateTime } = material
    return { skuId, storedNumber, materialName, materialSn, updateTime }
  })
  const { list, pager } = page(rows, query)
  const skus = list.map(({ skuId }) => pickedSku(materialSkus.get(skuId), storehouseId))
  return shownTo(session, { list: skus, pager })
})
serve(
  countAllOthers,
  ({ body: { order, batchStoreNumber } }) => {
    const { id } = materialChecks.open(order.ordersSn, order.storehouseId)
    for (const { skuId } of materialChecks.uncounted(order.ordersSn)) {
      materialCounts.keep(id, skuId, batchStoreNumber)
    }
  },
  { right: 'materialStoreOrderSubmit', message: '批量盘点成功！' },
)

// Whoever counts what is left saves a draft with it, whether or not he may save drafts otherwise.
serve(saveStockCheckDraft, ({ body: { order } }) => void materialChecks.keepDraft(order.ordersSn, order))
serve(submitStockCheck, ({ body: { order } }) => materialChecks.submit(order.ordersSn, order), {
  right: 'materialStoreOrderSubmit',
})
serve(
  deleteStockCheckDraft,
  ({ query }) => materialChecks.delete(materialChecks.mustBe(query.ordersSn, 1).id),
  { right: 'materialStoreOrderDeleteDraft' },
)
serve(revokeStockCheck, ({ query }) => materialChecks.revoke(query.ordersSn), {
  right: 'materialStoreOrderDestroy',
})
serve(copyStockCheck, ({ query }) => materialChecks.copy(query.ordersSn))
