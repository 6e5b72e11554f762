import type { ChosenGoods, GoodsRecord } from '@/areas/goods'
import { toNumberOrZero } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import type { Check } from '@/kit/document/useDocumentEditor'
import type { Quantities, QuantitySku } from '@/kit/table/skuQuantities'

export interface EntrySku extends QuantitySku {
  goodsId: number
  goodsName?: string
  isDisable?: number
}

/** The lines of an order, with the first picture of each colour. */
export function entrySkus<Line extends EntrySku & { number?: number }>(
  lines: readonly Line[],
  pictures: readonly { colorId: number; url: string }[] = [],
): { skus: EntrySku[]; quantities: Quantities } {
  const byColor = new Map(pictures.toReversed().map(({ colorId, url }) => [colorId, url]))
  return {
    skus: lines.map(line => ({ ...line, goodsImgUrl: byColor.get(Number(line.colorId)) })),
    quantities: new Map(lines.map(({ skuId, number }) => [skuId, toNumberOrZero(number)])),
  }
}

/** The lines of one style as it is now. What was entered stays, also for what has been disabled since. */
export function styleSkus(
  { id: goodsId, name: goodsName }: ChosenGoods,
  { goodsSkuDTOList = [], goodsColorImgList }: GoodsRecord,
  entered: Quantities = new Map(),
) {
  const lines = goodsSkuDTOList
    .map(sku => ({ ...sku, skuId: sku.id, goodsId, goodsName, number: entered.get(sku.id) }))
    .filter(({ isDisable, number }) => !isDisable || number)
  return entrySkus(lines, goodsColorImgList)
}

/** Each style needs pieces; one of several that has none is named. */
export function piecesCheck(
  { skus, quantities }: { skus: readonly EntrySku[]; quantities: Quantities },
  message: string,
): Check {
  const styles = [...groupBy(skus, ({ goodsId }) => goodsId).values()]
  const [empty] = styles.find(own => own.every(({ skuId }) => !quantities.get(skuId))) ?? []
  const name = styles.length > 1 ? `「${empty?.goodsName ?? ''}」` : ''
  return [skus.length && !empty, `${name}${message}`]
}

/** What to ask before an order is saved for SKUs that their style no longer has; one line for each style. */
export function disabledSkuQuestion(skus: readonly EntrySku[]) {
  const disabled = skus.filter(({ isDisable }) => isDisable)
  const questions = Array.from(groupBy(disabled, ({ goodsId }) => goodsId).values(), own => {
    const names = own.map(({ colorName = '', sizeName = '' }) => `${colorName}、${sizeName}`)
    return `【${own[0]?.goodsName ?? ''}】${names.join('；')}已被停用，是否继续？`
  })
  return questions.join('\n')
}
