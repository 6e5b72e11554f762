import { materialSkusOf } from '#backend/material/materials'
import { pickedSku } from '#backend/material/rows'
import { expect, it } from 'vitest'
import { pickedLines, withEntered, withScanned, type DraftLine } from './transferLines'

const ZIPPERS = 19
const [short, long] = materialSkusOf(ZIPPERS).map(sku => pickedSku(sku))
const [knit] = materialSkusOf(1).map(sku => pickedSku(sku))
const facts = (lines: readonly DraftLine[]) =>
  lines.map(({ materialName, sizeName, number }) => [materialName, sizeName, number])

it('keeps the lines of each material together, however they were entered', () => {
  if (!short || !long || !knit) throw new Error('Materials are missing')
  const scanned = [short, knit, short, long].reduce<readonly DraftLine[]>(withScanned, [])
  expect(facts(scanned)).toEqual([
    ['5号尼龙拉链', '20cm', 2],
    ['5号尼龙拉链', '60cm', 1],
    ['32支精梳棉汗布', '', 1],
  ])

  const [first, second] = scanned
  if (!first || !second) throw new Error('Nothing was scanned')
  const entered = withEntered(scanned, ZIPPERS, [{ ...first, number: 0 }, second])
  expect(facts(entered).map(([, , number]) => number)).toEqual([0, 1, 1])
  expect(facts(withEntered(entered, ZIPPERS, []))).toEqual([['32支精梳棉汗布', '', 1]])
  expect(pickedLines(entered, [])).toBe(entered)
  expect(facts(pickedLines(entered, entered))[0]).toEqual(['32支精梳棉汗布', '', 1])
})
