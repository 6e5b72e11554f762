/*
 * Builds the rows of a purchase's table from three sources, a production need, a picked SKU and a
 * saved line, and turns a row back into the body that is saved. Rows for new lines start with
 * nothing bought. Quantities change names on the way: the row's `purchaseNumber` is in purchase
 * units and its `waitIssueStoreIn` in base units, while the API calls them `purchaseUnitNumber`
 * and `purchaseNumber`. `savedRow` and `savedLine` must keep this swap in step, or a line that is
 * loaded and saved again changes its quantities.
 */
import type { NewMaterialLine } from '@/areas/material'
import { fabricOf, type SpecValue } from '@/areas/warehouse-docs'
import { FABRIC_TYPE, fabricTypeName } from '@/common/fabric'
import { specText } from '@/common/specText'
import type { MaterialNeed, PurchaseLine, PurchaseLineSave } from '../purchases.api'
import type { PurchaseFigures } from './purchaseFigures'

/** One SKU in the table of a purchase; field names are those of its columns. */
export interface PurchaseRow extends PurchaseFigures {
  materialId: number
  materialSkuId: number
  materialSn: string
  name: string
  imgUrl?: string
  colorName?: string
  /** The values of its specs. */
  skuPropertyName: string
  noSpec: boolean
  supplierColor?: string
  composition?: string
  materialTypeId?: number
  materialTypeName?: string
  /**
   * 0 when a new row's SKU has no unit conversion.
   */
  purchaseUnitId: number
  /** The base unit. */
  unitId: number
  /** Available in all warehouses, and in the one that gets it. */
  storedNumber?: number
  storehouseAvailableNumber?: number
  /** Of production orders: such a line follows the rule. */
  need?: {
    lackPickNumber: number
    storedNumber: number
    /** Of the stock, for other purchases of the group; nothing for the first that asks for it. */
    takenNumber?: number
  }
}

/**
 * A missing list counts as an empty one, so both give `noSpec: true`.
 */
const specs = (values: readonly SpecValue[] = []) => ({
  skuPropertyName: specText(values),
  noSpec: !values.length,
})

/**
 * Spread into new rows only; `number`, what is needed, stays apart from these.
 */
const NOTHING = { purchaseNumber: 0, waitIssueStoreIn: 0, purchaseUnitAmount: 0 } as const

/** What production orders need; nothing of it is bought yet. */
export function neededRow(need: MaterialNeed): PurchaseRow {
  // Only the first conversion counts. It gives the purchase unit alone; rate and prices come from
  // the need itself and stay '' where it has none.
  const [convert] = need.materialSkuUnitConvertList ?? []
  const { materialId, materialSkuId, materialSn, materialTypeId, materialTypeName, number } = need
  return {
    materialId,
    materialSkuId,
    materialSn,
    materialTypeId,
    materialTypeName,
    number,
    name: need.materialName,
    imgUrl: need.materialImgUrl,
    colorName: need.materialColor,
    ...specs(need.materialSkuPropertyList),
    supplierColor: need.materialSkuSupplierColor,
    composition: need.materialComposition,
    fabricTypeName: fabricTypeName(need.fabricType),
    purchaseUnitId: convert?.purchaseUnitId ?? 0,
    purchaseUnitName: convert?.purchaseUnitName,
    unitId: need.unitId ?? 0,
    materialUnit: need.materialUnit,
    conversionRate: need.convertRate ?? '',
    price: need.price ?? '',
    purchasePrice: need.purchasePrice ?? '',
    ...NOTHING,
    ...fabricOf({ ...need, weight: need.materialNetWeight, meterOutput: need.materialMeterOutput }),
    need: { lackPickNumber: need.lackPickNumber ?? 0, storedNumber: need.storedNumber ?? 0 },
  }
}

/** Picked or scanned; its quantities follow from `number`. */
export function addedRow({ sku, materialId, materialSkuId, price }: NewMaterialLine): PurchaseRow {
  // Here the rate and the purchase price come from the first conversion too, while `price` is the
  // caller's. Without a conversion the rate is 1, so one purchase unit equals one base unit.
  const [convert] = sku.materialSkuUnitConvertList ?? []
  return {
    materialId,
    materialSkuId,
    materialSn: sku.materialSn,
    materialTypeId: sku.materialTypeId,
    materialTypeName: sku.materialTypeName,
    name: sku.materialName,
    imgUrl: sku.imgUrl,
    colorName: sku.colorName,
    ...specs(sku.materialSkuRelationPropertyDTOList),
    supplierColor: sku.supplierColor,
    composition: sku.composition,
    fabricTypeName: fabricTypeName(sku.fabricType),
    purchaseUnitId: convert?.purchaseUnitId ?? 0,
    purchaseUnitName: convert?.purchaseUnitName,
    unitId: sku.unitId ?? 0,
    materialUnit: sku.unitName,
    conversionRate: convert?.convertRate ?? 1,
    price: price ?? '',
    purchasePrice: convert?.purchasePrice ?? '',
    ...NOTHING,
    ...fabricOf({ ...sku, weight: sku.netWeight }),
  }
}

/** A line of a purchase with what the server tells of its SKU. */
export function describedLine(saved: PurchaseLine) {
  // The SKU's fields are spread last and win over fields of the same name in the line. Whatever
  // must stay as it was saved has to be read from `saved`.
  const line = { ...saved, ...saved.materialSkuDTO }
  // The line's own unit name goes first; the SKU's first conversion only fills a gap.
  const purchaseUnitName = line.purchaseUnitName ?? line.materialSkuUnitConvertList?.[0]?.purchaseUnitName
  return { ...line, purchaseUnitName, fabricTypeName: fabricTypeName(line.fabricType) }
}

/** As it was saved, with what has become of it. */
export function savedRow(saved: PurchaseLine) {
  const line = describedLine(saved)
  // Read from `saved`, so that no field of the SKU can take their place.
  const { deliveryNumber, noDeliveryNumber, storeInNumber, storeWinNumber } = saved
  const { purchaseStoreInNumber, purchaseStoreWinNumber } = saved
  // A line saved with `purchaseUnitNumber` 2 and `purchaseNumber` 100 gets `purchaseNumber` 2 and
  // `waitIssueStoreIn` 100; nothing is recalculated. `satisfies` checks the columns but keeps the
  // delivery and storage numbers in the returned type.
  return {
    materialId: saved.materialId,
    materialSkuId: saved.materialSkuId,
    materialSn: line.materialSn,
    materialTypeId: line.materialTypeId,
    materialTypeName: line.materialTypeName,
    name: line.materialName,
    imgUrl: line.imgUrl,
    colorName: line.colorName,
    ...specs(line.materialSkuRelationPropertyDTOList),
    supplierColor: line.supplierColor,
    composition: line.materialComposition,
    fabricTypeName: line.fabricTypeName,
    purchaseUnitId: line.purchaseUnitId,
    purchaseUnitName: line.purchaseUnitName,
    unitId: line.baseUnitId,
    materialUnit: line.baseUnitName,
    conversionRate: line.convertRate,
    price: line.originalPrice ?? '',
    purchasePrice: line.purchasePrice ?? '',
    purchaseNumber: line.purchaseUnitNumber,
    waitIssueStoreIn: line.purchaseNumber,
    purchaseUnitAmount: line.purchaseUnitAmount,
    // Of the rolls that are bought, not as the SKU usually has them.
    ...fabricOf(saved),
    deliveryNumber,
    noDeliveryNumber,
    storeInNumber,
    storeWinNumber,
    purchaseStoreInNumber,
    purchaseStoreWinNumber,
  } satisfies PurchaseRow & Record<string, unknown>
}

/**
 * An empty field becomes undefined, but a typed 0 stays 0, which `|| undefined` would lose.
 */
const figure = (value: number | '') => (value === '' ? undefined : value)

/**
 * Reverses the renaming of `savedRow`. Required numbers get a fallback when empty: 1 for the rate,
 * also in place of 0, and 0 for quantities and the purchase price.
 */
export function savedLine(row: PurchaseRow): PurchaseLineSave {
  // The row keeps only the name of its fabric type, so the name is compared with the one given for
  // no type. Without a fabric, spreading `false` adds no keys; the width is sent for every row.
  const isFabric = row.fabricTypeName !== fabricTypeName(undefined)
  return {
    materialId: row.materialId,
    materialSkuId: row.materialSkuId,
    materialTypeId: row.materialTypeId,
    storedNumber: row.storedNumber,
    originalPrice: figure(row.price),
    convertRate: row.conversionRate || 1,
    baseUnitId: row.unitId,
    purchasePrice: row.purchasePrice || 0,
    purchaseUnitId: row.purchaseUnitId,
    purchaseUnitNumber: row.purchaseNumber || 0,
    purchaseNumber: row.waitIssueStoreIn || 0,
    purchaseUnitAmount: row.purchaseUnitAmount,
    fabricWidth: figure(row.fabricWidth),
    ...(isFabric && {
      cloth: figure(row.horsepowerNumber),
      paperBucket: figure(row.paperBucket),
      emptyGap: figure(row.emptyGap),
      weight: figure(row.weight),
      gramWeight: figure(row.gramWeight),
      meterOutput: figure(row.meterOutput),
    }),
    ...(row.fabricTypeName === fabricTypeName(FABRIC_TYPE.WOVEN) && { qunce: figure(row.qunce) }),
  }
}
