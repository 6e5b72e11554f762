import type {
  MaterialRecord,
  MaterialRow,
  MaterialSku,
  MaterialSpecChoice,
  PickedMaterialSku,
} from '@/areas/material/materials.api'
import { accMul, accSum } from '@/common/decimals'
import { materialRecords, materialStock } from '../books/books'
import { colors } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { suppliers } from '../partner/suppliers'
import { materialCategories, materialSpecs, materialTypes } from './classes'
import { materials, materialSkusOf, type StoredMaterial } from './materials'

const colored = <Row extends { colorId: number }>(row: Row) => ({
  ...row,
  colorName: colors.find(row.colorId)?.name,
})

function specChoice(choice: MaterialSpecChoice): MaterialSpecChoice {
  const spec = materialSpecs.find(choice.propertyNameId)
  const values = spec?.propertyValueGroupDTOList.flatMap(group => group.propertyValueDTOList)
  const propertyValue = values?.find(({ id }) => id === choice.propertyValueId)?.value
  return { ...choice, propertyName: spec?.name, propertyValue }
}

export const materialSku = (sku: Readonly<MaterialSku>): MaterialSku => ({
  ...colored(sku),
  materialSkuRelationPropertyDTOList: sku.materialSkuRelationPropertyDTOList.map(specChoice),
})

export function materialRecord(material: Readonly<StoredMaterial>): MaterialRecord {
  const type = materialTypes.find(material.materialTypeId)
  return {
    ...material,
    materialTypeName: type?.name,
    enableFabricType: type?.enableFabricType,
    categoryName: materialCategories.find(material.categoryId)?.name,
    unitName: units.find(material.unitId)?.name,
    defaultSupplierName: suppliers.find(material.defaultSupplierId)?.supplierName,
    materialUnitConvertList: material.materialUnitConvertList.map(convert => ({
      ...convert,
      purchaseUnitName: units.find(convert.purchaseUnitId)?.name,
    })),
    materialRelationColorDTOList: material.materialRelationColorDTOList.map(colored),
    materialRelationPropertyDTOList: material.materialRelationPropertyDTOList.map(specChoice),
    materialSkuDTOList: materialSkusOf(material.id).map(materialSku),
  }
}

/** In one warehouse, or in all. */
const stored = (skuId: number, storehouseId?: number) =>
  materialStock.sum('number', storehouseId ? { skuId, storehouseId } : { skuId })

/** A SKU as documents pick it, with the stock of one warehouse or of all. */
export function pickedSku(sku: Readonly<MaterialSku>, storehouseId?: number): PickedMaterialSku {
  const material = materials.get(sku.materialId)
  return {
    ...materialSku(sku),
    materialName: material.name,
    materialSn: material.sn,
    imgUrl: material.imgUrl,
    skuBarCode: sku.barcode,
    unitName: units.find(material.unitId)?.name,
    price: sku.price ?? material.price,
    storedNumber: stored(sku.id, storehouseId),
  }
}

const rootOf = (categoryId = 0): string | undefined => {
  const category = materialCategories.find(categoryId)
  return category?.pid ? rootOf(category.pid) : category?.name
}

/** Rows of a list, with the stock of one warehouse or of all. */
export function materialRows(list: Readonly<StoredMaterial>[], storehouseId?: number): MaterialRow[] {
  const available = materialRecords.available(storehouseId)
  return list.map(material => {
    const { materialSkuDTOList: skus, ...record } = materialRecord(material)
    const stockNumber = accSum(skus.map(({ id }) => stored(id, storehouseId)))
    return {
      ...record,
      type: materialTypes.find(material.materialTypeId)?.type ?? 0,
      rootCategoryName: rootOf(material.categoryId),
      stockNumber,
      sumAvailableNumber: accSum(skus.map(({ id }) => available(id))),
      sumCost: accMul(stockNumber, material.price, 2),
    }
  })
}
