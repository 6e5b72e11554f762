import type { GoodsMaterialLink } from '@/areas/goods'
import { accAdd, accDiv, accMul, toNumberOrZero } from '@/common/decimals'
import { fabricTypeName, isKnitByKilo, rateOf } from '@/common/fabric'
import type { MaterialFigures, OrderMaterial } from '../../record/orderParts'

type Link = Pick<GoodsMaterialLink, 'goodsSkuId' | 'materialSkuId' | 'number' | 'goodsSkuDTO'>

/** How much of a material SKU an average piece takes, and of which colours and sizes that is. */
interface Usage {
  avgGoodsNumber: number
  goodsColorNamesStr: string
  goodsSizeNamesStr: string
}

export interface BomRow extends OrderMaterial, Usage {
  name?: string
  matSpec: string
  fabricTypeName: string
  purchaseUnitName?: string
  /** In purchase units. */
  predictPurchaseNumber: number
  isComplete: number
  /** What it is expected to cost. */
  cost: number
}

const FABRIC = '面料'
export const isFabric = ({ materialTypeName }: OrderMaterial) => materialTypeName === FABRIC

/** By material SKU. Most sizes take the same, and decimals are slow: equal amounts are counted. */
export function usagesOf(links: readonly Link[]) {
  const found = new Map<
    number,
    { amounts: Map<number, number>; pieces: Set<number>; colors: Set<string>; sizes: Set<string> }
  >()
  for (const { materialSkuId, goodsSkuId, number, goodsSkuDTO } of links) {
    const amount = toNumberOrZero(number)
    if (!amount) continue
    let usage = found.get(materialSkuId)
    if (!usage) {
      usage = { amounts: new Map(), pieces: new Set(), colors: new Set(), sizes: new Set() }
      found.set(materialSkuId, usage)
    }
    usage.amounts.set(amount, (usage.amounts.get(amount) ?? 0) + 1)
    usage.pieces.add(goodsSkuId)
    if (goodsSkuDTO?.colorName) usage.colors.add(goodsSkuDTO.colorName)
    if (goodsSkuDTO?.sizeName) usage.sizes.add(goodsSkuDTO.sizeName)
  }
  return (materialSkuId: number): Usage => {
    const usage = found.get(materialSkuId)
    if (!usage) return { avgGoodsNumber: 0, goodsColorNamesStr: '', goodsSizeNamesStr: '' }
    const sum = [...usage.amounts].reduce((sum, [amount, times]) => accAdd(sum, accMul(amount, times)), 0)
    return {
      avgGoodsNumber: accDiv(sum, usage.pieces.size, 4),
      goodsColorNamesStr: [...usage.colors].join(','),
      goodsSizeNamesStr: [...usage.sizes].join(','),
    }
  }
}

/** Whether all of it is there, as long as nobody has said so. */
function isThere(line: OrderMaterial) {
  const { issueInNumber = 0, predictNumber = 0, purchaseNumber = 0, number = 0 } = line
  // Before anything is cut, the cut pieces need nothing.
  return Number(isFabric(line) ? purchaseNumber >= number : issueInNumber >= (predictNumber || number))
}

function toRow(line: OrderMaterial, usage: Usage): BomRow {
  const specs = line.materialSkuPropertyList ?? []
  const purchaseUnitName = line.materialSkuUnitConvertList?.[0]?.purchaseUnitName
  const type = fabricTypeName(line.fabricType)
  const isByKilo = isKnitByKilo({ ...line, fabricTypeName: type, purchaseUnitName })
  return {
    ...line,
    ...usage,
    name: line.materialName,
    matSpec: specs.map(({ propertyValue }) => propertyValue).join('/') || '默认',
    fabricTypeName: type,
    purchaseUnitName,
    predictPurchaseNumber: accDiv(line.number, rateOf(line.convertRate), 4),
    predictWeight: isByKilo ? line.predictWeight : undefined,
    predictPower: isByKilo ? line.predictPower : undefined,
    isComplete: line.isComplete ?? isThere(line),
    cost: line.amount ?? 0,
  }
}

type Figure = keyof MaterialFigures | 'number' | 'cost'

/** Lines of one material SKU become one row; what is issued and recovered stands on the first of them alone. */
const MERGED: Figure[] = [
  ...(['number', 'predictNumber', 'materialAvailableNumber', 'cost'] as const),
  ...(['pickNumber', 'pickOutNumber', 'pickWoutNumber', 'practicalNumber'] as const),
  ...(['pickRefundNumber', 'pickRefundInNumber', 'pickRefundWinNumber'] as const),
  ...(['lackPickNumber', 'surplusPickNumber'] as const),
  ...(['purchaseNumber', 'purchaseWinNumber'] as const),
]

function add(row: BomRow, line: BomRow): BomRow {
  return {
    ...row,
    ...Object.fromEntries(MERGED.map(field => [field, accAdd(row[field] ?? 0, line[field] ?? 0)])),
  }
}

/** What of a line counts in the sum of a column. */
const COUNTS: Partial<Record<Figure, (row: BomRow) => boolean>> = {
  predictNumber: row => !isFabric(row),
  lackPickNumber: row => !isFabric(row),
  surplusPickNumber: row => !isFabric(row),
  waitIssueNumber: ({ issueState }) => issueState === 1,
  ableIssueNumber: ({ issueState }) => issueState === 1,
}
const SUMMED: Figure[] = [
  ...MERGED,
  ...(['issueNumber', 'issueWinNumber', 'issueWoutNumber', 'waitIssueNumber', 'ableIssueNumber'] as const),
  ...(['recoveryNumber', 'recoveryWinNumber', 'recoveryWoutNumber'] as const),
]

/** The bill of material of an order, one row for each material SKU, with its sums. */
export function orderBom(lines: readonly OrderMaterial[], links: readonly Link[], withUnused: boolean) {
  const usageOf = usagesOf(links)
  const rows = new Map<string, BomRow>()
  const sums: Partial<Record<Figure, number>> = Object.fromEntries(SUMMED.map(field => [field, 0]))

  for (const line of lines) {
    if (!withUnused && !line.number) continue
    const row = toRow(line, usageOf(line.materialSkuId))
    const key = `${line.materialId}:${line.materialSkuId}`
    const same = rows.get(key)
    rows.set(key, same ? add(same, row) : row)
    for (const field of SUMMED)
      if (COUNTS[field]?.(row) ?? true) sums[field] = accAdd(sums[field] ?? 0, row[field] ?? 0)
  }
  return { rows: [...rows.values()], sums }
}
