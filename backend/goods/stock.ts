import { ofEachCompany } from '../company'
import { storehouses } from '../warehouses/storehouses'
import { openOrders, skus, skusOf, styles } from './styles'

/** Pieces by warehouse, then by SKU. */
const stock = ofEachCompany(() => new Map<number, Map<number, number>>())

/** Changes what a warehouse holds of a SKU; documents do so as they are posted. */
export function moveStock(storehouseId: number, skuId: number, number: number) {
  const held = stock().get(storehouseId) ?? new Map<number, number>()
  held.set(skuId, (held.get(skuId) ?? 0) + number)
  stock().set(storehouseId, held)
}

/** Without a warehouse: in all of the company's own; -1 stands for the stalls. */
export function stockOf(skuId: number, storehouseId = 0) {
  const held = storehouses.all().filter(({ id, type }) => {
    if (storehouseId > 0) return id === storehouseId
    return storehouseId < 0 ? type === 2 : type === 1
  })
  return held.reduce((sum, { id }) => sum + (stock().get(id)?.get(skuId) ?? 0), 0)
}

export const isSkuUsed = (skuId: number) =>
  [...stock().values()].some(held => held.has(skuId)) ||
  openOrders.some(({ goodsId }) => goodsId === skus.find(skuId)?.goodsId)

storehouses.usedBy('商品库存', ({ id }) => [...(stock().get(id)?.values() ?? [])].some(Boolean))

/** Middle sizes sell best, so most was made of them. */
const SHARE = [0.3, 0.7, 1, 0.9, 0.5, 0.3]
const holding: [storehouse: string, pieces: number][] = [
  ['成品仓', 86],
  ['电商发货仓', 34],
  ['虎门富民档口', 18],
]

for (const { id } of styles.all()) {
  // New styles are still being made, and a few are sold out.
  if (id % 7 === 3) continue
  const own = skusOf(id)
  const sizeIds = [...new Set(own.map(({ sizeId }) => sizeId))]
  const depth = Math.min(1, 24 / own.length)
  for (const [name, pieces] of holding) {
    const storehouseId = storehouses.all().find(storehouse => storehouse.name === name)?.id ?? 0
    for (const sku of own) {
      const share = SHARE[sizeIds.indexOf(sku.sizeId) % SHARE.length] ?? 0
      moveStock(storehouseId, sku.id, Math.round(depth * (pieces * share + ((sku.id * 7) % 11))))
    }
  }
}
