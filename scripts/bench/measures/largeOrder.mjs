import { timeOfTap } from '../gestures.mjs'
import { prepareLargeOrder } from '../largeOrder.mjs'

export const name = 'an order of 450 SKUs and 25 materials opened'
export const limit = 1000

export async function measure(phone) {
  const page = await phone.open('client', page => prepareLargeOrder(page, phone.logIn))
  return timeOfTap(page, 'SC260314', '查看入库记录')
}
