/*
 * Puts reports of one SKU through findExcess and turns a refusal into text with excessMessages, so
 * both are tested together. A report within its limit gives undefined. The basis is the quantity
 * ordered, cut or done by another node, and the limit adds a percentage to it.
 */
import { expect, it } from 'vitest'
import { REPORT_TYPE, type OrderNode } from '../record/workProcessNode'
import { excessMessages } from './excess'
import { findExcess } from './findExcess'

const { WHOLE, BY_SKU, PERCENT } = REPORT_TYPE

const node = (fields: Partial<OrderNode>): OrderNode => ({
  id: 2,
  ordersSn: 'SC1',
  state: 1,
  workProcessName: '车缝',
  reportType: BY_SKU,
  core: 1,
  excessType: 'produceNumber',
  excessLimit: 10,
  ...fields,
})
const cutting = node({ id: 1, workProcessName: '裁床', core: 2 })
const made = (number: number, auditState = 0) => ({
  auditState,
  totalReportNumber: number,
  reportGoodsList: [{ skuId: 7, number }],
})

/** One SKU of which 100 were ordered and 50 cut; the texts that a report of so many pieces gets. */
function check(
  number: number,
  fields: Partial<OrderNode> = {},
  before = [0],
  compared = [0],
  cut = cutting,
  line: { number: number; cutBedNumber?: number } = { number: 100, cutBedNumber: 50 },
) {
  const reported = node(fields)
  const lines = [{ skuId: 7, number, colorName: '红色', sizeName: 'M' }]
  const refusal = findExcess({
    node: reported,
    nodes: [cut, reported],
    order: { lines: [{ skuId: 7, ...line }], sumNumber: 100, sumCutBedNumber: 50 },
    reports: before.map(pieces => made(pieces)),
    compared: compared.map(pieces => made(pieces)),
    lines,
    total: number,
  })
  return refusal && excessMessages(refusal, lines).join()
}

it('allows a node its basis and the share beyond it, together with what was reported before', () => {
  // The basis is 100 and the limit 10 percent, so 110 just passes. With 60 and 35 reported before,
  // 16 more make 111, one too many.
  expect(check(110)).toBeUndefined()
  expect(check(16, {}, [60, 35])).toBe(
    '红色 M---累计此次汇报和历史汇报数量将达到111，触发订单数上限10%的汇报限制，超量汇报1',
  )
  expect(check(111, { reportType: WHOLE })).toBe(
    '累计此次汇报和历史汇报数量将达到111，触发订单数上限10%的汇报限制，超量汇报1',
  )
  expect(check(1, { excessLimit: 0 }, [100])).toContain('超量汇报1')
  // 200 are already beyond the limit of 100, but a report of nothing adds nothing and isn't
  // refused.
  expect(check(0, { excessLimit: 0 }, [200])).toBeUndefined()
  expect(check(999, { excessLimit: undefined })).toBeUndefined()
  expect(check(999, { reportType: PERCENT })).toBeUndefined()
})

it('measures by what was cut, or by what another node has done', () => {
  const byCut = { excessType: 'cutBedNumber', excessLimit: 0 } as const
  const byNodeBefore = { excessType: 'lastWorkProcessNumber', excessLimit: 0 } as const
  const byOther = { excessType: 'appointWorkProcess', excessLimit: 0, excessWorkProcessId: 1 } as const
  // 50 were cut and nothing is allowed beyond, so 51 is one too many; without an excessType the
  // cut quantity is the basis as well.
  expect(check(51, byCut)).toContain('裁床数上限0%的汇报限制，超量汇报1')
  expect(check(51, { ...byCut, excessType: undefined })).toContain('裁床数')
  // Nobody knows how much of it was cut.
  expect(check(51, byCut, [0], [0], cutting, { number: 100 })).toBeUndefined()
  // A cutting node that reports percentages gives no pieces to compare with.
  expect(check(51, byCut, [0], [0], node({ id: 1, core: 2, reportType: PERCENT }))).toBeUndefined()
  expect(check(40, byNodeBefore, [0], [40])).toBeUndefined()
  expect(check(41, byNodeBefore, [0], [40])).toContain('上一节点数')
  expect(check(41, byOther, [0], [40])).toContain('触发“裁床”节点上限')
  // No node here has the id 9, so there is nothing to measure by and no refusal.
  expect(check(41, { ...byOther, excessWorkProcessId: 9 })).toBeUndefined()
  // The node before counts no SKUs, so only the whole can be compared.
  expect(check(41, byNodeBefore, [0], [40], node({ id: 1, reportType: WHOLE }))).toMatch(/^累计/)
})

it('cuts the limit of a whole quantity to two decimals', () => {
  const refusal = {
    produceOrderWorkProcess: node({ reportType: WHOLE, excessLimit: 15 }),
    compareNumber: 10.5,
  }
  // 10.5 and 15 percent more are 12.075, cut to 12.07. That much passes, and 12.08 is 0.01 over; a
  // limit rounded up to 12.08 would let it through.
  expect(excessMessages({ ...refusal, afterReportNumber: 12.07 }, [])).toEqual([])
  expect(excessMessages({ ...refusal, afterReportNumber: 12.08 }, [])).toEqual([
    '累计此次汇报和历史汇报数量将达到12.08，触发订单数上限15%的汇报限制，超量汇报0.01',
  ])
})
