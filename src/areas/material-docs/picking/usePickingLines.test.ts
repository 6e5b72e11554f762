import { afterEach, expect, it } from 'vitest'
import { effectScope } from 'vue'
import { makePicking } from '#backend/material-docs/pickings'
import { orderNodes } from '#backend/production/orders'
import { useBackend } from '#backend/testing'
import { FILL_RULE } from './fillRules'
import { usePickingLines } from './usePickingLines'

useBackend()

let scope = effectScope()
// What it still wants to tell would show up in the tests of others.
afterEach(() => scope.stop())

async function linesFor(ordersSn: string) {
  scope.stop()
  scope = effectScope()
  const entry = scope.run(() => usePickingLines(true))
  if (!entry) throw new Error('The scope has ended')
  entry.begin(await entry.needed(ordersSn))
  entry.fill()
  return entry
}
const fabrics = ({ shown }: Awaited<ReturnType<typeof linesFor>>) =>
  shown.value.filter(({ materialTypeName }) => materialTypeName === '面料').map(({ number }) => number)

it('leaves the fabric out of sight unless it is picked by what was ordered', async () => {
  const entry = await linesFor('SC260308')
  expect(fabrics(entry)).toEqual([270, 270, 270])
  entry.rule.value = FILL_RULE.CUT
  expect(fabrics(entry)).toEqual([])
  expect(entry.shown.value).toHaveLength(5)
  entry.rule.value = FILL_RULE.ORDERED
  expect(fabrics(entry)).toEqual([270, 270, 270])
})

it('fills by what was cut only where somebody counts that', async () => {
  const entry = await linesFor('SC260308')
  entry.rule.value = FILL_RULE.CUT

  const [cutting] = orderNodes.where({ ordersSn: 'SC260322', core: 2 })
  orderNodes.update(cutting?.id, { reportType: 1 })
  // The rule that was chosen last does not do here.
  const other = await linesFor('SC260322')
  expect(other.rule.value).toBe(FILL_RULE.ORDERED)
  other.rule.value = FILL_RULE.CUT
  expect(other.rule.value).toBe(FILL_RULE.ORDERED)
})

it('holds up nobody for a line that he has just entered', async () => {
  const entry = await linesFor('SC260308')
  const [line] = entry.lines.value
  if (!line) throw new Error('Nothing is needed')
  makePicking({
    type: 'LL',
    businessSn: 'SC260308',
    storehouseId: 1,
    lines: [{ skuId: line.materialSkuId, number: 7 }],
  })
  entry.lines.value = [{ ...line, pickNumber: undefined }]
  expect(await entry.isMovedMeanwhile('SC260308')).toBe(false)
})

it('tells that others have picked the same since, and keeps what was entered', async () => {
  const entry = await linesFor('SC260308')
  const [line] = entry.lines.value
  if (!line) throw new Error('Nothing is needed')
  const { materialSkuId: skuId, number, pickNumber: before = 0 } = line
  expect(await entry.isMovedMeanwhile('SC260308')).toBe(false)
  makePicking({ type: 'LL', businessSn: 'SC260308', storehouseId: 1, lines: [{ skuId, number: 7 }] })
  expect(await entry.isMovedMeanwhile('SC260308')).toBe(true)
  expect(entry.lines.value[0]).toMatchObject({ number, pickNumber: before + 7 })
  expect(await entry.isMovedMeanwhile('SC260308')).toBe(false)

  // Of what he does not take, others may have as much as they like.
  for (const own of entry.lines.value) own.number = 0
  makePicking({ type: 'LL', businessSn: 'SC260308', storehouseId: 1, lines: [{ skuId, number: 7 }] })
  expect(await entry.isMovedMeanwhile('SC260308')).toBe(false)
})
