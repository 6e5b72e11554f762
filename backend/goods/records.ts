/*
 * Builds the full record of one style from its stored parts and serves it, along with the material
 * list that orders take over. wholeStyle joins the header, the blocks kept under the style's id,
 * the SKU lines, the material rows, the process nodes and the locations. Names are looked up from
 * ids on reading, so the stored rows hold the ids. materialsOf and materialLinks return costs in
 * full; the callers here pass the result through shownTo with the session before it goes out.
 */
import { selectGoodsMaterial, type GoodsMaterial, type GoodsMaterialLink } from '@/areas/goods/bom/bom.api'
import { getGoods, getWholeGoods } from '@/areas/goods/goods.api'
import type { GoodsPrices, GoodsRecord } from '@/areas/goods/record/goodsRecord'
import type { PermissionKey } from '@/common/permissions'
import { accMul } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { colors, sizes } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { materialTypes } from '../material/classes'
import { materials, materialSkus } from '../material/materials'
import { materialSku, shownTo, unitConverts } from '../material/rows'
import { areStyleNodesLocked, auditInfo } from '../nodes/editAudit'
import { inOrder, shownNodes } from '../nodes/lists'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import type { Session } from '../session'
import { styleBlocks } from './blocks'
import { usages, type StoredUsage } from './bom'
import { executeStandards, securityTypes } from './categories'
import { locationsOf } from './locations'
import { styleNodes } from './nodes'
import { goodsRow } from './rows'
import { skus, skusOf, styles, type StoredSku, type StoredStyle } from './styles'

/** Who may see a price; without the right it is left out, and saving keeps it. */
export const PRICE_RIGHTS: Record<keyof GoodsPrices, PermissionKey> = {
  tagPrice: 'goodsTagPriceGet',
  retailPriceFactory: 'goodsRetailPriceGet',
  costPrice: 'goodsCostPriceGet',
  tradePrice: 'goodsTradePriceGet',
  retailPriceArea: 'goodsRetailPriceAreaGet',
}

/**
 * Works on a copy, so the record passed in keeps its prices. A hidden price stays as a key with
 * the value undefined, which JSON leaves out of the reply.
 */
export function withoutHiddenPrices<Record extends GoodsPrices>(
  record: Record,
  { permissions }: Session,
): Record {
  const hidden = Object.entries(PRICE_RIGHTS).filter(([, right]) => !permissions.includes(right))
  return { ...record, ...Object.fromEntries(hidden.map(([price]) => [price, undefined])) }
}

/**
 * goodsRow is called without a warehouse, so its stock figures cover the company's own warehouses.
 * The year goes out as text, 2024 as '2024', and headerOf turns it back into a number on saving;
 * an absent year stays absent.
 */
function header(style: Readonly<StoredStyle>, session: Session): GoodsRecord['goodsDTO'] {
  const { brandName: blandName, year, ...row } = goodsRow(style)
  return {
    ...withoutHiddenPrices(row, session),
    blandName,
    year: year && String(year),
    factoryName: suppliers.find(style.factoryId)?.supplierName,
    patternMakerName: staffName(style.patternMakerId),
    executeStandardName: executeStandards.find(style.executeStandardId)?.name,
    securityTypeName: securityTypes.find(style.securityTypeId)?.name,
  }
}

/** In the order of the editor, colour by colour. */
export function skuLines(goodsId: number) {
  // With no saved sort lists each SKU gets the same place, -1001, and the stable sort leaves them
  // in stored order.
  const { colorSortList = [], sizeSortList = [] } = styleBlocks.get(goodsId)
  // The colour weighs a thousand times the size: second colour and fourth size give 1 * 1000 + 3 =
  // 1003, after the first colour's 0 to 999. This holds for up to a thousand sizes. A colour
  // missing from the list counts as -1 and sorts to the front.
  const place = ({ colorId, sizeId }: StoredSku) =>
    colorSortList.indexOf(colorId) * 1000 + sizeSortList.indexOf(sizeId)
  return skusOf(goodsId)
    .toSorted((a, b) => place(a) - place(b))
    .map(sku => ({
      ...sku,
      colorName: colors.find(sku.colorId)?.name,
      sizeName: sizes.find(sku.sizeId)?.name,
    }))
}

/** What a style or design takes of a material, with all that is known of it. */
export function materialFacts(usage: Omit<StoredUsage, 'id' | 'goodsId' | 'goodsSkuId'>) {
  // The first entry of the unit conversion list supplies the purchase price and rate. The defaults
  // below step in only where the usage has undefined, so a stored price of 0 stands.
  const material = materials.get(usage.materialId)
  const [purchase] = material.materialUnitConvertList
  const {
    supplierId = material.defaultSupplierId,
    materialTypeId = material.materialTypeId,
    price = material.price,
    purchasePrice = Number(purchase?.purchasePrice),
    convertRate = purchase?.convertRate,
  } = usage
  // The usage is spread first so that the resolved values replace its undefined ones; the other
  // way round they would be wiped again.
  return {
    ...usage,
    supplierId,
    materialTypeId,
    price,
    purchasePrice,
    convertRate,
    supplierName: suppliers.find(supplierId)?.supplierName,
    materialTypeName: materialTypes.find(materialTypeId)?.name,
    materialFabricWidth: material.fabricWidth,
    materialGramWeight: material.gramWeight,
    materialQunce: material.qunce,
    materialComposition: material.composition,
    materialLossRate: material.fabricType ? 5 : 1,
    shrinkRate: material.fabricType ? 2 : 0,
    materialSkuDTO: {
      ...materialSku(materialSkus.get(usage.materialSkuId)),
      materialName: material.name,
      materialSn: material.sn,
      unitName: units.find(material.unitId)?.name,
      fabricType: material.fabricType,
      materialSkuUnitConvertList: unitConverts(material),
    },
  }
}

/** Usages go by SKU, so a colour that was replaced shows everywhere. */
export function colorAndSize({ colorId, sizeId }: Pick<StoredSku, 'colorId' | 'sizeId'>) {
  return { colorId, colorName: colors.get(colorId).name, sizeId, sizeName: sizes.get(sizeId).name }
}

/**
 * The SKU id is taken out of the row and replaced by colour and size. Whoever needs the id must
 * read it from the stored usage, as materialLinks does.
 */
const usageRow = ({ goodsSkuId, ...usage }: StoredUsage): GoodsMaterial => ({
  ...materialFacts(usage),
  goodsSkuDTO: colorAndSize(skus.get(goodsSkuId)),
})

/** What a style is made of, as who sees all costs gets to see it. */
export const materialsOf = (goodsId: number) => usages.where({ goodsId }).map(usageRow)

/** While a change waits to be submitted, whoever edits goes on from it. */
function nodesFor(goodsId: number, session: Session) {
  // Locked nodes skip the audit and show what is stored. Otherwise the processes in the audit's
  // content win, and the stored nodes serve when it has none.
  const audit = areStyleNodesLocked(goodsId) ? undefined : auditInfo({ goodsId }, session)
  return audit?.contentObj?.workProcesses ?? shownNodes(inOrder(styleNodes.where({ goodsId })), session)
}

/**
 * The blocks are spread first, so a computed part wins over a block field of the same name.
 */
export function wholeStyle(id: number, session: Session): GoodsRecord {
  const style = styles.get(id)
  return {
    ...styleBlocks.get(id),
    goodsDTO: header(style, session),
    goodsSkuDTOList: skuLines(id),
    goodsMaterialList: shownTo(session, materialsOf(id)),
    goodsWorkProcessVOList: nodesFor(id, session),
    workProcessAuditInfo: auditInfo({ goodsId: id }, session),
    storehouseStoreLocations: locationsOf(id),
  }
}

serve(getWholeGoods, ({ body, session }) => wholeStyle(Number(body.id), session))
// Disabled SKUs leave the SKU list only; the material list still has their rows.
serve(getGoods, ({ body, session }) => {
  const whole = wholeStyle(Number(body.id), session)
  return { ...whole, goodsSkuDTOList: whole.goodsSkuDTOList?.filter(({ isDisable }) => !isDisable) }
})

/** What each SKU of a style takes of each material, as orders take it over. */
export const materialLinks = (goodsId: number) =>
  usages.where({ goodsId }).map((usage): GoodsMaterialLink => {
    // The amount is worked out from the completed row, so it uses the material's own price where
    // the usage has none: 1.5 at a price of 12 gives 18.
    const { goodsSkuDTO, materialSkuDTO, ...row } = usageRow(usage)
    return {
      ...row,
      goodsId,
      goodsSkuId: usage.goodsSkuId,
      amount: accMul(Number(row.number), row.price),
      goodsSkuDTO,
      materialName: materialSkuDTO.materialName,
      materialSn: materialSkuDTO.materialSn,
      materialColor: materialSkuDTO.colorName,
      materialUnit: materialSkuDTO.unitName,
      fabricType: materialSkuDTO.fabricType,
      materialSkuPropertyList: materialSkuDTO.materialSkuRelationPropertyDTOList,
      materialSkuUnitConvertList: materialSkuDTO.materialSkuUnitConvertList,
    }
  })
serve(selectGoodsMaterial, ({ query, session }) => {
  // Availability is asked for once and the returned function used for each link, rather than
  // gathering it anew per line.
  const available = materialRecords.available()
  const links = materialLinks(Number(query.goodsId)).map(link => ({
    ...link,
    materialAvailableNumber: available(link.materialSkuId),
  }))
  return shownTo(session, links)
})
