/*
 * Guards the merging of an order with its design: state and remark differ between the two, so
 * spreading the design over the order would fail here.
 */
import { expect, it } from 'vitest'
import { orderOfDetail } from './designOrder'

it('takes only names from the design, which comes whole', () => {
  const designOrder = { id: 7, designOrderSn: 'BD260331', state: 2, remark: '袖口收窄' }
  const design = { id: 3, name: '连衣裙', designBrandName: '云汀里', state: 0, remark: '秋季主推' }
  expect(orderOfDetail({ designOrder, design })).toMatchObject({
    ...designOrder,
    designName: '连衣裙',
    designBrandName: '云汀里',
  })
})
