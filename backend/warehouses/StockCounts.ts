import { ofEachCompany } from '../company'

/** What stock checks have counted, by the record under which each keeps its counts. */
export class StockCounts {
  private readonly counts = ofEachCompany(() => new Map<number, Map<number, number>>())

  keep(affiliationId: number, skuId: number, number: number) {
    const counted = this.counts().get(affiliationId) ?? new Map<number, number>()
    this.counts().set(affiliationId, counted.set(skuId, number))
  }

  drop(affiliationId: number, skuId: number) {
    this.counts().get(affiliationId)?.delete(skuId)
  }

  replace(affiliationId: number, lines: readonly { skuId: number; number: number }[]) {
    this.counts().set(affiliationId, new Map(lines.map(({ skuId, number }) => [skuId, number])))
  }

  all(affiliationId: number): ReadonlyMap<number, number> {
    return this.counts().get(affiliationId) ?? new Map()
  }

  /** Of these SKUs, those that the stock check has counted; 0 is a count too. */
  of(affiliationId: number, skus: readonly { id: number }[]) {
    const counted = this.all(affiliationId)
    return skus.flatMap(({ id: skuId }) => {
      const number = counted.get(skuId)
      return number === undefined ? [] : { skuId, number }
    })
  }
}
