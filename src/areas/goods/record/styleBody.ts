/*
 * Puts the whole body together from the form. The head, the extra data and the SKUs come from
 * their own functions; materials, measures and colour pictures are translated here from the keys
 * of the form to the ids in force. A missing id marks a new style or a copy, which sends no
 * goodsId and alone may ask for syncIs.
 */
import type { SelectedValueRow } from '@/areas/basedata'
import { nodesBody } from '@/areas/nodes'
import { toImageRecords } from '@/common/attachments'
import { savedAttributes } from '../attributes/attributes'
import { fromBomLine } from '../bom/bomLine'
import type { GoodsPart } from '../instructions/instructions'
import type { GoodsBody } from './goodsRecord'
import { extraBody, headerBody } from './headerBody'
import { skuLocationsBody, skusBody } from './skusBody'
import { colorsOf, sizesOf, type StyleForm } from './styleForm'
import { idsByKey, keyOf } from './styleValues'

/** Measures of a size that has left stay, unless another one now has its id. */
function partsBody(parts: readonly GoodsPart[], sizes: readonly SelectedValueRow[]): GoodsPart[] {
  const byKey = new Map(sizes.map(size => [keyOf(size), size]))
  // The ids now in use, which can differ from the keys: after 5 is replaced by 4, the key 5 stands
  // for the id 4.
  const ids = new Set(sizes.map(({ id }) => id))
  return parts.map(part => ({
    ...part,
    errorRangeStr: part.errorRangeStr ?? String(part.errorRange ?? ''),
    goodsPartSizeLengthList: part.goodsPartSizeLengthList?.flatMap(cell => {
      const size = byKey.get(cell.sizeId)
      // With size 4 removed and 5 replaced by 4, the old cell of 4 is dropped here; otherwise two
      // cells would claim size 4.
      if (!size && ids.has(cell.sizeId)) return []
      // A text already in the cell wins, an empty one too; a cell with just the number 55 gets
      // "55".
      const lengthStr = cell.lengthStr ?? String(cell.length ?? '')
      return { ...cell, lengthStr, ...(size && { sizeId: size.id, sizeName: size.name }) }
    }),
  }))
}

/** The whole style as it is sent. */
export function styleBody(style: StyleForm, seesCosts: boolean): GoodsBody {
  const { id: goodsId, header } = style
  // A colour or size that has left has no entry in these maps, which is how its lines are
  // recognised below.
  const [colorIds, sizeIds] = [idsByKey(colorsOf(style)), idsByKey(sizesOf(style))]
  const files = (items: StyleForm['attachments']) =>
    toImageRecords(items, 'images', goodsId ? { goodsId } : {})

  return {
    goodsVO: headerBody(style, seesCosts),
    syncIs: (!goodsId && header.syncIs) || undefined,
    ...skusBody(style),
    goodsExtra: extraBody(style),
    goodsMaterialList: style.bom.flatMap(line => {
      const goodsColorId = colorIds.get(line.goodsColorId)
      const goodsSizeId = sizeIds.get(line.goodsSizeId)
      // A line needs both its colour and its size, and goes out with their present ids; without
      // one of them it is left out.
      return goodsColorId && goodsSizeId ? fromBomLine({ ...line, goodsColorId, goodsSizeId }) : []
    }),
    deleteGoodsWorkProcessIds: style.nodeIds.filter(id => !style.nodes.some(node => node.id === id)),
    goodsWorkProcessVOList: nodesBody(style.nodes).map(node => ({
      ...node,
      notifier: node.notifier?.map(person => ({ ...person, workProcessId: goodsId && node.id })),
      // A copy finds the node that it measures by again by its name.
      ...(goodsId ? { goodsId } : { excessWorkProcessId: undefined }),
    })),
    goodsWorkProcessAttachmentList: toImageRecords(style.nodeAttachments),
    goodsImgVOList: files(style.pictures).map((file, index) => ({ ...file, isMain: index === 0 ? 1 : 0 })),
    goodsColorImgList: style.colorPictures.flatMap(({ colorId: key, name, url, showOrder = 0 }) => {
      const colorId = colorIds.get(key)
      // The picture of a colour that was taken out stays in the form and is just not sent, so it
      // is there again if the colour returns.
      return colorId ? { colorId, name, url, showOrder, goodsId } : []
    }),
    goodsAttachmentVOList: files(style.attachments),
    goodsPartList: partsBody(style.parts, sizesOf(style)),
    storehouseStoreLocations: header.enableSkuStorageLocation ? skuLocationsBody(style) : style.locations,
    businessAttributeValues: savedAttributes(style.attributes),
  }
}
