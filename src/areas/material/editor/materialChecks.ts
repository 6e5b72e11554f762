/*
 * Lists the conditions for saving as pairs of a value, which must be truthy, and the message for
 * when it is not. Common conditions come first, then those of the kind of fabric, then numbers and
 * barcodes. The values are read when the list is built, so it has to be built again after an edit.
 */
import { FABRIC_TYPE } from '@/common/fabric'
import type { Check } from '@/kit/document/useDocumentEditor'
import type { MaterialDraft } from './materialDraft'
import { fabricTypeOf, netRollWeight } from './prices/priceCalculator'
import type { SkuRow } from './skus/skuRows'

export const TOO_LIGHT = '卷重-空差-纸筒不能小于零'

/** What a material must have before it can be saved, in the order in which it is told. */
export function materialChecks(
  material: MaterialDraft,
  skus: readonly SkuRow[],
  messages: Record<'sn' | 'barcode', string>,
): Check[] {
  const { paperBucket, emptyGap, fabricWidth, gramWeight, meterOutput, emptyGapRate, barcode } = material
  const units: Check[] = [
    [material.unit, '请选择基础单位！'],
    [material.purchaseUnit, '请选择采购单位！'],
  ]
  // Compared with the empty string because 0 is a valid entry. An unknown net weight counts as 0
  // and passes, so the roll weight may stay empty.
  const ofKind: Record<number, Check[]> = {
    [FABRIC_TYPE.KNIT]: [
      [paperBucket !== '', '请输入纸筒！'],
      [emptyGap !== '', '请输入空差！'],
      [fabricWidth !== '', '请输入幅宽！'],
      [gramWeight !== '', '请输入克重！'],
      ...units,
      [meterOutput !== '', '请填写出米数！'],
      [(netRollWeight(material) ?? 0) >= 0, TOO_LIGHT],
    ],
    [FABRIC_TYPE.WOVEN]: [
      [fabricWidth !== '', '请输入幅宽！'],
      [emptyGapRate !== '', '请输入空差比！'],
      ...units,
    ],
  }
  // A kind without an entry in `ofKind` adds nothing. Entries from `messages` are condition and
  // text at once: an empty message passes. Blank barcodes are not compared, or a material and its
  // SKUs without any would clash.
  return [
    [material.name, '请输入物料名称！'],
    [material.type, '请选择物料类型！'],
    [material.sn, '请输入物料货号！'],
    [material.colors.length, '请选择颜色！'],
    ...(ofKind[fabricTypeOf(material)] ?? []),
    [material.conversionRate, '转换系数不允许为空或者0！'],
    [!messages.sn, messages.sn],
    [!messages.barcode, messages.barcode],
    [skus.every(({ isTaken }) => !isTaken), '单品条码重复，请更换！'],
    [!barcode || skus.every(sku => sku.barcode !== barcode), '商品条码与单品条码重复，请更换！'],
    [!material.enableFabricType || fabricTypeOf(material), '请选择面料属性！'],
  ]
}
