import { withQuantities, type PickedGoods, type PickedSku } from '@/areas/goods'
import { accAdd, accSum } from '@/common/decimals'
import type { Sample } from '../samples/sampleKinds'
import type { SkuLine } from './lending.api'

/** A SKU in a document; `num` is what is being lent or returned. */
export interface LentSku extends PickedSku {
  /** Lent, still to come back, and returned, as the server has it. */
  borrowNumber?: number
  waitBackNumber?: number
  backNumber?: number
}

/** A sample with its SKUs, of which there may be none left. */
export interface LentSample extends Omit<PickedGoods, 'num' | 'skuList'> {
  skuList: LentSku[]
}

/** The lines of a document under their samples, whose lines need not stand together. */
export function bySample<Line extends SkuLine>(lines: readonly Line[], sampleOf: (line: Line) => Sample) {
  const samples = new Map<number, LentSample>()
  for (const line of lines) {
    const sample = sampleOf(line)
    const { skuId: id, colorId, colorName, sizeId, sizeName } = line
    const { borrowNumber = 0, waitBackNumber = 0, backNumber = 0 } = line
    const sku = { id, colorId, colorName, sizeId, sizeName, borrowNumber, waitBackNumber, backNumber, num: 0 }
    const { skuList } = samples.get(sample.id) ?? { skuList: [] }
    samples.set(sample.id, { ...sample, skuList: [...skuList, sku] })
  }
  return [...samples.values()]
}

/** With other quantities of each SKU. */
export const withNumbers = (
  samples: readonly LentSample[],
  numberOf: (sku: LentSku) => number,
): LentSample[] =>
  samples.map(sample => ({
    ...sample,
    skuList: sample.skuList.map(sku => ({ ...sku, num: numberOf(sku) })),
  }))

/** One more of a SKU whose code was scanned. */
export function withOneMore(
  samples: readonly LentSample[],
  sample: Sample,
  sku: Omit<PickedSku, 'num'>,
): LentSample[] {
  const held = samples.find(({ id }) => id === sample.id)
  if (!held) return [...samples, { ...sample, skuList: [{ ...sku, num: 1 }] }]
  const isThere = held.skuList.some(({ id }) => id === sku.id)
  const skuList = isThere
    ? held.skuList.map(other => (other.id === sku.id ? { ...other, num: accAdd(other.num, 1) } : other))
    : [...held.skuList, { ...sku, num: 1 }]
  return samples.map(other => (other === held ? { ...held, skuList } : other))
}

/** With these quantities of one sample. It stays when nothing is left of it. */
export function withSkus(
  samples: readonly LentSample[],
  sample: Sample,
  skus: readonly PickedSku[],
): LentSample[] {
  const entered = { ...sample, skuList: skus.filter(({ num }) => num > 0) }
  return samples.some(({ id }) => id === sample.id)
    ? samples.map(other => (other.id === sample.id ? { ...other, ...entered } : other))
    : [...samples, entered]
}

export const sumOf = (samples: readonly LentSample[], numberOf: (sku: LentSku) => number | undefined) =>
  accSum(samples.flatMap(({ skuList }) => skuList.map(sku => numberOf(sku) ?? 0)))

/** As pickers take them. */
export const picked = (samples: readonly LentSample[]): PickedGoods[] =>
  samples.map(sample => withQuantities(sample, sample.skuList))
