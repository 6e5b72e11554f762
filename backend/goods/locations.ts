import type { StoredLocations } from '@/areas/basedata'
import { LINK_TYPE } from '@/areas/basedata/warehouses/locations/locations.api'
import { locations } from '../warehouses/locations'
import { storehouses } from '../warehouses/storehouses'
import { styleBlocks } from './blocks'
import { skusOf } from './styles'

const isOf =
  (goodsId: number) =>
  ({ spuId, type }: { spuId: number; type: number }) =>
    spuId === goodsId && type === LINK_TYPE.GOODS

export function locationsOf(goodsId: number): StoredLocations[] {
  const skuIds = styleBlocks.find(goodsId)?.locationSkus ?? {}
  const own = locations.all().filter(({ relationList }) => relationList.some(isOf(goodsId)))
  return [...new Set(own.map(({ storehouseId }) => storehouseId))].map(storehouseId => ({
    storehouseId,
    storehouseName: storehouses.get(storehouseId).name,
    storeLocations: own
      .filter(location => location.storehouseId === storehouseId)
      .map(({ id, name }) => ({
        storageLocationId: id,
        storageLocationName: name,
        storeLocationSkus: skuIds[id]?.map(skuId => ({ skuId })) ?? [],
      })),
  }))
}

export function saveLocations(goodsId: number, stored: readonly StoredLocations[] = []) {
  const skus = skusOf(goodsId)
  const placed = stored.flatMap(({ storeLocations }) => storeLocations)
  const ids = placed.map(({ storageLocationId }) => storageLocationId)
  for (const { id, relationList } of locations.all()) {
    const isLinked = relationList.some(isOf(goodsId))
    if (isLinked === ids.includes(id)) continue
    const others = relationList.filter(link => !isOf(goodsId)(link))
    const own = isLinked ? [] : [{ spuId: goodsId, type: LINK_TYPE.GOODS }]
    locations.update(id, { relationList: [...others, ...own] })
  }
  const locationSkus = placed.map(({ storageLocationId, storeLocationSkus = [] }) => {
    const held = skus.filter(sku =>
      storeLocationSkus.some(({ colorId, sizeId }) => colorId === sku.colorId && sizeId === sku.sizeId),
    )
    return [storageLocationId, held.map(({ id }) => id)]
  })
  styleBlocks.update(goodsId, { locationSkus: Object.fromEntries(locationSkus) })
}
