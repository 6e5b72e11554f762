import type { SelectedValueRow } from '@/areas/basedata'
import type { LocatedSku, StoredLocations } from '../goodsLists.api'

/** One line of the table: a warehouse, at SKU level with one colour and size, and the locations there. */
export interface LocationRow extends LocatedSku {
  storehouseId: number
  storehouseName: string
  skuName?: string
  storeLocationsList: { id: number; name: string }[]
}

/** A colour or size of the style; `able` false takes it out of use. */
export type StyleValue = Pick<SelectedValueRow, 'id' | 'name' | 'able'>

const isSameSku = (a: LocatedSku, b: LocatedSku) => a.colorId === b.colorId && a.sizeId === b.sizeId

export const rowsOfStyle = (stored: readonly StoredLocations[]): LocationRow[] =>
  stored.map(({ storeLocations, ...storehouse }) => ({
    ...storehouse,
    storeLocationsList: storeLocations.map(({ storageLocationId: id, storageLocationName: name }) => {
      return { id, name }
    }),
  }))

/** Without what is stored of colours and sizes that are out of use. */
export function rowsOfSkus(
  stored: readonly StoredLocations[],
  colors: readonly StyleValue[],
  sizes: readonly StyleValue[],
): LocationRow[] {
  const inUse = (values: readonly StyleValue[], id?: number) =>
    values.some(value => value.able && value.id === id)

  return stored.flatMap(({ storeLocations, ...storehouse }) => {
    const rows: LocationRow[] = []
    for (const {
      storageLocationId: id,
      storageLocationName: name,
      storeLocationSkus = [],
    } of storeLocations) {
      for (const { colorId, colorName = '', sizeId, sizeName = '' } of storeLocationSkus) {
        if (!inUse(colors, colorId) || !inUse(sizes, sizeId)) continue
        const known = rows.find(row => isSameSku(row, { colorId, sizeId }))
        if (known) known.storeLocationsList.push({ id, name })
        else {
          const skuName = `${colorName}-${sizeName}`
          rows.push({ ...storehouse, colorId, sizeId, skuName, storeLocationsList: [{ id, name }] })
        }
      }
    }
    return rows
  })
}

/** A location leaves the style; a warehouse without any goes too. */
export const withoutLocation = (stored: readonly StoredLocations[], row: LocationRow, locationId: number) =>
  stored
    .map(entry => {
      if (entry.storehouseId !== row.storehouseId) return entry
      const left = entry.storeLocations.filter(({ storageLocationId }) => storageLocationId !== locationId)
      return { ...entry, storeLocations: left }
    })
    .filter(({ storeLocations }) => storeLocations.length > 0)

/** A colour and size leaves a location, which stays even when nothing else lies there. */
export const withoutSku = (stored: readonly StoredLocations[], row: LocationRow, locationId: number) =>
  stored.map(entry => {
    if (entry.storehouseId !== row.storehouseId) return entry
    const storeLocations = entry.storeLocations.map(location => {
      if (location.storageLocationId !== locationId) return location
      const left = location.storeLocationSkus?.filter(sku => !isSameSku(sku, row))
      return { ...location, storeLocationSkus: left }
    })
    return { ...entry, storeLocations }
  })
