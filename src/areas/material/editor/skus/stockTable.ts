/*
 * Turns stock records grouped by warehouse into table rows, column definitions and a line of
 * totals. Each record is added to the row of its colour and to the totals, under a key made from
 * its spec values. Rows and columns appear in the order in which they are first met.
 */
import { accAdd } from '@/common/decimals'
import type { MaterialStoreGroup } from '../../records/materialStock.api'
import { specText } from './skuRows'

export interface StockRow {
  storehouseName: string
  colorName: string
  colorTotal: number
  /** Quantities under the keys of the columns. */
  [spec: string]: number | string
}

/** Colours × specs with their sums, for each warehouse or for all together. */
export function stockTable(
  groups: readonly MaterialStoreGroup[],
  field: 'number' | 'availableNumber',
  isMerged: boolean,
) {
  const specs = new Map<string, string>()
  const rows = new Map<string, StockRow>()
  const sums: StockRow = { storehouseName: '合计', colorName: isMerged ? '合计' : '', colorTotal: 0 }

  for (const { storehouseName, materialStoredDTOList } of groups) {
    for (const { [field]: number = 0, materialSkuDTO: sku } of materialStoredDTOList) {
      const place = isMerged ? '' : storehouseName
      const { colorName = '', materialSkuRelationPropertyDTOList: choices } = sku
      // Sorted, so that the same values share a column even if their specs are listed in another
      // order.
      const valueIds = (choices ?? []).map(({ propertyValueId }) => propertyValueId).sort((a, b) => a - b)
      const spec = `spec-${valueIds.join('-')}`
      if (!specs.has(spec)) specs.set(spec, specText(sku))

      // As JSON, the two names cannot run into each other and make different pairs look alike.
      const key = JSON.stringify([place, colorName])
      const row = rows.get(key) ?? { storehouseName: place, colorName, colorTotal: 0 }
      rows.set(key, row)
      for (const sum of [row, sums]) {
        sum[spec] = accAdd(sum[spec] ?? 0, number)
        sum.colorTotal = accAdd(sum.colorTotal, number)
      }
    }
  }
  return { specs: Array.from(specs, ([field, title]) => ({ field, title })), rows: [...rows.values()], sums }
}
