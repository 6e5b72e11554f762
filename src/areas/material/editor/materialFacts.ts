/*
 * Collects what can be read about a material as pairs of label and value. Prices go through
 * `priceText`, which takes them from the material or from its SKUs, and show up only for users who
 * may see costs. Facts that do not apply are left out together with their labels, while empty ones
 * keep theirs.
 */
import { mayKnowSuppliers } from '@/areas/partner'
import { FABRIC_TYPE } from '@/common/fabric'
import { getListPriceRange } from '@/common/numberText'
import type { FactValue } from '@/kit/widgets/facts'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import { useUserStore } from '@/store/user'
import { specsText } from '../specs/chosenSpec'
import type { MaterialDraft, Prices } from './materialDraft'
import { CONVERSION_RATE, EMPTY_GAP_RATE, figuresOf, roundWayText } from './fields/materialFields'
import { fabricTypeOf } from './prices/priceCalculator'

/** A price, or the range of what the SKUs cost. */
export function priceText(material: MaterialDraft, skus: readonly Prices[], field: keyof Prices) {
  // With prices by SKU the material's own field is passed over: SKUs at 12 and 15 are shown by
  // their range, whatever the draft holds.
  if (!material.enableSkuPrice) return numberToCurrencyDecimal(material[field])
  return getListPriceRange(skus.map(sku => sku[field])).priceRange
}

/** What there is to read about a material, by its labels; only what the user may know. */
export function materialFacts(material: MaterialDraft, skus: readonly Prices[]): Record<string, FactValue> {
  const fabricType = fabricTypeOf(material)
  // Gives an object to spread, and an empty one without the permission, so not even the label
  // tells that there is a price.
  const price = (label: string, field: keyof Prices) =>
    useUserStore().materialCostPriceAuth ? { [label]: priceText(material, skus, field) } : {}
  // The order of the keys is the order of the facts. Spreading false adds nothing, which is how
  // the conditional entries drop out.
  return {
    物料条码: material.barcode,
    分类: material.category?.name,
    [CONVERSION_RATE.label]: material.conversionRate,
    ...price('基础单价', 'price'),
    基础单位: material.unit?.name,
    ...(fabricType === FABRIC_TYPE.WOVEN && {
      [EMPTY_GAP_RATE.label]: material.emptyGapRate,
      ...price('足米价', 'meterPrice'),
    }),
    ...(fabricType === FABRIC_TYPE.KNIT && price('净布价', 'fabricPrice')),
    ...(mayKnowSuppliers() && { 默认供应商: material.defaultSupplier?.name }),
    供应商货号: material.supplierSn,
    颜色: material.colors.map(({ name }) => name).join('、'),
    ...(material.specs.length && { 规格: specsText(material.specs) }),
    ...Object.fromEntries(figuresOf(material).map(({ label, key }) => [label, material[key]])),
    领料取整方式: roundWayText(material.roundWay),
    启用状态: material.state === 1 ? '启用' : '未启用',
    备注: material.remark || '无',
  }
}
