import { ofEachCompany } from '../company'
import { skusOf } from './styles'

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

/** A check that is under way: one style half counted, another found gone. */
const [half, gone] = [2, 6].map(skusOf)
half?.slice(0, 9).forEach(({ id }, index) => keepCount(1, id, 20 + index))
gone?.forEach(({ id }) => keepCount(1, id, 0))
