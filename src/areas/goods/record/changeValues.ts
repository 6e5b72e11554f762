import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import { groupBy } from '@/common/lists'
import type { BomLine } from '../bom/bomLine'
import type { StoredLocations } from '../goodsLists.api'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { keyed, recognise, withNewKeys, type KeyedValue } from './styleValues'

const FIELDS = {
  color: { list: 'colors', id: 'goodsColorId', name: 'proColor', located: ['colorId', 'colorName'] },
  size: { list: 'sizes', id: 'goodsSizeId', name: 'proSize', located: ['sizeId', 'sizeName'] },
} as const

/**
 * The style with other colours or sizes. Materials go with a colour that leaves; its SKUs, barcodes, pictures and
 * locations come back with it. What was entered while there was only the default colour or size holds for each that
 * takes its place.
 */
export function withValues(style: StyleForm, type: ValueType, rows: readonly SelectedValueRow[]): StyleForm {
  const { list, id, name, located } = FIELDS[type]
  const valuesOf = type === 'color' ? colorsOf : sizesOf
  const values = withNewKeys(recognise(rows, style.known[type]))
  const changed = {
    ...style,
    [list]: values,
    known: { ...style.known, [type]: [...style.known[type], ...values.filter(row => row.originId)] },
  }
  const present = keyed(valuesOf(changed))
  const names = new Map(present.map(row => [row.id, row.name]))
  const hadDefaultOnly = style[list].every(row => row.id === style.defaults[type]?.id)
  const heirs = hadDefaultOnly ? keyed(values) : []
  const bom = style.bom.flatMap(line => {
    const now = names.get(line[id])
    if (now !== undefined) return { ...line, [name]: now }
    return heirs.map(heir => ({ ...line, [id]: heir.id, [name]: heir.name }))
  })
  const before = new Set(keyed(valuesOf(style)).map(row => row.id))
  return {
    ...changed,
    bom: type === 'size' && !style.bomState ? withLaterSizes(bom, present, before) : bom,
    skuLocations: renamed(style.skuLocations, located, names),
  }
}

/** A size that comes later takes as much as the others, where all of them take the same. */
function withLaterSizes(bom: BomLine[], sizes: readonly KeyedValue[], before: ReadonlySet<number>) {
  const later = sizes.filter(({ id }) => !before.has(id))
  const others = sizes.length - later.length
  if (later.length === 0 || others === 0) return bom
  const rows = groupBy(bom, ({ goodsColorId, materialSkuId, materialPart, materialPostProcess }) =>
    JSON.stringify([goodsColorId, materialSkuId, materialPart || '', materialPostProcess || '']),
  )
  return Array.from(rows.values(), own => {
    const [first] = own
    if (!first || own.length < others || own.some(({ number }) => number !== first.number)) return own
    return [...own, ...later.map(({ id, name }) => ({ ...first, goodsSizeId: id, proSize: name }))]
  }).flat()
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
