import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import { uniqueArray } from '@/common/lists'
import type { BomLine } from '../bom/bomLine'
import type { StoredLocations } from '../goodsLists.api'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { keyed, recognise, withNewKeys, type KeyedValue } from './styleValues'

const FIELDS = {
  color: { list: 'colors', id: 'goodsColorId', name: 'proColor', located: ['colorId', 'colorName'] },
  size: { list: 'sizes', id: 'goodsSizeId', name: 'proSize', located: ['sizeId', 'sizeName'] },
} as const

/**
 * What all others take alike of a material, such as thread and labels, a colour or size that comes in takes too. Of two
 * colours at least: a single one has a fabric in its own.
 */
function forNewValues(
  bom: readonly BomLine[],
  type: ValueType,
  before: readonly KeyedValue[],
  now: readonly KeyedValue[],
) {
  const { id, name } = FIELDS[type]
  const { id: other } = FIELDS[type === 'color' ? 'size' : 'color']
  const known = new Set([...before.map(value => value.id), ...bom.map(line => line[id])])
  const added = now.filter(value => !known.has(value.id))
  const [first, ...others] = now.filter(value => value.able && known.has(value.id))
  if (added.length === 0 || !first || (type === 'color' && others.length === 0)) return []

  return uniqueArray(bom.map(({ materialId }) => materialId)).flatMap(materialId => {
    const own = bom.filter(line => line.materialId === materialId)
    const linesOf = (value: KeyedValue) => own.filter(line => line[id] === value.id)
    const usageOf = (value: KeyedValue) =>
      linesOf(value)
        .map(line =>
          [line.materialSkuId, line[other], line.materialPart, line.materialPostProcess, line.number].join(),
        )
        .sort()
        .join(';')
    if (others.some(value => usageOf(value) !== usageOf(first))) return []
    return linesOf(first).flatMap(line =>
      added.map(value => ({ ...line, [id]: value.id, [name]: value.name })),
    )
  })
}

/**
 * The style with other colours or sizes. Materials go with a colour that leaves; its SKUs, barcodes, pictures and
 * locations come back with it. What was entered while there was only the default colour or size holds for each that
 * takes its place.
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
  const names = new Map(keyed(valuesOf(changed)).map(row => [row.id, row.name]))
  const hadDefaultOnly = style[list].every(row => row.id === style.defaults[type]?.id)
  const heirs = hadDefaultOnly ? keyed(values) : []
  const bom = style.bom.flatMap(line => {
    const now = names.get(line[id])
    if (now !== undefined) return { ...line, [name]: now }
    return heirs.map(heir => ({ ...line, [id]: heir.id, [name]: heir.name }))
  })
  // A locked bill stays as it was agreed.
  const added =
    style.bomState === 1 ? [] : forNewValues(bom, type, keyed(valuesOf(style)), keyed(valuesOf(changed)))
  return {
    ...changed,
    bom: [...bom, ...added],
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
