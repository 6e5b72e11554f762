/*
 * Turns the materials of a design into the lines and columns of a table. Lines and columns are
 * built apart from each other and meet only by field name, so a field renamed in `toBomLine` has
 * to be renamed in `designBomColumns` too. What the user may see is decided by the columns alone:
 * the lines carry prices and suppliers whatever his rights.
 */
import { dashed, optionalColumns, usageColumns, specOf, type BomLine, type BomRow } from '@/areas/goods'
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'
import { useUserStore } from '@/store/user'
import type { DesignMaterial } from '../designRecord'

/**
 * The two SKU objects are taken out of `line`, so only their flattened values reach the row. Order
 * matters in the result: a later key replaces an earlier one of the same name, so the fields named
 * here win over those in `line`.
 */
function toBomLine(material: DesignMaterial): BomLine {
  const { designSkuDTO, materialSkuDTO, materialName, materialUnitName, ...line } = material
  return {
    ...line,
    goodsColorId: designSkuDTO.colorId,
    goodsSizeId: designSkuDTO.sizeId,
    proColor: designSkuDTO.designSkuColorName,
    proSize: designSkuDTO.designSkuSizeName,
    name: materialName,
    materialSn: materialSkuDTO.materialSn,
    matColor: materialSkuDTO.colorName,
    ...specOf(materialSkuDTO.materialSkuRelationPropertyDTOList),
    unitName: materialUnitName,
  }
}

/** As the table of materials takes them: those of one material stand together. */
export const bomLines = (materials: readonly DesignMaterial[]) =>
  materials.map(toBomLine).toSorted((a, b) => a.materialId - b.materialId)

type Column = TableColumn<BomRow>

/** A design is not bought for yet: nothing is told of purchase units. */
export function designBomColumns(chosen: readonly string[]): Column[] {
  const { materialCostPriceAuth: seesCosts, supplierInfoDataPermission, goodsDataAuthrity } = useUserStore()
  // Gives an empty array when the right is missing, so spreading it adds no column and the others
  // keep their order.
  const when = (holds: boolean, ...columns: Column[]) => (holds ? columns : [])
  return [
    { field: 'name', title: '物料', width: 82, fixed: 'left' },
    { field: 'materialTypeName', title: '类型' },
    ...when(supplierInfoDataPermission, { field: 'supplierName', title: '供应商', width: 110, ...dashed }),
    ...usageColumns,
    ...optionalColumns(chosen),
    ...when(seesCosts, { field: 'price', title: '单价', number: true, renderBodyCell: preFixMonySymbol() }),
    { field: 'unitName', title: '单位', ...dashed },
    ...when(
      goodsDataAuthrity.goodsDataMaterialNumberGet,
      { field: 'avgGoodsNumber', title: '单件用量', number: true, width: 60 },
      { field: 'avgGoodsIncludingLossNumber', title: '含损耗单件用量', number: true },
    ),
    ...when(
      seesCosts,
      { field: 'avgGoodsPrice', title: '单件成本', number: true },
      { field: 'avgGoodsIncludingLossPrice', title: '含损耗单件成本', number: true },
    ),
  ]
}
