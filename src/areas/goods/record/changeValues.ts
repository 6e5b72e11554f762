import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import { uniqueArray } from '@/common/lists'
import type { BomLine } from '../bom/bomLine'
import { differsBySize, usageKey, usageRows } from '../bom/usage/usageRows'
import type { StoredLocations } from '../goodsLists.api'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { keyed, recognise, withNewKeys, type KeyedValue } from './styleValues'

const FIELDS = {
  color: { list: 'colors', id: 'goodsColorId', name: 'proColor', located: ['colorId', 'colorName'] },
  size: { list: 'sizes', id: 'goodsSizeId', name: 'proSize', located: ['sizeId', 'sizeName'] },
} as const

/**
 * Where the sizes take the same of a material, its editor shows one amount: it holds for a size that comes in, too.
 * Where all sizes make way for others at once, what differed by size stays in the bill, to be entered anew.
 */
function forNewSizes(bom: readonly BomLine[], before: readonly KeyedValue[], now: readonly KeyedValue[]) {
  const known = new Set([...before.map(({ id }) => id), ...bom.map(({ goodsSizeId }) => goodsSizeId)])
  const added = now.filter(({ id }) => !known.has(id))
  if (added.length === 0) return []
  const lasting = now.filter(({ id }) => known.has(id))
  const inUse = (lasting.length > 0 ? lasting : before).filter(({ able }) => able)
  return uniqueArray(bom.map(({ materialId }) => materialId)).flatMap(materialId => {
    const own = bom.filter(line => line.materialId === materialId)
    if (!inUse.some(({ id }) => own.some(({ goodsSizeId }) => goodsSizeId === id))) return []
    const differs = differsBySize(usageRows(own), inUse)
    if (differs && lasting.length > 0) return []
    const rows = new Map(own.map(line => [usageKey(line), line]))
    return [...rows.values()].flatMap(line =>
      added.map(({ id, name }): BomLine => {
        return { ...line, number: differs ? '' : line.number, goodsSizeId: id, proSize: name }
      }),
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
  const names = new Map(
    keyed((type === 'color' ? colorsOf : sizesOf)(changed)).map(row => [row.id, row.name]),
  )
  const hadDefaultOnly = style[list].every(row => row.id === style.defaults[type]?.id)
  const heirs = hadDefaultOnly ? keyed(values) : []
  const bom = style.bom.flatMap(line => {
    const now = names.get(line[id])
    if (now !== undefined) return { ...line, [name]: now }
    return heirs.map(heir => ({ ...line, [id]: heir.id, [name]: heir.name }))
  })
  // A locked bill stays as it was agreed.
  const isOpen = type === 'size' && style.bomState !== 1
  // All sizes may have made way for others at once.
  const former = bom.length > 0 ? bom : style.bom
  return {
    ...changed,
    bom: isOpen ? [...bom, ...forNewSizes(former, keyed(sizesOf(style)), keyed(sizesOf(changed)))] : bom,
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
