/*
 * Checks the pure conversions of a factory order: into the body that is sent, into a copy, and
 * from a server's reply. The first two tests share one order, while the third opens a reply of its
 * own.
 */
import { expect, it } from 'vitest'
import { factoryLine } from './factoryLine'
import { copyOf, newOrder, openedOrder, orderBody } from './factoryOrder'

const order = {
  ...newOrder({}),
  ordersSn: 'WLHL1',
  from: { id: 9, name: '恒发' },
  into: { id: 1, name: '面辅料仓' },
  files: [{ id: 7, fileId: 70, url: 'a.jpg' }],
}
const line = (materialSkuId: number, number: number) =>
  factoryLine({ materialId: 1, materialSkuId, materialSn: '', materialName: '' }, number)

it('sends what moves, under its number', () => {
  const body = orderBody(order, { isOut: 1 }, [line(101, 5), line(102, 0)])
  expect(body).toMatchObject({
    order: { ordersSn: 'WLHL1', outStorehouseId: 9, inStorehouseId: 1, isOut: 1 },
    orderMaterialList: [{ materialId: 1, materialSkuId: 101, number: 5 }],
    orderDeliveryInfo: { deliveryType: 0 },
    attachmentList: [{ id: 7, fileId: 70, ordersSn: 'WLHL1' }],
  })
  // `toMatchObject` overlooks additional properties, so that an order without a link sends no
  // `businessSn` needs an expectation of its own.
  expect(body.order).not.toHaveProperty('businessSn')
})

it('copies files, and leaves the attachments to the order that they belong to', () => {
  const { files, ...copy } = copyOf(order, [])
  // The id 7 belongs to the old attachment and has to go; `fileId` 70 still points to the file.
  expect(files).toEqual([{ fileId: 70, url: 'a.jpg' }])
  expect(copy).not.toHaveProperty('ordersSn')
})

it('opens an order that says nothing of its delivery as it would begin one', () => {
  const saved = {
    ordersSn: 'WLFL1',
    state: 4,
    businessTime: 0,
    outStorehouseId: 1,
    outStorehouseName: '',
    inStorehouseId: 9,
    inStorehouseName: '',
    createTime: 0,
    updateTime: 0,
  }
  const pickUp = { deliveryType: 1, completeInfo: '自提' } as const
  // Without `orderDeliveryInfo` the usual delivery is taken apart and put together again, and must
  // come out equal.
  expect(openedOrder({ order: saved, orderMaterialList: [] }, pickUp).delivery).toEqual(pickUp)
})
