/*
 * Runs the stock counting of useStockCounts with the finished goods kind against the test backend,
 * to see that its sums follow a single count without a reload.
 */
import { goodsChecks } from '#backend/goods/stockChecks'
import { skus, styles } from '#backend/goods/styles'
import { skuRow } from '#backend/goods/rows'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { useStockCounts } from '@/areas/warehouse-docs/stockCheck/useStockCounts'
import { countedSku, GOODS_CHECKS } from './goodsChecks'

useBackend('goodsCostPriceGet')

it('tells by how much the warehouse differs, also after a count on a later page', async () => {
  const counted = skus.all().slice(0, 120)
  const sn = goodsChecks.write(
    { storehouseId: 2 },
    counted.map(({ id: skuId }) => ({ skuId, number: 5 })),
  )
  const { id: affiliationId, ordersSn } = goodsChecks.bySn(sn)
  const check = { ordersSn, affiliationId, storehouseId: 2, isOpen: true }
  const counts = useStockCounts(GOODS_CHECKS, () => check)
  await counts.reload()
  // Taken out as plain numbers before the count, since counts.sums is read again afterwards.
  const { sumNumber, sumProfitNumber } = counts.sums

  const last = skus.get(Number(counted.at(-1)?.id))
  // The SKU is the last of the 120 and already stands at 5, so one more must raise both sums by
  // exactly 1.
  await counts.countOne(countedSku(skuRow(last, styles.get(last.goodsId), 2)))
  expect(counts.sums).toMatchObject({ sumNumber: sumNumber + 1, sumProfitNumber: sumProfitNumber + 1 })
})
