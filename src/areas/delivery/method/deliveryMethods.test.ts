/*
 * Tests what is kept of a delivery and why one is refused. One form with nearly everything filled
 * in serves all ways of sending, so a field that turns up under the wrong way is noticed. Cases
 * override single fields of it.
 */
import { expect, it } from 'vitest'
import type { OrderDeliveryInfo } from './deliveryInfo'
import { deliveryFault, deliveryRecord } from './deliveryMethods'

/** All that can be typed, whichever way is chosen in the end. */
const filled: OrderDeliveryInfo = {
  deliveryLogisticsId: 1,
  deliveryLogisticsName: '德邦虎门',
  deliveryNetId: 2,
  deliveryNetName: '怀德网点',
  deliveryNetPhone: '13823450018',
  deliverySn: 'DB1001',
  chargeDesc: '',
  contactName: '李桂芳',
  contactPhone: '13926880012',
  recipientProvincesId: 440000,
  recipientCityId: 441900,
  recipientCountyId: null,
  toPoint: '怀德社区 8 栋',
  fixedPoint: '南门岗亭',
  beginPoint: '虎门',
  carNumber: '粤S12345',
  driverName: '老陈',
  driverPhone: '13700000000',
}
const REGION = '广东省-东莞市'

it.each<[OrderDeliveryInfo['deliveryType'], string, (keyof OrderDeliveryInfo)[]]>([
  [1, '自提', []],
  [
    2,
    '发物流,德邦虎门,怀德网点,13823450018,DB1001,李桂芳,13926880012,广东省-东莞市,怀德社区 8 栋',
    ['deliveryNetId', 'deliverySn', 'recipientCityId'],
  ],
  [3, '电子面单,德邦虎门,李桂芳,13926880012,广东省-东莞市,怀德社区 8 栋', ['deliveryLogisticsId']],
  [4, '送指定点,李桂芳,13926880012,南门岗亭', ['fixedPoint', 'contactName']],
  [5, '送车,李桂芳,13926880012,广东省-东莞市,怀德社区 8 栋', ['carNumber', 'driverPhone', 'toPoint']],
])('keeps what belongs to way %i, in one line too', (deliveryType, completeInfo, fields) => {
  // The region is passed for every way but told only where a province is kept: way 4 keeps none,
  // so its line goes from the phone straight to 南门岗亭.
  const record = deliveryRecord({ ...filled, deliveryType }, REGION)
  expect(record.completeInfo).toBe(completeInfo)
  expect(Object.keys(record)).toEqual(expect.arrayContaining(fields))
  // An empty text and a null are dropped, even where the way has such a field.
  for (const field of ['chargeDesc', 'recipientCountyId']) expect(record).not.toHaveProperty(field)
  expect('fixedPoint' in record).toBe(deliveryType === 4)
})

it('names the car where the document wants to know it', () => {
  // Driver, phone, car and starting point stand between the way's name and the recipient.
  expect(deliveryRecord({ ...filled, deliveryType: 5 }, REGION, true).completeInfo).toContain(
    '送车,老陈,13700000000,粤S12345,虎门,李桂芳',
  )
})

// Ways 1 and 5 pass with nothing filled in. Where both office and waybill number are missing, the
// office is told first. The landline 0769-88990011 is refused for way 2, yet passes for way 3,
// which just needs some phone.
it.each<[string | undefined, OrderDeliveryInfo]>([
  [undefined, { deliveryType: 1 }],
  [undefined, { deliveryType: 5 }],
  [undefined, { ...filled, deliveryType: 2 }],
  ['请选择网点', { ...filled, deliveryType: 2, deliveryNetId: undefined, deliverySn: '' }],
  ['请填写正确的手机号码', { ...filled, deliveryType: 2, contactPhone: '0769-88990011' }],
  [undefined, { ...filled, deliveryType: 3, contactPhone: '0769-88990011' }],
  ['请填写相关信息', { ...filled, deliveryType: 3, contactName: '' }],
])('says %s', (fault, info) => {
  expect(deliveryFault(info)).toBe(fault)
})
