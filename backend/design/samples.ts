import { changeSampleStatus, getSample, listSampleStored } from '@/areas/design/samples.api'
import { sampleStock } from '../books/books'
import { skuLines, wholeStyle } from '../goods/records'
import { styles } from '../goods/styles'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'

serve(getSample, ({ query, session }) => wholeStyle(Number(query.goodsId), session))
serve(listSampleStored, ({ query }) => {
  const skus = skuLines(Number(query.id))
  const held = skus.flatMap(({ id: skuId }) => sampleStock.rows({ skuId }))
  return {
    storehouses: storehouses.all().filter(({ id }) => held.some(({ storehouseId }) => storehouseId === id)),
    skus,
    storeds: held.map(({ skuId, storehouseId, number }) => ({
      skuId,
      storehouseId,
      number,
      availableNumber: number,
    })),
  }
})
serve(changeSampleStatus, ({ body: { id, isOnSale } }) => styles.update(id, { isOnSale }).id)
