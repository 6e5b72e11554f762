import type { GoodsMaterialLink } from '@/areas/goods'
import { accDiv, accMul, toNumberOrZero } from '@/common/decimals'
import { rateOf } from '@/common/fabric'
import type { OrderMaterial } from '../../record/orderParts'

/** What an order may say otherwise than its style, and what is in stock today. */
export type MaterialValues = Pick<
  GoodsMaterialLink,
  | 'price'
  | 'purchasePrice'
  | 'convertRate'
  | 'remark'
  | 'materialTypeId'
  | 'materialTypeName'
  | 'materialAvailableNumber'
>

/** The bill of material of an order. */
export interface OrderBom {
  /** What each SKU of the style takes of each material SKU, in one piece. */
  links: readonly GoodsMaterialLink[]
  /** By material SKU. */
  values: ReadonlyMap<number, MaterialValues>
}

const PRICES = ['price', 'purchasePrice', 'convertRate'] as const

/** Without what is not there: a price that the user may not see stays as the server has it. */
const present = (values: MaterialValues): MaterialValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined))

/** What an order holds of its materials. */
export const savedValues = (lines: readonly OrderMaterial[]): OrderBom['values'] =>
  new Map(
    lines.map(({ materialSkuId, price, purchasePrice, convertRate, remark, materialAvailableNumber }) => [
      materialSkuId,
      present({ price, purchasePrice, convertRate, remark, materialAvailableNumber }),
    ]),
  )

/** The same for a copy, which goes by the style of today but keeps how the materials were classed. */
export function copiedValues(
  lines: readonly OrderMaterial[],
  links: readonly GoodsMaterialLink[],
): OrderBom['values'] {
  const values = new Map(savedValues(lines))
  for (const { materialSkuId, materialTypeId, materialTypeName } of links)
    if (materialTypeId)
      values.set(materialSkuId, { ...values.get(materialSkuId), materialTypeId, materialTypeName })
  return values
}

function changed(
  bom: OrderBom,
  isMeant: (link: GoodsMaterialLink) => boolean,
  change: (now: MaterialValues) => MaterialValues,
): OrderBom {
  const values = new Map(bom.values)
  const meant = new Map(bom.links.filter(isMeant).map(link => [link.materialSkuId, link]))
  for (const [id, link] of meant) {
    const own = bom.values.get(id)
    values.set(id, { ...own, ...present(change({ ...link, ...own })) })
  }
  return { ...bom, values }
}

type MaterialKey = Pick<GoodsMaterialLink, 'materialId' | 'materialSkuId'>

/** Prices follow each other; the rate holds for all SKUs of a material. */
export function withValue(
  bom: OrderBom,
  { materialId, materialSkuId }: MaterialKey,
  field: string,
  value: unknown,
): OrderBom {
  const ofSku = (change: (now: MaterialValues) => MaterialValues) =>
    changed(bom, link => link.materialSkuId === materialSkuId, change)
  const number = toNumberOrZero(value)
  if (field === 'price')
    return ofSku(now => ({ price: number, purchasePrice: accMul(number, rateOf(now.convertRate), 4) }))
  if (field === 'purchasePrice')
    return ofSku(now => ({ purchasePrice: number, price: accDiv(number, rateOf(now.convertRate), 4) }))
  if (field === 'remark') return ofSku(() => ({ remark: String(value) }))
  return changed(
    bom,
    link => link.materialId === materialId,
    now => ({ convertRate: number, price: accDiv(now.purchasePrice ?? 0, rateOf(number), 4) }),
  )
}

export const withType = (bom: OrderBom, materialId: number, { id, name }: { id: number; name: string }) =>
  changed(
    bom,
    link => link.materialId === materialId,
    () => ({ materialTypeId: id, materialTypeName: name }),
  )

/** After a look at the style: its new prices replace what was typed, and the rest stays. */
export function withLinks(bom: OrderBom, links: readonly GoodsMaterialLink[]): OrderBom {
  const before = new Map(bom.links.map(link => [link.materialSkuId, link]))
  const values = new Map(bom.values)
  for (const link of new Map(links.map(link => [link.materialSkuId, link])).values()) {
    const old = before.get(link.materialSkuId)
    const own = values.get(link.materialSkuId)
    if (!own || !old || PRICES.every(price => old[price] === link[price])) continue
    const { price: _, purchasePrice: __, convertRate: ___, ...rest } = own
    values.set(link.materialSkuId, rest)
  }
  return { links, values }
}
