/*
 * Reads and saves at which warehouse locations a style or design lies. The link itself is kept in
 * each location's `relationList`, while the SKUs at a location are kept with the style in
 * `styleBlocks`, so saving has to write both.
 */
import { LINK_TYPE } from '@/areas/basedata/warehouses/locations/locations.api'
import type { StoredLocations } from '@/areas/goods'
import { locations } from '../warehouses/locations'
import { storehouses } from '../warehouses/storehouses'
import { styleBlocks } from './blocks'
import { skusOf } from './styles'

/**
 * Id and type must both agree, so a design with the same id as a style is not taken for it.
 */
const isOf =
  (id: number, linkType: number = LINK_TYPE.GOODS) =>
  ({ spuId, type }: { spuId: number; type: number }) =>
    spuId === id && type === linkType

/** Where a style or design lies; `skuIds` by location, where locations are kept by SKU. */
export function storedLocations(
  id: number,
  linkType: number,
  skuIds: Record<number, number[]> = {},
): StoredLocations[] {
  const own = locations.all().filter(({ relationList }) => relationList.some(isOf(id, linkType)))
  // Gives one entry for each warehouse that has a linked location, in the order first met.
  return [...new Set(own.map(({ storehouseId }) => storehouseId))].map(storehouseId => ({
    storehouseId,
    storehouseName: storehouses.get(storehouseId).name,
    storeLocations: own
      .filter(location => location.storehouseId === storehouseId)
      .map(({ id: storageLocationId, name }) => ({
        storageLocationId,
        storageLocationName: name,
        storeLocationSkus: skuIds[storageLocationId]?.map(skuId => ({ skuId })) ?? [],
      })),
  }))
}

export const locationsOf = (goodsId: number) =>
  storedLocations(goodsId, LINK_TYPE.GOODS, styleBlocks.find(goodsId)?.locationSkus)

/**
 * What is given replaces all that was there; leaving it out unlinks the style everywhere.
 */
export function saveLocations(goodsId: number, stored: readonly StoredLocations[] = []) {
  const skus = skusOf(goodsId)
  const placed = stored.flatMap(({ storeLocations }) => storeLocations)
  const ids = placed.map(({ storageLocationId }) => storageLocationId)
  for (const { id, relationList } of locations.all()) {
    const isLinked = relationList.some(isOf(goodsId))
    // Only changed links are written. If a style lay at 1 and 2 and is saved with 2 and 3,
    // location 1 loses the link, 3 gains it and 2 is skipped.
    if (isLinked === ids.includes(id)) continue
    // Links of other styles and of designs stay as they are.
    const others = relationList.filter(link => !isOf(goodsId)(link))
    const own = isLinked ? [] : [{ spuId: goodsId, type: LINK_TYPE.GOODS }]
    locations.update(id, { relationList: [...others, ...own] })
  }
  const locationSkus = placed.map(({ storageLocationId, storeLocationSkus = [] }) => {
    // The SKUs arrive as pairs of colour and size and are stored by id; a pair the style does not
    // have is dropped.
    const held = skus.filter(sku =>
      storeLocationSkus.some(({ colorId, sizeId }) => colorId === sku.colorId && sizeId === sku.sizeId),
    )
    return [storageLocationId, held.map(({ id }) => id)]
  })
  styleBlocks.update(goodsId, { locationSkus: Object.fromEntries(locationSkus) })
}
