/*
 * Checks the functions that keep SKUs grouped by sample, both while a loan is filled in and when a
 * document is read. The first test carries one list through scanning and entering; the second
 * starts from loose lines.
 */
import { expect, it } from 'vitest'
import { bySample, withOneMore, withSkus, type LentSample } from './lentSamples'

const dress = { id: 1, name: '连衣裙' }
const coat = { id: 2, name: '风衣' }
const sku = (id: number) => ({ id, colorName: '大红', sizeName: 'S' })
/**
 * Shortens each sample to its name followed by pairs of SKU id and quantity.
 */
const numbers = (samples: readonly LentSample[]) =>
  samples.map(({ name, skuList }) => [name, ...skuList.map(({ id, num }) => [id, num])])

it('counts what is scanned and entered, sample by sample', () => {
  let samples: LentSample[] = []
  // The dress returns after the coat, which shows that SKU 11 is counted up to 2 and SKU 12 joins
  // the dress already there.
  for (const [sample, id] of [
    [dress, 11],
    [coat, 21],
    [dress, 11],
    [dress, 12],
  ] as const)
    samples = withOneMore(samples, sample, sku(id))
  expect(numbers(samples)).toEqual([
    ['连衣裙', [11, 2], [12, 1]],
    ['风衣', [21, 1]],
  ])

  // Entering 0 removes the SKU, yet the coat keeps its place with no SKUs.
  samples = withSkus(samples, coat, [{ ...sku(21), num: 0 }])
  expect(numbers(samples)[1]).toEqual(['风衣'])
  // A sample not yet in the list is added at its end.
  samples = withSkus(samples, { id: 3, name: '衬衫' }, [{ ...sku(31), num: 4 }])
  expect(numbers(samples)[2]).toEqual(['衬衫', [31, 4]])
})

it('puts the lines of a document under their samples, wherever they stand', () => {
  const line = (designId: number, skuId: number) => ({ designId, skuId, colorName: '大红', sizeName: 'S' })
  // The lines of sample 1 stand apart, and the samples follow the order in which each first
  // occurs.
  const samples = bySample([line(1, 11), line(2, 21), line(1, 12)], ({ designId: id }) => ({
    id,
    name: `${id}`,
  }))
  expect(samples.map(({ id, skuList }) => [id, skuList.map(one => one.id)])).toEqual([
    [1, [11, 12]],
    [2, [21]],
  ])
  // Numbers absent from a line are read as 0.
  expect(samples[1]?.skuList[0]).toMatchObject({ borrowNumber: 0, waitBackNumber: 0, num: 0 })
})
