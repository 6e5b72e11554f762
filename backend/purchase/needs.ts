/*
 * Lists the materials that given production orders need, in the shape a purchase is started from.
 * Each line of an order is joined with the record of its material and then passed through shownTo
 * with the session of whoever asks.
 */
import { getMaterialNeeds, type MaterialNeed } from '@/areas/purchase/purchases.api'
import type { OrderMaterial } from '@/areas/production/record/orderParts'
import { materials } from '../material/materials'
import { shownTo } from '../material/rows'
import { orderMaterials } from '../production/record'
import { serve } from '../serve'

function needOf(produceOrdersSn: string, line: OrderMaterial): MaterialNeed {
  // The line knows the SKU, its price and its quantities, whereas the unit and the packing values
  // are read from the material itself.
  const { materialId, materialSkuId, materialName = '', materialSn = '' } = line
  const { unitId, emptyGapRate, paperBucket, emptyGap, netWeight } = materials.get(materialId)
  // The id is that of the material, so two SKUs of one material share it and have to be told apart
  // by materialSkuId. A line without a supplier gets 0 as supplierId.
  return {
    produceOrdersSn,
    id: materialId,
    materialId,
    materialSkuId,
    materialName,
    materialSn,
    supplierId: line.supplierId ?? 0,
    supplierName: line.supplierName,
    materialImgUrl: line.materialImgUrl,
    materialColor: line.materialColor,
    materialSkuPropertyList: line.materialSkuPropertyList,
    materialSkuSupplierColor: line.materialSkuSupplierColor,
    materialComposition: line.materialComposition,
    materialTypeId: line.materialTypeId,
    materialTypeName: line.materialTypeName,
    fabricType: line.fabricType,
    unitId,
    materialUnit: line.materialUnit,
    price: line.price,
    purchasePrice: line.purchasePrice,
    convertRate: line.convertRate,
    materialSkuUnitConvertList: line.materialSkuUnitConvertList,
    number: line.number,
    lackPickNumber: line.lackPickNumber,
    storedNumber: line.materialAvailableNumber,
    emptyGapRate,
    paperBucket,
    emptyGap,
    materialNetWeight: netWeight,
    fabricWidth: line.materialFabricWidth,
    gramWeight: line.materialGramWeight,
    qunce: line.materialQunce,
    materialMeterOutput: line.materialMeterOutput,
  }
}

// Needs are not added up: a material used in two of the orders gives two entries, each with its
// own produceOrdersSn, so a purchase can still be traced to the order behind it.
serve(getMaterialNeeds, ({ body, session }) =>
  shownTo(
    session,
    body.flatMap(sn => orderMaterials(sn).map(line => needOf(sn, line))),
  ),
)
