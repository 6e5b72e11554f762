/*
 * Works out, for one order, how much of each material is needed, issued, picked and still lacking.
 * materialRows first goes through the links between goods SKUs and materials to tally ordered and
 * cut pieces per material SKU, then joins these tallies with booked sums, stock and catalogue data
 * into one row per line of the material list. preCut reads those finished rows, so it has to run
 * after materialRows, and gives back a function to be asked per SKU line. withoutCosts and usages
 * shape what is handed out: the one blanks prices, the other trims the links.
 */
import type { GoodsMaterialLink } from '@/areas/goods'
import { materialUses, preCutNumber } from '@/areas/material-docs/precut/preCut'
import type { OrderMaterial, OrderSku } from '@/areas/production/record/orderParts'
import { accAdd, accDiv, accMul, accSub } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { materialRecords } from '../books/books'
import { Tally } from '../books/lines'
import { colorAndSize } from '../goods/records'
import { skus } from '../goods/styles'
import { FABRIC } from '../material/classes'
import { materials, materialSkus } from '../material/materials'
import { pickedSku, unitConverts } from '../material/rows'
import { suppliers } from '../partner/suppliers'
import type { Session } from '../session'
import type { StoredOrder } from './orders'
import { materialPerPiece } from './perPiece'
import { sumsOf } from './sums'

/** What other documents add up. */
const BOOKED = [
  ...(['issueNumber', 'issueWinNumber', 'issueWoutNumber', 'issueInNumber'] as const),
  ...(['recoveryNumber', 'recoveryWinNumber', 'recoveryWoutNumber'] as const),
  ...(['pickNumber', 'pickOutNumber', 'pickWoutNumber'] as const),
  ...(['pickRefundNumber', 'pickRefundInNumber', 'pickRefundWinNumber'] as const),
  ...(['purchaseNumber', 'purchaseWinNumber'] as const),
]

/**
 * The SKU gives name, colour and measures, the material behind it units and rounding. The material
 * has to exist, as its fields are taken apart at once, while a supplier that is not found just
 * leaves supplierName undefined.
 */
function description({ materialId, materialSkuId, supplierId }: OrderMaterial) {
  const sku = pickedSku(materialSkus.get(materialSkuId))
  const material = materials.get(materialId)
  const { multiplyingPower, roundWay = 0 } = material
  return {
    supplierName: suppliers.find(supplierId)?.supplierName,
    materialName: sku.materialName,
    materialSn: sku.materialSn,
    materialImgUrl: sku.imgUrl,
    materialTypeId: sku.materialTypeId,
    materialTypeName: sku.materialTypeName,
    materialColor: sku.colorName,
    materialUnit: sku.unitName,
    materialSkuSupplierColor: sku.supplierColor,
    materialSkuPropertyList: sku.materialSkuRelationPropertyDTOList,
    materialSkuUnitConvertList: unitConverts(material),
    fabricType: sku.fabricType,
    materialFabricWidth: sku.fabricWidth,
    materialGramWeight: sku.gramWeight,
    materialQunce: sku.qunce,
    materialComposition: sku.composition,
    materialParts: sku.part,
    materialPostProcesses: sku.postProcess,
    materialMeterOutput: sku.meterOutput,
    multiplyingPower,
    roundWay,
  }
}

/**
 * With nothing ordered or needed the part is 0 instead of a division by zero. 100 of 400 gives
 * 0.25; 500 of 400 gives 1.25, as nothing caps it.
 */
const partOf = (part: number, whole: number) => (whole ? accDiv(part, whole) : 0)

/** What the order needs of each material, and how much of it is where. */
export function materialRows(
  { ordersSn, content }: StoredOrder,
  lines: readonly OrderSku[],
): OrderMaterial[] {
  const sums = sumsOf(ordersSn, 'materialSkuId')
  const uses = materialUses(materialPerPiece(ordersSn))
  const available = materialRecords.available()
  const ordered = new Tally<number>()
  const cut = new Tally<number>()
  const pieces = new Map(lines.map(line => [line.skuId, line]))
  const types = new Map<number, Pick<OrderMaterial, 'materialTypeId' | 'materialTypeName'>>()
  for (const link of content.produceOrderGoodsMaterialList) {
    const { goodsSkuId, materialSkuId, materialTypeId, materialTypeName } = link
    // A link to a SKU that has no line counts 0 pieces and so adds nothing to either tally.
    const { number = 0, cutBedNumber = 0 } = pieces.get(goodsSkuId) ?? {}
    // A type set on a link is kept per material SKU, the last one winning, and later replaces the
    // catalogue's type in the row.
    if (materialTypeId) types.set(materialSkuId, { materialTypeId, materialTypeName })
    ordered.add(materialSkuId, number)
    cut.add(materialSkuId, cutBedNumber)
  }

  // toSorted makes a new array, so the stored order keeps its own sequence of materials.
  const byMaterial = content.materialList.toSorted((a, b) => a.materialId - b.materialId)
  return byMaterial.map((line: OrderMaterial) => {
    const { materialSkuId: id, number } = line
    const booked = sums(id, BOOKED)
    const inStock = available(id)
    // The need is scaled to the pieces cut so far: 120 needed with 100 of 400 pieces cut gives 120
    // × 0.25 = 30. Before anything is cut it is 0.
    const predictNumber = accMul(number, partOf(cut.of(id), ordered.of(id)), 4)
    const practicalNumber = accSub(booked.pickNumber, booked.pickRefundNumber)
    // Negative once more was picked than the cut pieces call for; surplusPickNumber is the same
    // difference with its sign turned. With 30 predicted, pickNumber 50 and pickRefundNumber 5,
    // practicalNumber is 45, the lack -15 and the surplus 15.
    const lackPickNumber = accSub(predictNumber, practicalNumber)
    const waitIssueNumber = Math.max(0, accSub(number, booked.issueNumber))
    // Picks and issues count together here, whereas waitIssueNumber looks at issues alone: with
    // 120 needed, 45 picked and 80 issued the row is complete (125), though 40 still wait to be
    // issued.
    const isTaken = accAdd(practicalNumber, booked.issueNumber) >= number
    // The order of the spreads decides who wins. issueState and isComplete come before the line,
    // so values stored on the line replace them; what follows the line replaces its fields, and
    // the link's type comes after the description's.
    return {
      issueState: waitIssueNumber ? 1 : 3,
      ...(isTaken && { isComplete: 1 }),
      ...line,
      ...description(line),
      ...types.get(id),
      ...booked,
      predictNumber,
      materialAvailableNumber: inStock,
      practicalNumber,
      lackPickNumber,
      totalLackPickNumber: lackPickNumber,
      surplusPickNumber: accSub(practicalNumber, predictNumber),
      waitIssueNumber,
      ableIssueNumber: Math.max(0, Math.min(inStock, waitIssueNumber)),
      issuedPreCutNumber: preCutNumber(uses, id, booked.issueNumber),
      pickedPreCutNumber: preCutNumber(uses, id, booked.pickNumber),
    }
  })
}

/** How many pieces of each SKU the fabrics that were issued, or picked, are enough for. */
export function preCut({ content }: StoredOrder, rows: readonly OrderMaterial[]) {
  // The type tested is the row's final one, so a material that only the links of this order call a
  // fabric counts too.
  const fabrics = new Map(
    rows.filter(({ materialTypeId }) => materialTypeId === FABRIC).map(row => [row.materialSkuId, row]),
  )
  const used = new Map<number, OrderMaterial[]>()
  for (const { goodsSkuId, materialSkuId } of content.produceOrderGoodsMaterialList) {
    const fabric = fabrics.get(materialSkuId)
    if (fabric) used.set(goodsSkuId, [...(used.get(goodsSkuId) ?? []), fabric])
  }
  return ({ skuId, number }: OrderSku) => {
    const share = (field: 'issueNumber' | 'pickNumber') => {
      const shares = (used.get(skuId) ?? []).map(row => partOf(row[field] ?? 0, row.number))
      // The scarcest fabric sets the limit. For 100 pieces, with 60 of 80 issued of one fabric and
      // 45 of 90 of another, the shares are 0.75 and 0.5, which gives 50 pieces. Without fabrics
      // the answer is 0, since the minimum of an empty list would be Infinity.
      return shares.length ? Math.floor(accMul(number, Math.min(...shares))) : 0
    }
    return {
      issuedPreCutNumberForFabric: share('issueNumber'),
      pickedPreCutNumberForFabric: share('pickNumber'),
    }
  }
}

/** Costs are for those who may see them. */
export const withoutCosts = <Row extends { price?: number; purchasePrice?: number; amount?: number }>(
  rows: Row[],
  { permissions }: Session,
): Row[] =>
  permissions.includes('materialCostPriceGet')
    ? rows
    : rows.map(row => ({ ...row, price: undefined, purchasePrice: undefined, amount: undefined }))

/** What each SKU takes of each material. There are thousands: only an editor gets all that is known of them. */
export function usages({ state, content }: StoredOrder): GoodsMaterialLink[] {
  const links = content.produceOrderGoodsMaterialList.map(link => {
    const sku = skus.find(link.goodsSkuId)
    return sku ? { ...link, goodsSkuDTO: colorAndSize(sku) } : link
  })
  // Past this point a link keeps just the fields picked out below, so a draft has to leave here to
  // keep the rest.
  if (state === ORDER_STATUS.DRAFT) return links
  return links.map(({ goodsId, goodsSkuId, materialId, materialSkuId, number, goodsSkuDTO, ...link }) => {
    const { materialTypeId, materialTypeName } = link
    // A type equal to the material's own is left out, so a usage without a type is to be read as
    // having that of its material.
    const isOwnType = materialTypeId === materials.find(materialId)?.materialTypeId
    const usage = { goodsId, goodsSkuId, materialId, materialSkuId, number, goodsSkuDTO }
    return isOwnType ? usage : { ...usage, materialTypeId, materialTypeName }
  })
}
