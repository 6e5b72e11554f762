import { ofEachCompany, onRefusal } from '../company'

/** What stock checks have counted, by the record under which each keeps its counts. */
export class StockCounts {
  private readonly counts = ofEachCompany(() => new Map<number, ReadonlyMap<number, number>>())

  private set(affiliationId: number, counted: ReadonlyMap<number, number>) {
    const counts = this.counts()
    const old = this.all(affiliationId)
    onRefusal(() => counts.set(affiliationId, old))
    counts.set(affiliationId, counted)
  }

  keep(affiliationId: number, skuId: number, number: number) {
    this.set(affiliationId, new Map(this.all(affiliationId)).set(skuId, number))
  }

  drop(affiliationId: number, skuId: number) {
    this.set(affiliationId, new Map([...this.all(affiliationId)].filter(([id]) => id !== skuId)))
  }

  replace(affiliationId: number, lines: readonly { skuId: number; number: number }[]) {
    this.set(affiliationId, new Map(lines.map(({ skuId, number }) => [skuId, number])))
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
