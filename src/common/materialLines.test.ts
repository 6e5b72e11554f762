/*
 * Checks how a document's lines change when one material is entered anew or a SKU's label is
 * scanned. The tests share three lines, which works because neither function changes the array or
 * the lines it is given.
 */
import { expect, it } from 'vitest'
import { withMaterial, withOneMore } from './materialLines'

const line = (materialId: number, materialSkuId: number, number: number) => ({
  materialId,
  materialSkuId,
  number,
})
const lines = [line(1, 101, 5), line(1, 102, 6), line(2, 201, 7)]

it('puts what was entered of a material where it was, and new materials last', () => {
  expect(withMaterial(lines, 1, [line(1, 103, 8)])).toEqual([line(1, 103, 8), line(2, 201, 7)])
  expect(withMaterial(lines, 3, [line(3, 301, 1)])).toEqual([...lines, line(3, 301, 1)])
  expect(withMaterial(lines, 1, [])).toEqual([line(2, 201, 7)])
})

it('counts one more for each scan of a label', () => {
  const sku = { id: 103, materialId: 1, price: 2 }
  const [, , added] = withOneMore(lines, sku)
  expect(added).toEqual({ ...line(1, 103, 1), price: 2, sku })
  // SKU 201 is there already, so its 7 becomes 8 and the line gains neither price nor sku.
  expect(withOneMore(lines, { ...sku, id: 201, materialId: 2 }).at(-1)).toEqual(line(2, 201, 8))
  const empty = [line(1, 101, 0), line(1, 102, 0)]
  expect(withOneMore(empty, { ...sku, id: 102 })).toEqual([line(1, 101, 0), line(1, 102, 1)])
})
