import { cellphoneValidate } from '@/common/inputFilters'
import { isEmptyValue } from '@/common/values'
import type { DeliveryType, OrderDeliveryInfo, Recipient } from './deliveryInfo'

export const DELIVERY_TYPES: { value: DeliveryType; name: string }[] = [
  { value: 1, name: '自提' },
  { value: 2, name: '发物流' },
  { value: 3, name: '电子面单' },
  { value: 4, name: '送指定点' },
  { value: 5, name: '送车' },
]

/** For filters: 0 is any. */
export const DELIVERY_CHOICES = [
  { value: 0, text: '全部' },
  ...DELIVERY_TYPES.map(({ value, name: text }) => ({ value, text })),
]

/** As deliveries begin. */
export const PICKED_UP: OrderDeliveryInfo = { deliveryType: 1, completeInfo: '自提' }

/** As a saved document tells; of what is fetched, the server may keep no more than that. */
export const savedMethod = (info = PICKED_UP): OrderDeliveryInfo =>
  info.deliveryType === PICKED_UP.deliveryType ? { ...info, ...PICKED_UP } : info

type Field = keyof OrderDeliveryInfo

const RECIPIENT: Field[] = [
  'contactName',
  'contactPhone',
  'recipientProvincesId',
  'recipientCityId',
  'recipientCountyId',
  'toPoint',
]
const LOGISTICS: Field[] = ['deliveryLogisticsId', 'deliveryLogisticsName']
const WAYBILL: Field[] = ['deliveryNetId', 'deliveryNetName', 'deliveryNetPhone', 'deliverySn', 'chargeDesc']

const FIELDS: Record<DeliveryType, Field[]> = {
  1: [],
  2: [...LOGISTICS, ...WAYBILL, ...RECIPIENT],
  3: [...LOGISTICS, ...RECIPIENT],
  4: ['contactName', 'contactPhone', 'fixedPoint'],
  5: ['driverName', 'driverPhone', 'carNumber', 'beginPoint', ...RECIPIENT],
}

const filledIn = (form: OrderDeliveryInfo, fields: readonly Field[]): OrderDeliveryInfo =>
  Object.fromEntries(fields.map(field => [field, form[field]]).filter(([, value]) => !isEmptyValue(value)))

/** Of a record, what is known of who gets the delivery; nothing when that is nothing. */
export function recipientIn(form: OrderDeliveryInfo): Recipient | undefined {
  const recipient = filledIn(form, RECIPIENT)
  return Object.keys(recipient).length ? recipient : undefined
}

/** What is typed for each way of sending, kept while the user looks at another. */
export type DeliveryForms = Record<DeliveryType, OrderDeliveryInfo>

export const noDeliveryForms = (): DeliveryForms => ({
  1: { deliveryType: 1 },
  2: { deliveryType: 2 },
  3: { deliveryType: 3 },
  4: { deliveryType: 4 },
  5: { deliveryType: 5 },
})

/** Why it cannot be sent so. */
export function deliveryFault(form: OrderDeliveryInfo) {
  const { deliveryType, deliveryLogisticsId, contactName, contactPhone = '' } = form
  if (deliveryType === 3 && !(deliveryLogisticsId && contactName && contactPhone)) return '请填写相关信息'
  if (deliveryType !== 2) return undefined
  if (!deliveryLogisticsId) return '请选择物流'
  if (!form.deliveryNetId) return '请选择网点'
  if (!form.deliverySn) return '请输入运单号'
  if (!contactName) return '收件人不能为空'
  if (!contactPhone) return '联系电话不能为空'
  return cellphoneValidate(contactPhone) ? undefined : '请填写正确的手机号码'
}

/** What a document keeps: the fields of its way of sending that are filled in, and all of them in one line. */
export function deliveryRecord(
  form: OrderDeliveryInfo,
  region: string,
  /** The line names the car and its driver too. */
  tellCar = false,
): OrderDeliveryInfo {
  const { deliveryType = 1 } = form
  const filled = filledIn(form, FIELDS[deliveryType])
  const parts = [
    DELIVERY_TYPES.find(({ value }) => value === deliveryType)?.name,
    filled.deliveryLogisticsName,
    filled.deliveryNetName,
    filled.deliveryNetPhone,
    filled.deliverySn,
    filled.chargeDesc,
    ...(tellCar ? [filled.driverName, filled.driverPhone, filled.carNumber, filled.beginPoint] : []),
    filled.contactName,
    filled.contactPhone,
    filled.recipientProvincesId && region,
    filled.toPoint,
    filled.fixedPoint,
  ]
  return { deliveryType, ...filled, completeInfo: parts.filter(Boolean).join(',') }
}
