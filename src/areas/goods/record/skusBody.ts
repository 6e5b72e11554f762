/*
 * Lays the colours and sizes in force out as a grid and sends one SKU for each cell, along with
 * the ids of those that fell out of it. What the form holds is looked up by key, while the body
 * carries the present ids, so a replaced colour keeps its SKUs. Locations by SKU are translated in
 * the same way.
 */
import type { SelectedValueRow } from '@/areas/basedata'
import type { StoredLocations } from '../goodsLists.api'
import type { GoodsBody } from './goodsRecord'
import { colorsOf, sizesOf, skuKey, type StyleForm } from './styleForm'
import { idsByKey, keyOf } from './styleValues'

/** In use or not, as it was when the style was loaded. */
const isAsLoaded = (value: SelectedValueRow, known: readonly SelectedValueRow[]) =>
  value.originId !== undefined &&
  known.find(({ originId }) => originId === value.originId)?.able === (value.able !== false)

/**
 * A value without an originId has come in anew and replaces nothing; one that is changed back to
 * its first id no longer counts either.
 */
const isReplaced = ({ id, originId }: SelectedValueRow) => originId !== undefined && originId !== id

/** Colours, sizes and what exists of each in each. */
export function skusBody(style: StyleForm) {
  const { id: goodsId, header, known, skus } = style
  const [colors, sizes] = [colorsOf(style), sizesOf(style)]
  // Holds the row objects themselves, so the cells below must be built from these same arrays for
  // the lookups to match.
  const stale = new Set([
    ...colors.filter(color => !isAsLoaded(color, known.color)),
    ...sizes.filter(size => !isAsLoaded(size, known.size)),
  ])
  const cells = colors.flatMap(color =>
    sizes.map(size => ({ color, size, sku: skus[skuKey(keyOf(color), keyOf(size))] })),
  )
  const kept = new Set(cells.map(({ sku }) => sku?.id))
  // The form also keeps SKUs whose colour or size was taken out, so those with an id but no cell
  // are the ones to delete.
  const gone = Object.values(skus).flatMap(({ id }) => (id === undefined || kept.has(id) ? [] : id))

  return {
    colorSortList: colors.map(({ id }) => id),
    sizeSortList: sizes.map(({ id }) => id),
    isEditSkuColorAndSize: [...colors, ...sizes].some(isReplaced) ? 1 : undefined,
    goodsSkuVOList: cells.map(({ color, size, sku }) => ({
      id: sku?.id,
      goodsId,
      colorId: color.id,
      sizeId: size.id,
      // The server keeps what is left out: elsewhere a single SKU can be disabled.
      isDisable:
        goodsId && sku?.id && !stale.has(color) && !stale.has(size)
          ? undefined
          : Number(color.able === false || size.able === false),
      skuBarCode: (header.enableSkuBarCode && sku?.skuBarCode.trim()) || undefined,
    })),
    deleteGoodsSkuIds: goodsId ? gone : [],
  } satisfies Partial<GoodsBody>
}

/** Locations by SKU, without what has left the style. */
export function skuLocationsBody(style: StyleForm): StoredLocations[] {
  const [colorIds, sizeIds] = [idsByKey(colorsOf(style)), idsByKey(sizesOf(style))]
  return style.skuLocations.map(storehouse => ({
    ...storehouse,
    storeLocations: storehouse.storeLocations.map(location => ({
      ...location,
      storeLocationSkus: location.storeLocationSkus?.flatMap(sku => {
        const colorId = colorIds.get(sku.colorId ?? 0)
        const sizeId = sizeIds.get(sku.sizeId ?? 0)
        // A SKU whose colour or size has left drops out. With size 4 removed and 5 replaced by 4,
        // SKU 15 goes out under size 4 and SKU 14 not at all.
        return colorId && sizeId ? { ...sku, colorId, sizeId } : []
      }),
    })),
  }))
}
