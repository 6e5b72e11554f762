/*
 * Runs orderRefusal over a table of cases, one row each: a title, the wanted order, what differs
 * from an empty choice, and the expected message or undefined.
 */
import { expect, it } from 'vitest'
import { orderRefusal } from './orderRefusal'

/**
 * The number follows from the state, so order(2) is SC2, which the case of the order itself relies
 * on.
 */
const order = (state: number, goodsSn = 'A') => ({ ordersSn: `SC${state}`, state, goodsSn })
/**
 * All of style A, so a wanted order of style B clashes with them.
 */
const five = Array.from({ length: 5 }, () => order(2))

it.each([
  ['anything', order(9), {}, undefined],
  ['itself', order(2), { disabledOrdersSn: ['SC2'] }, '请勿选择自身单据'],
  ['wages of a revoked order', order(9), { source: 'selectOrder' }, '请勿选择撤销单据'],
  ['sending out a draft', order(1), { source: 'productionDetailOut' }, '请勿选择草稿单据'],
  ['nodes of a finished order', order(3), { source: 'syncProcess' }, '请勿选择生产完成单据'],
  ['storing in before it has begun', order(4), { source: 'inboundOrder' }, '请勿选择待生产单据'],
  ['defects of a revoked order', order(9), { source: 'addRework' }, '请勿选择撤销单据'],
  ['two styles at once', order(2, 'B'), { source: 'inboundOrder', chosen: five }, '请选择同商品生产单！'],
  ['material for our own sewing', { ...order(2), type: 1 }, { source: 'issue' }, '请勿选择自主生产单据'],
  ['material for a factory', { ...order(2), type: 3 }, { source: 'issue' }, undefined],
  ['a sixth', order(2), { source: 'inboundOrder', count: 5, limit: 5 }, '最多只能选择5个生产单'],
  ['inspecting a draft', order(1), { source: 'addFinishedInspection' }, '请勿选择草稿或已撤销的单据！'],
] as const)('says why an order cannot be chosen: %s', (_, wanted, choice, refusal) => {
  // The defaults come first, so a row can replace them; the sixth order is refused by its count of
  // 5 alone, with no chosen rows.
  expect(orderRefusal(wanted, { chosen: [], count: 0, ...choice })).toBe(refusal)
})
