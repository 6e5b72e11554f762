import { ofEachCompany } from '../company'

/** What was counted of each SKU, by the record under which a stock check keeps its counts. */
const counts = ofEachCompany(() => new Map<number, Map<number, number>>())

export function keepCount(affiliationId: number, skuId: number, number: number) {
  const counted = counts().get(affiliationId) ?? new Map<number, number>()
  counts().set(affiliationId, counted.set(skuId, number))
}

/** Of these SKUs, those that the stock check has counted; 0 is a count too. */
export function countsOf(affiliationId: number, skus: readonly { id: number }[]) {
  const counted = counts().get(affiliationId)
  return skus.flatMap(({ id: skuId }) => {
    const number = counted?.get(skuId)
    return number === undefined ? [] : { skuId, number }
  })
}
