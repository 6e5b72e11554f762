import type { OrderSku } from '../record/orderParts'

/** What to ask before an order is saved for SKUs that their style no longer has; one line for each style. */
export function disabledSkuQuestion(
  skus: readonly Pick<OrderSku, 'goodsId' | 'goodsName' | 'colorName' | 'sizeName' | 'isDisable'>[],
) {
  const byStyle = new Map<number, string[]>()
  for (const { goodsId, goodsName, colorName = '', sizeName = '', isDisable } of skus) {
    if (!isDisable) continue
    const texts = byStyle.get(goodsId) ?? [`【${goodsName ?? ''}】`]
    byStyle.set(goodsId, [...texts, `${colorName}、${sizeName}`])
  }
  return Array.from(
    byStyle.values(),
    ([name, ...disabled]) => `${name}${disabled.join('；')}已被停用，是否继续？`,
  ).join('\n')
}
