import type { StorageLocation, StyleSku } from '@/areas/basedata'
import { uniqueIdNamePairs } from '@/common/lists'
import type { LocatedSku, StoredLocations, StoreLocation } from '../goodsLists.api'

const mapLocations = (
  stored: readonly StoredLocations[],
  change: (location: StoreLocation) => StoreLocation,
) => stored.map(entry => ({ ...entry, storeLocations: entry.storeLocations.map(change) }))

/** The list of a style or design as a whole, from what the server keeps of it. */
export const locationsOfStyle = (stored: readonly StoredLocations[]): StoredLocations[] =>
  mapLocations(stored, location => ({ ...location, storeLocationSkus: undefined }))

/** The list by colour and size, with their names, which the server leaves out. */
export function locationsOfSkus(
  stored: readonly StoredLocations[],
  skus: readonly StyleSku[],
): StoredLocations[] {
  const named = (located: LocatedSku) => {
    const sku = skus.find(({ id }) => id === located.skuId)
    if (!sku) return located
    const { colorId, colorName = sku.designSkuColorName, sizeId, sizeName = sku.designSkuSizeName } = sku
    return { ...located, colorId, colorName, sizeId, sizeName }
  }
  return mapLocations(stored, location => ({
    ...location,
    storeLocationSkus: location.storeLocationSkus?.map(named) ?? [],
  }))
}

/** A location beside its warehouse. */
export interface PlacedLocation extends StoreLocation {
  storehouseId: number
  storehouseName: string
}

export const placedLocations = (stored: readonly StoredLocations[]): PlacedLocation[] =>
  stored.flatMap(({ storeLocations, ...storehouse }) =>
    storeLocations.map(location => ({ ...storehouse, ...location })),
  )

export const groupByStorehouse = (placed: readonly PlacedLocation[]): StoredLocations[] =>
  uniqueIdNamePairs(placed, 'storehouseId', 'storehouseName').map(({ id, name }) => ({
    storehouseId: id,
    storehouseName: name,
    storeLocations: placed
      .filter(({ storehouseId }) => storehouseId === id)
      .map(({ storageLocationId, storageLocationName, storeLocationSkus }) => {
        return { storageLocationId, storageLocationName, storeLocationSkus }
      }),
  }))

/** As the list of locations takes them. */
export const toPick = (placed: readonly PlacedLocation[]): StorageLocation[] =>
  placed.map(({ storageLocationId: id, storageLocationName: name, storehouseId, storehouseName }) => ({
    id,
    name,
    storehouseId,
    storehouseName,
  }))

/** What was picked there; locations that were there before keep what lies in them. */
export const fromPicked = (
  picked: readonly StorageLocation[],
  before: readonly PlacedLocation[] = [],
): PlacedLocation[] =>
  picked.map(
    ({ id, name, storehouseId, storehouseName }) =>
      before.find(({ storageLocationId }) => storageLocationId === id) ?? {
        storehouseId,
        storehouseName,
        storageLocationId: id,
        storageLocationName: name,
      },
  )
