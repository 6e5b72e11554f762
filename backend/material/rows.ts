/*
 * Builds what screens see of a material from what is stored: names in place of ids, SKUs with
 * their choices, stock, and what is on its way in or out. materialRecord is the base that both the
 * detail and the list rows extend, while pickedSku describes a single SKU for documents. Nothing
 * is written here; figures are worked out from the books at each call. shownTo comes last on the
 * way out and strips costs from a finished answer.
 */
import { fabricFigures } from '@/areas/material/records/fabricFigures'
import type { PickedMaterialSku } from '@/areas/material/records/lookUps.api'
import type {
  MaterialDetail,
  MaterialRecord,
  MaterialRow,
  MaterialSku,
  MaterialSpecChoice,
} from '@/areas/material/records/materials.api'
import { accMul, accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { materialRecords, materialStock } from '../books/books'
import { Tally } from '../books/lines'
import { PENDING, type Side } from '../books/StoreRecords'
import { colors } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { suppliers } from '../partner/suppliers'
import { ordersWaitingFor } from '../production/issuing'
import { underway } from '../purchase/underway'
import type { Session } from '../session'
import { materialCategories, materialTypes } from './classes'
import { materials, materialSkusOf, type StoredMaterial, type StoredMaterialSku } from './materials'
import { materialSpecs, specValues } from './specs'

/**
 * Matched by name alone, at any depth of an answer. A new field that holds a cost has to be added
 * here, or it is shown to everybody.
 */
const COSTS = [
  'price',
  'purchasePrice',
  'originalPrice',
  'purchaseUnitAmount',
  'cleanClothPrice',
  'minSkuPrice',
  'maxSkuPrice',
  'sumCost',
  'profitAmount',
  'sumProfitAmount',
  'avgPurchasePrice',
  'storeInPrice',
  'sumPurchasePrice',
  'sumStoreInPrice',
  'payment',
]

/** Costs are for those who may see them. */
export function shownTo<Answer>({ permissions }: Session, answer: Answer): Answer {
  if (permissions.includes('materialCostPriceGet')) return answer
  // A replacer that returns undefined drops the key, so the field is absent, not empty. The answer
  // is a copy, which leaves stored records as they are; like any trip through JSON it also loses
  // undefined fields and turns dates into text.
  return JSON.parse(JSON.stringify(answer, (key, value) => (COSTS.includes(key) ? undefined : value)))
}

/**
 * Adds the current name and state of the value to the stored pair of ids, so a renamed value shows
 * its new name everywhere at once.
 */
function specChoice(choice: MaterialSpecChoice): MaterialSpecChoice {
  const { value, propertyValueGroupId, isDefault, state } = specValues.get(choice.propertyValueId)
  const propertyName = materialSpecs.find(choice.propertyNameId)?.name
  return { ...choice, propertyName, propertyValue: value, propertyValueGroupId, isDefault, state }
}

/** How it is bought. */
export const unitConverts = ({ materialUnitConvertList }: Pick<StoredMaterial, 'materialUnitConvertList'>) =>
  materialUnitConvertList.map(convert => ({
    ...convert,
    purchaseUnitName: units.find(convert.purchaseUnitId)?.name,
  }))

export const materialSku = (sku: Readonly<StoredMaterialSku>): MaterialSku => ({
  ...sku,
  colorName: colors.find(sku.colorId)?.name,
  materialSkuRelationPropertyDTOList: sku.materialSkuRelationPropertyDTOList.map(specChoice),
})

/** What a material has chosen needs an id of its own. */
const choiceId = (materialId: number, chosen: number) => materialId * 100_000 + chosen

/**
 * Names are looked up at each call and not stored with the material. An optional reference that
 * finds nothing leaves its name undefined. The SKUs are the current ones, in the order of their
 * place.
 */
export function materialRecord(material: Readonly<StoredMaterial>): MaterialRecord {
  const type = materialTypes.find(material.materialTypeId)
  return {
    ...material,
    materialTypeName: type?.name,
    enableFabricType: type?.enableFabricType,
    categoryName: materialCategories.find(material.categoryId)?.name,
    unitName: units.find(material.unitId)?.name,
    defaultSupplierName: suppliers.find(material.defaultSupplierId)?.supplierName,
    materialUnitConvertList: unitConverts(material),
    materialRelationColorDTOList: material.materialRelationColorDTOList.map(({ colorId }) => {
      const { name: colorName, status: colorState, colorGroupId } = colors.get(colorId)
      // Colour 5 of material 12 gets 1,200,005. Ids stay distinct as long as those of colours and
      // values are below 100,000.
      return { id: choiceId(material.id, colorId), colorId, colorName, colorState, colorGroupId }
    }),
    materialRelationPropertyDTOList: material.materialRelationPropertyDTOList.map(choice => ({
      ...specChoice(choice),
      id: choiceId(material.id, choice.propertyValueId),
    })),
    materialSkuDTOList: materialSkusOf(material.id).map(materialSku),
  }
}

export function materialDetail(material: Readonly<StoredMaterial>): MaterialDetail {
  const record = materialRecord(material)
  const { waitSend, waitTake } = underway()
  // Gathers the choices by spec, so a length with 20cm and 60cm becomes one inner list of two,
  // beside one list for each other spec.
  const bySpec = groupBy(record.materialRelationPropertyDTOList, ({ propertyNameId }) => propertyNameId)
  return {
    ...record,
    materialRelationPropertySortDTOList: [...bySpec.values()],
    waitSendNumber: waitSend.of(material.id),
    waitTakeNumber: waitTake.of(material.id),
    issueUnderwayOrderCount: ordersWaitingFor(material.id).length,
  }
}

/** In one warehouse, or in all. */
const stored = (skuId: number, storehouseId?: number) =>
  materialStock.sum('number', storehouseId ? { skuId, storehouseId } : { skuId })

/** A SKU as documents pick it, with the stock of one warehouse or of all. */
export function pickedSku(sku: Readonly<StoredMaterialSku>, storehouseId?: number): PickedMaterialSku {
  const material = materials.get(sku.materialId)
  // The order of the spreads matters: fields of the SKU replace figures of the same name, and
  // those written out below replace both. Price and unit conversion come from the SKU where it has
  // its own and from the material otherwise.
  return {
    ...fabricFigures(material),
    ...materialSku(sku),
    materialName: material.name,
    materialSn: material.sn,
    imgUrl: material.imgUrl,
    skuBarCode: sku.barcode,
    materialTypeId: material.materialTypeId,
    materialTypeName: materialTypes.find(material.materialTypeId)?.name,
    unitId: material.unitId,
    unitName: units.find(material.unitId)?.name,
    price: sku.price ?? material.price,
    materialSkuUnitConvertList: unitConverts({
      materialUnitConvertList: sku.materialSkuUnitConvertList ?? material.materialUnitConvertList,
    }),
    storedNumber: stored(sku.id, storehouseId),
  }
}

/**
 * Climbs from parent to parent until pid is 0: category 102 leads to 100, whose name is the
 * answer. A category that is missing or unknown gives undefined.
 */
const rootOf = (categoryId = 0): string | undefined => {
  const category = materialCategories.find(categoryId)
  return category?.pid ? rootOf(category.pid) : category?.name
}

/** What is still to come in or to go out, by SKU. */
function waiting(side: Side, storehouseId?: number) {
  // Adds up by SKU the lines of pending records on one side of the books. Records whose state lies
  // beyond PART are passed over, and so are those of other warehouses if one is given.
  const numbers = new Tally<number>()
  for (const { state, lines, ...record } of materialRecords.list(side).pending) {
    if (state > PENDING.PART || (storehouseId && record.storehouseId !== storehouseId)) continue
    for (const { skuId, number } of lines) numbers.add(skuId, number)
  }
  return numbers
}

/** Rows of a list, with the stock of one warehouse or of all. */
export function materialRows(list: Readonly<StoredMaterial>[], storehouseId?: number): MaterialRow[] {
  // These figures are gathered once for the whole list and only looked up per row; moving them
  // into the loop would read the books again for each material.
  const available = materialRecords.available(storehouseId)
  // Purchases under way are counted by material and without regard to the warehouse, unlike the
  // stock and the waiting numbers of the same row.
  const { waitSend, waitTake } = underway()
  const [coming, leaving] = [waiting('in', storehouseId), waiting('out', storehouseId)]
  return list.map(material => {
    // The SKUs are taken out of the row: they serve the sums below, but a list does not send them.
    const { materialSkuDTOList: skus, ...record } = materialRecord(material)
    // Turns a figure per SKU into one for the material, over its current SKUs; dropped ones do not
    // count.
    const sum = (numberOf: (skuId: number) => number) => accSum(skus.map(({ id }) => numberOf(id)))
    const stockNumber = sum(id => stored(id, storehouseId))
    const prices = skus.map(({ price = 0 }) => price)
    // The cost depends on how the material is priced. With prices per SKU, 10 at 2.5 and 4 at 3
    // make 25 + 12 = 37; without them the whole stock of 14 is multiplied by the material's one
    // price.
    return {
      ...record,
      type: materialTypes.find(material.materialTypeId)?.type ?? 0,
      rootCategoryName: rootOf(material.categoryId),
      minSkuPrice: Math.min(...prices),
      maxSkuPrice: Math.max(...prices),
      stockNumber,
      sumAvailableNumber: sum(available),
      sumWinNumber: sum(id => coming.of(id)),
      sumWoutNumber: sum(id => leaving.of(id)),
      waitSendNumber: waitSend.of(material.id),
      waitTakeNumber: waitTake.of(material.id),
      sumCost: material.enableSkuPrice
        ? accSum(skus.map(({ id, price = 0 }) => accMul(stored(id, storehouseId), price, 2)))
        : accMul(stockNumber, material.price, 2),
    }
  })
}
