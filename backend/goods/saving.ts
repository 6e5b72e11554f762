/*
 * Checks and stores what the style editor sends, and answers its questions about numbers already
 * in use. Inserting and updating take the same path: headerOf checks and completes the header, the
 * style is stored, and saveParts then stores the rest under its id. The order inside saveParts
 * matters, because material lines name a colour and size and are matched to SKUs that must already
 * be saved. Prices that the session may not change are taken from the old record.
 */
import {
  changeGoodsStatus,
  deleteGoods,
  editBomState,
  getGoodsIdByBarcode,
  insertGoods,
  isBarcodeTaken,
  isDesignSnTaken,
  isGoodsSnTaken,
  isSkuBarcodeTaken,
  updateGoods,
} from '@/areas/goods/goods.api'
import type { GoodsBody, GoodsHeader, GoodsPrices } from '@/areas/goods/record/goodsRecord'
import { now } from '../company'
import { areStyleNodesLocked, awaitsAudit } from '../nodes/editAudit'
import { fromBody, keepNodes } from '../nodes/lists'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { styleBlocks } from './blocks'
import { usages } from './bom'
import { saveLocations } from './locations'
import { styleNodes } from './nodes'
import { PRICE_RIGHTS } from './records'
import { isSkuUsed } from './stock'
import { skus, skusOf, styles, userName, type StoredStyle } from './styles'

/**
 * An empty value is never taken, so styles without a barcode don't clash. The style's own id is
 * left out, so it can be saved again unchanged; a new style has no id and every match counts.
 */
const taken = (field: 'goodsSn' | 'designSn' | 'barCode', value?: string, id?: number) =>
  Boolean(value) && styles.where({ [field]: value }).some(other => other.id !== id)

serve(isGoodsSnTaken, ({ body: { goodsSn, id } }) => taken('goodsSn', goodsSn, id))
serve(isDesignSnTaken, ({ body: { designSn, id } }) => taken('designSn', designSn, id))
serve(isBarcodeTaken, ({ body: { barCode, id } }) => taken('barCode', barCode, id))
serve(isSkuBarcodeTaken, ({ body: { skuBarCode, id } }) =>
  skus.where({ skuBarCode }).some(other => other.id !== id),
)
// A style's barcode is tried before a SKU's. Both lead to the id of the style, and an unknown code
// gives null.
serve(
  getGoodsIdByBarcode,
  ({ query: { barcode } }) =>
    styles.where({ barCode: barcode })[0]?.id ?? skus.where({ skuBarCode: barcode })[0]?.goodsId ?? null,
)

/** Saved by who may not see a price, or not all costs, it stays what it was. */
function pricesOf(sent: GoodsPrices, old: GoodsPrices, { permissions }: Session): GoodsPrices {
  // These three need the right to see material costs as well as the right of their own field.
  const asksForCosts: (keyof GoodsPrices)[] = ['costPrice', 'tradePrice', 'retailPriceArea']
  const fields = Object.keys(PRICE_RIGHTS) as (keyof GoodsPrices)[]
  return Object.fromEntries(
    fields.map(field => {
      // With only goodsTagPriceGet, a sent tagPrice is stored while costPrice is read from the old
      // record. For a new style the old record is empty, so such a price stays undefined.
      const mayChange =
        permissions.includes(PRICE_RIGHTS[field]) &&
        (!asksForCosts.includes(field) || permissions.includes('materialCostPriceGet'))
      return [field, (mayChange ? sent : old)[field]]
    }),
  )
}

/** What is absent is cleared, but for what no editor sends. */
function headerOf(sent: GoodsHeader, old: Partial<StoredStyle>, session: Session): Omit<StoredStyle, 'id'> {
  const { name, goodsSn, designSn, year } = sent
  if (!name || !goodsSn) refuse('商品名称和货号不能为空')
  if (taken('goodsSn', goodsSn, old.id)) refuse(`货号「${goodsSn}」已存在`)
  if (taken('designSn', designSn, old.id)) refuse(`设计款号「${designSn}」已存在`)
  // A new style passes an empty old record and gets the defaults: on sale, made by the current
  // user, now. An update keeps the values it had.
  const { bomState, isOnSale = 1, createBy = userName(), createTime = now() } = old
  // The order of the spreads decides who wins. The sent header may replace isOnSale, but pricesOf,
  // bomState and the creation fields come after it, so the body can't change those.
  return {
    isOnSale,
    ...sent,
    ...pricesOf(sent, old, session),
    year: year ? Number(year) : undefined,
    goodsImgUrl: sent.imgUrl,
    bomState,
    createBy,
    createTime,
    updateBy: userName(),
    updateTime: now(),
  }
}

/** A SKU keeps its id whatever colour and size it now has; what comes from another style gets a new one. */
function saveSkus(goodsId: number, { goodsVO, goodsSkuVOList, deleteGoodsSkuIds }: GoodsBody) {
  // Ids are looked up only among this style's SKUs. A foreign id is skipped when deleting and
  // leads to an insert when saving.
  const own = new Map(skusOf(goodsId).map(sku => [sku.id, sku]))
  for (const id of deleteGoodsSkuIds) {
    if (!own.has(id)) continue
    if (isSkuUsed(id)) refuse('单品已经被使用，无法删除')
    // The SKU's material usages go with it, so none is left pointing to a SKU that no longer
    // exists.
    for (const usage of usages.where({ goodsSkuId: id })) usages.delete(usage.id)
    skus.delete(id)
  }
  for (const { id = 0, colorId, sizeId, skuBarCode, isDisable } of goodsSkuVOList) {
    const old = own.get(id)
    // While SKU barcodes are switched off, the sent one is ignored and the stored one kept.
    const barcode = goodsVO.enableSkuBarCode ? skuBarCode : old?.skuBarCode
    const fields = {
      goodsId,
      colorId,
      sizeId,
      skuBarCode: barcode,
      isDisable: isDisable ?? old?.isDisable ?? 0,
    }
    if (old) skus.update(id, fields)
    else skus.insert(fields)
  }
  // Checked after writing, so SKUs that the body doesn't mention count too. Two SKUs of colour 3
  // and size 7 both give '3:7': one kind for two SKUs, and the save is refused.
  const kinds = new Set(skusOf(goodsId).map(({ colorId, sizeId }) => `${colorId}:${sizeId}`))
  if (kinds.size < skusOf(goodsId).length) refuse('同一颜色尺码不能有两个单品')
}

function saveMaterials(goodsId: number, { goodsMaterialList }: GoodsBody) {
  const own = skusOf(goodsId)
  const skuIds = new Map(own.map(({ id, colorId, sizeId }) => [`${colorId}:${sizeId}`, id]))
  const old = usages.where({ goodsId })
  // Gathered before the old usages are deleted, since their prices are needed below. Usages are
  // rewritten on each save, so their ids don't last. If a material SKU occurs in several usages,
  // the last one supplies the prices.
  const known = new Map(old.map(usage => [usage.materialSkuId, usage]))
  for (const { id } of old) usages.delete(id)
  for (const { goodsColorId, goodsSizeId, ...usage } of goodsMaterialList) {
    const goodsSkuId = skuIds.get(`${goodsColorId}:${goodsSizeId}`)
    // A line for a colour and size that the style has no SKU for is dropped without a message.
    if (!goodsSkuId) continue
    // Costs that were hidden from whoever saves stay what they were.
    const { price, purchasePrice } = known.get(usage.materialSkuId) ?? {}
    // The old prices come first, so a price present in the line replaces them and a missing one
    // leaves them.
    usages.insert({ price, purchasePrice, ...usage, goodsId, goodsSkuId })
  }
}

function saveNodes(goodsId: number, body: GoodsBody) {
  const { goodsWorkProcessVOList, deleteGoodsWorkProcessIds, goodsWorkProcessAttachmentList = [] } = body
  const nodes = fromBody(goodsWorkProcessVOList)
  // When the change has to wait for an audit, the stored nodes stay untouched, deletions included.
  if (awaitsAudit({ goodsId }, nodes, goodsWorkProcessAttachmentList)) return
  for (const id of deleteGoodsWorkProcessIds)
    if (styleNodes.get(id).goodsId === goodsId) styleNodes.delete(id)
  keepNodes(styleNodes, { goodsId }, nodes)
}

function saveParts(goodsId: number, body: GoodsBody) {
  const { goodsExtra, goodsImgVOList, goodsColorImgList, goodsAttachmentVOList, goodsPartList } = body
  const { goodsWorkProcessAttachmentList, businessAttributeValues, colorSortList, sizeSortList } = body
  // Must be read before the put below, after which the block would be found for a new style as
  // well.
  const isNew = !styleBlocks.find(goodsId)
  // Fields not named here survive from the old block; those named are replaced, even by undefined.
  // Measures arrive as text: '62.5' becomes 62.5, while '', '0' and 'abc' become undefined.
  styleBlocks.put({
    ...styleBlocks.find(goodsId),
    id: goodsId,
    goodsExtra,
    goodsImgVOList,
    goodsColorImgList,
    goodsAttachmentVOList,
    goodsPartList: goodsPartList?.map(part => ({
      ...part,
      errorRange: Number(part.errorRangeStr) || undefined,
      goodsPartSizeLengthList: part.goodsPartSizeLengthList?.map(cell => ({
        ...cell,
        length: Number(cell.lengthStr) || undefined,
      })),
    })),
    goodsWorkProcessAttachmentList,
    businessAttributeValues,
    colorSortList,
    sizeSortList,
  })
  saveSkus(goodsId, body)
  saveMaterials(goodsId, body)
  // A new style's nodes are saved whether or not they count as locked; later saves leave locked
  // nodes alone.
  if (isNew || !areStyleNodesLocked(goodsId)) saveNodes(goodsId, body)
  saveLocations(goodsId, body.storehouseStoreLocations)
  return goodsId
}

const right = 'goodsEdit'

serve(
  insertGoods,
  ({ body, session }) => saveParts(styles.insert(headerOf(body.goodsVO, {}, session)).id, body),
  { right },
)
serve(
  updateGoods,
  ({ body, session }) => {
    const old = styles.get(body.goodsVO.id)
    styles.put({ ...headerOf(body.goodsVO, old, session), id: old.id })
    return saveParts(old.id, body)
  },
  { right },
)
serve(changeGoodsStatus, ({ body: { id, isOnSale } }) => styles.update(id, { isOnSale }).id, { right })
serve(editBomState, ({ body: { id, bomState } }) => styles.update(id, { bomState }).id)
serve(
  deleteGoods,
  ({ body: { id } }) => {
    // All SKUs are checked before the first is deleted, so a refusal leaves the style whole.
    if (skusOf(id).some(sku => isSkuUsed(sku.id))) refuse('商品已存在关联的业务数据')
    for (const sku of skusOf(id)) skus.delete(sku.id)
    styles.delete(id)
    return null
  },
  { right },
)
