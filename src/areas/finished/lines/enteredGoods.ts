import type { ChosenGoods, GoodsSku, PickedGoods, PickedSku } from '@/areas/goods'
import { accAdd, accSum } from '@/common/decimals'
import type { GoodsLineFacts } from './goodsLine'

/** One colour and size in a document that is being written. */
export interface EnteredLine extends GoodsLineFacts {
  /** Now. */
  num: number
  costPrice?: number
}

export function enteredLine(sku: PickedSku, goods?: ChosenGoods): EnteredLine {
  return {
    goodsId: sku.goodsId ?? goods?.id ?? 0,
    goodsSn: sku.goodsSn ?? goods?.goodsSn,
    goodsName: sku.goodsName ?? goods?.name,
    goodsImgUrl: sku.goodsImgUrl ?? goods?.goodsImgUrl ?? goods?.imgUrl,
    skuId: sku.id,
    colorId: sku.colorId,
    colorName: sku.colorName,
    sizeId: sku.sizeId,
    sizeName: sku.sizeName,
    skuBarCode: sku.skuBarCode,
    num: sku.num,
    costPrice: sku.costPrice ?? goods?.costPrice,
  }
}

const pickedSku = ({ skuId: id, ...line }: EnteredLine): PickedSku => ({ ...line, id }) as PickedSku

/** For pickers: the styles with what the document has of them. */
export function pickedGoods(lines: readonly EnteredLine[]): PickedGoods[] {
  const ids = new Set(lines.map(({ goodsId }) => goodsId))
  return [...ids].map(id => {
    const own = lines.filter(({ goodsId }) => goodsId === id)
    const { goodsName: name = '', goodsSn, goodsImgUrl } = own[0] ?? {}
    const num = accSum(own.map(line => line.num))
    return { id, name, goodsSn, goodsImgUrl, num, skuList: own.map(pickedSku) }
  })
}

/** What was entered of one style, in the place of what there was; a SKU that was known keeps all else about it. */
export function withGoods<Line extends EnteredLine>(
  lines: readonly Line[],
  goods: PickedGoods,
  create: (line: EnteredLine) => Line,
): Line[] {
  const own = goods.skuList
    .filter(({ num }) => num > 0)
    .map(sku => {
      const known = lines.find(({ skuId }) => skuId === sku.id)
      return known ? { ...known, num: sku.num } : create(enteredLine(sku, goods))
    })
  const first = lines.find(({ goodsId }) => goodsId === goods.id)
  if (!first) return [...lines, ...own]
  return lines.flatMap(line => (line === first ? own : line.goodsId === goods.id ? [] : [line]))
}

/** All that was picked, and nothing else. */
export const pickedLines = <Line extends EnteredLine>(
  lines: readonly Line[],
  picked: readonly PickedGoods[],
  create: (line: EnteredLine) => Line,
) =>
  picked.flatMap(goods =>
    withGoods(
      lines.filter(({ goodsId }) => goodsId === goods.id),
      goods,
      create,
    ),
  )

/** One more, as a label is scanned. */
export function withOneMore<Line extends EnteredLine>(
  lines: readonly Line[],
  sku: GoodsSku,
  create: (line: EnteredLine) => Line,
): Line[] {
  if (lines.some(({ skuId }) => skuId === sku.id))
    return lines.map(line => (line.skuId === sku.id ? { ...line, num: accAdd(line.num, 1) } : line))
  const added = create(enteredLine({ ...sku, num: 1 }))
  const last = lines.findLastIndex(({ goodsId }) => goodsId === sku.goodsId)
  return last < 0 ? [...lines, added] : lines.toSpliced(last + 1, 0, added)
}
