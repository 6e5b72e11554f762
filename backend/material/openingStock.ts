import { materialStock } from '../books/books'
import { nextSn } from '../books/Documents'
import { scene } from '../story'
import { postCounts } from '../warehouses/stockCheck'
import { FABRIC } from './classes'
import { materials, materialSkus } from './materials'

/** Bought for one order at a time. */
const NOT_KEPT = new Set([2, 5, 8, 13, 16])

scene(
  -90,
  'storekeeper',
  () => {
    const kept = materialSkus.all().filter(({ materialId }) => !NOT_KEPT.has(materialId))
    const counts = kept.map(({ id: skuId, materialId }) => ({
      skuId,
      number: materials.get(materialId).materialTypeId === FABRIC ? 1_000 : 20_000,
    }))
    postCounts(materialStock, nextSn('WLPD'), 1, counts)
  },
  'WLPD260301',
)
