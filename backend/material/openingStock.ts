/*
 * Stocks the main warehouse before the story begins, by a stock check that is written and
 * submitted as one document. Each SKU gets 1,000 if its material is a fabric and 20,000 otherwise.
 */
import { scene } from '../story'
import { FABRIC } from './classes'
import { materials, materialSkus } from './materials'
import { materialChecks } from './stockChecks'

/** Bought for one order at a time. */
const NOT_KEPT = new Set([2, 5, 8, 13, 16])
const MAIN = { storehouseId: 1, remark: '期初库存' }

scene(
  -90,
  'storekeeper',
  () => {
    const kept = materialSkus.all().filter(({ materialId }) => !NOT_KEPT.has(materialId))
    const counts = kept.map(({ id: skuId, materialId }) => ({
      skuId,
      number: materials.get(materialId).materialTypeId === FABRIC ? 1_000 : 20_000,
    }))
    materialChecks.submit(materialChecks.write(MAIN, counts), MAIN)
  },
  'WLPD260301',
)
