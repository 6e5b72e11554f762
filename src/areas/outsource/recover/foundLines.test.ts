/*
 * Takes one edited line through the check for completeness and then through booking, beside a
 * second line that stays untouched.
 */
import { expect, it } from 'vitest'
import { areComplete, foundPieces, startingLines } from './foundLines'

const skus = [
  { goodsId: 1, skuId: 11, colorId: 1, sizeId: 1 },
  { goodsId: 1, skuId: 12, colorId: 1, sizeId: 2 },
]

it('books pieces on the size that was chosen last, and refuses those of which nobody has said what they are', () => {
  const [line, ...others] = startingLines(skus)
  if (!line) throw new Error('There is a line for each size')
  // The line began as size 1, SKU 11; colour 1 with size 2 is SKU 12, which must be booked.
  Object.assign(line, { sizeId: 2, number: 5 })
  expect(areComplete([line, ...others])).toBe(false)

  Object.assign(line, { type: 2, workProcessList: [{ workProcessId: 7, workProcessName: '绣花' }] })
  expect(areComplete([line, ...others])).toBe(true)
  // The untouched line has no type and drops out; the process names no item and gets `NODE_ITEM`,
  // 2.
  expect(foundPieces([line, ...others], skus, [])).toMatchObject([
    { skuId: 12, type: 2, number: 5, workProcessList: [{ workProcessId: 7, workProcessItem: 2, type: 0 }] },
  ])
})
