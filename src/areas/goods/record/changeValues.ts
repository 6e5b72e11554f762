import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import { groupBy, uniqueArray } from '@/common/lists'
import type { BomLine } from '../bom/bomLine'
import { differsBySize, usageKey, usageRows } from '../bom/usage/usageRows'
import type { StoredLocations } from '../goodsLists.api'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { keyed, keyOf, recognise, withNewKeys, type KeyedValue } from './styleValues'

const FIELDS = {
  color: { list: 'colors', id: 'goodsColorId', name: 'proColor', located: ['colorId', 'colorName'] },
  size: { list: 'sizes', id: 'goodsSizeId', name: 'proSize', located: ['sizeId', 'sizeName'] },
} as const

/**
 * Where the sizes take the same of a material, its editor shows one amount: it holds for a size that comes into use,
 * too. Where all sizes make way for others at once, what differed by size stays in the bill, to be entered anew.
 */
function forNewSizes(
  bom: readonly BomLine[],
  former: readonly BomLine[],
  /** Those in use. */
  before: readonly KeyedValue[],
  now: readonly KeyedValue[],
) {
  const lasting = now.filter(({ id }) => before.some(size => size.id === id))
  const added = now.filter(size => !lasting.includes(size))
  if (added.length === 0) return []
  const [source, others] = lasting.length > 0 ? [bom, lasting] : [former, before]
  return uniqueArray(source.map(({ materialId }) => materialId)).flatMap(materialId => {
    const own = source.filter(line => line.materialId === materialId)
    if (!others.some(({ id }) => own.some(line => line.goodsSizeId === id))) return []
    const differs = differsBySize(usageRows(own), others)
    if (differs && lasting.length > 0) return []
    return [...groupBy(own, usageKey).values()].flatMap(row => {
      const [line] = row
      // One that was in use before may have its own.
      const lacking = added.filter(({ id }) => row.every(({ goodsSizeId }) => goodsSizeId !== id))
      return lacking.flatMap(({ id, name }): BomLine[] =>
        line ? [{ ...line, number: differs ? '' : line.number, goodsSizeId: id, proSize: name }] : [],
      )
    })
  })
}

/**
 * The style with other colours or sizes. Materials go with a colour that leaves; its SKUs, barcodes, pictures and
 * locations come back with it. What was entered for the default colour or size alone holds for each that takes its
 * place: the default one leaves, or goes out of use where documents hold it.
 */
export function withValues(style: StyleForm, type: ValueType, rows: readonly SelectedValueRow[]): StyleForm {
  const { list, id, name, located } = FIELDS[type]
  const values = withNewKeys(recognise(rows, style.known[type]))
  const changed = {
    ...style,
    [list]: values,
    known: { ...style.known, [type]: [...style.known[type], ...values.filter(row => row.originId)] },
  }
  const valuesOf = type === 'color' ? colorsOf : sizesOf
  const now = keyed(valuesOf(changed))
  const names = new Map(now.map(row => [row.id, row.name]))
  const inUse = (rows: readonly KeyedValue[]) => rows.filter(({ able }) => able)
  // A locked bill stays as it was agreed.
  const isOpenToSizes = type === 'size' && style.bomState !== 1

  const usual = valuesOf(style).find(row => row.id === style.defaults[type]?.id)
  const usualKey = usual && keyOf(usual)
  const makesWay =
    inUse(now).every(row => row.id !== usualKey) && style.bom.every(line => line[id] === usualKey)
  const heirs = makesWay && !isOpenToSizes ? now.filter(row => row.id !== usualKey) : []
  const bom = style.bom.flatMap(line => {
    const present = names.get(line[id])
    const own = present === undefined ? [] : [{ ...line, [name]: present }]
    return [...own, ...heirs.map(heir => ({ ...line, [id]: heir.id, [name]: heir.name }))]
  })
  const forSizes = isOpenToSizes ? forNewSizes(bom, style.bom, inUse(keyed(valuesOf(style))), inUse(now)) : []
  return {
    ...changed,
    bom: [...bom, ...forSizes],
    skuLocations: renamed(style.skuLocations, located, names),
  }
}

/** Tables show the names that are kept beside the ids. */
function renamed(
  stored: readonly StoredLocations[],
  [id, name]: readonly ['colorId', 'colorName'] | readonly ['sizeId', 'sizeName'],
  names: ReadonlyMap<number, string>,
): StoredLocations[] {
  return stored.map(storehouse => ({
    ...storehouse,
    storeLocations: storehouse.storeLocations.map(location => ({
      ...location,
      storeLocationSkus: location.storeLocationSkus?.map(sku => ({
        ...sku,
        [name]: names.get(sku[id] ?? 0) ?? sku[name],
      })),
    })),
  }))
}
