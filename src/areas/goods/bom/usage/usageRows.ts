import { accAdd, accDiv, accMul, toNumberOrZero } from '@/common/decimals'
import type { KeyedValue } from '../../record/styleValues'
import type { BomLine } from '../bomLine'

/** What one colour of the garment takes of a material, with the amount for each size under the size's key. */
export interface UsageRow {
  /** Of the garment; none until somebody has chosen it. */
  colorKey?: number
  proColor: string
  matColor: string
  matSpec: string
  noSpec: boolean
  /** One amount for all sizes. */
  avgNumber: number | ''
  supplierId?: number
  supplierName?: string
  materialTypeId?: number
  materialTypeName?: string
  /** Of a base unit and of a purchase unit; absent for who may not see them. */
  price?: number | ''
  purchasePrice?: number | ''
  conversionRate: number | ''
  materialPart: string
  materialPostProcess: string
  [sizeKey: `${number}`]: number | ''
}

/** The sizes for which a row has an amount, or a place for one. */
export const sizeKeysOf = (row: UsageRow) =>
  Object.keys(row).filter(
    (field): field is `${number}` => Number(field) !== 0 && !Number.isNaN(Number(field)),
  )

/** The lines of one row have it in common; they differ by size. */
export const usageKey = ({ goodsColorId, matColor, matSpec, materialPart, materialPostProcess }: BomLine) =>
  JSON.stringify([goodsColorId, matColor || '', matSpec, materialPart || '', materialPostProcess || ''])

export function usageRows(lines: readonly BomLine[]): UsageRow[] {
  const rows = new Map<string, UsageRow>()
  for (const line of lines) {
    const { goodsColorId, matColor = '', matSpec, materialPart, materialPostProcess, number = '' } = line
    const key = usageKey(line)
    const row: UsageRow = rows.get(key) ?? {
      colorKey: goodsColorId,
      proColor: line.proColor,
      matColor,
      matSpec,
      noSpec: line.noSpec,
      avgNumber: number,
      supplierId: line.supplierId,
      supplierName: line.supplierName,
      materialTypeId: line.materialTypeId,
      materialTypeName: line.materialTypeName,
      price: line.price,
      purchasePrice: line.purchasePrice,
      conversionRate: line.conversionRate ?? 1,
      materialPart: materialPart ?? '',
      materialPostProcess: materialPostProcess ?? '',
    }
    row[`${line.goodsSizeId}`] = number
    rows.set(key, row)
  }
  return [...rows.values()]
}

/** Whether some row takes more in one size than in another, or goes without one in use that another row is for. */
export function differsBySize(rows: readonly UsageRow[], sizesInUse: readonly KeyedValue[]) {
  const taken = sizesInUse.map(({ id }) => `${id}` as const).filter(size => rows.some(row => size in row))
  return rows.some(row => [...sizeKeysOf(row), ...taken].some(size => row[size] !== row.avgNumber))
}

/** All sizes take the same, also those that are out of use: they may come back. */
export function fillSizes(row: UsageRow, sizes: readonly KeyedValue[], number: number | '') {
  row.avgNumber = number
  for (const { id } of sizes) row[`${id}`] = number
  for (const size of sizeKeysOf(row)) row[size] = number
}

/** Usage and cost of an average piece, among the colours and sizes that take some. */
export function averageUsage(rows: readonly UsageRow[], places: number) {
  const pieces = new Set<string>()
  let [number, cost] = [0, 0]
  for (const row of rows) {
    for (const size of sizeKeysOf(row)) {
      const used = toNumberOrZero(row[size])
      if (!used) continue
      number = accAdd(number, used)
      cost = accAdd(cost, accMul(toNumberOrZero(row.price), used))
      if (row.colorKey) pieces.add(`${row.colorKey}:${size}`)
    }
  }
  const average = (sum: number, places: unknown) =>
    pieces.size ? (accDiv(sum, pieces.size, places) ?? 0) : 0
  return { number: average(number, 4), cost: average(cost, places) }
}

const isSameSku = (a: UsageRow, b: UsageRow) => a.matColor === b.matColor && a.matSpec === b.matSpec

/** The other rows of the same colour and spec, which have the same price and supplier. */
export const twinsOf = (rows: readonly UsageRow[], row: UsageRow) =>
  rows.filter(other => other !== row && isSameSku(other, row))

/** A rate of 0 is one that nobody has entered. */
const rateOf = ({ conversionRate }: UsageRow) => toNumberOrZero(conversionRate) || 1

/** Prices of base and purchase unit follow each other. */
export function priceFromPurchase(row: UsageRow) {
  if (row.purchasePrice !== undefined) row.price = accDiv(toNumberOrZero(row.purchasePrice), rateOf(row), 4)
}
export function purchaseFromPrice(row: UsageRow) {
  if (row.price !== undefined) row.purchasePrice = accMul(toNumberOrZero(row.price), rateOf(row), 4)
}
