import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import type { StoredLocations } from '../goodsLists.api'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { keyed, recognise, withNewKeys } from './styleValues'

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
  return {
    ...changed,
    bom: style.bom.flatMap(line => {
      const now = names.get(line[id])
      if (now !== undefined) return { ...line, [name]: now }
      return heirs.map(heir => ({ ...line, [id]: heir.id, [name]: heir.name }))
    }),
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
