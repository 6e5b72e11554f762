/*
 * Checks `faultyOrders`: SC2 has two faults and gets both reasons in one message, while SC1 has
 * none and SC9 was not chosen, so both are left out.
 */
import { expect, it } from 'vitest'
import { faultyOrders } from './syncFaults'

it('names every reason of an order, in the order of the choice', () => {
  const order = (produceOrdersSn: string) => ({ produceOrdersSn })
  const faults = {
    noCorrespondOrders: [order('SC2')],
    reportTypeDiffOrders: [order('SC3')],
    workProcessNameDuplicateOrders: [order('SC2'), order('SC9')],
  }
  expect(faultyOrders(faults, ['SC3', 'SC1', 'SC2'])).toEqual([
    { produceOrdersSn: 'SC3', errMessage: '工序汇报方式不同' },
    { produceOrdersSn: 'SC2', errMessage: '无对应工序节点、工序名称重复' },
  ])
})
