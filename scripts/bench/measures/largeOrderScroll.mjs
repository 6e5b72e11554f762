import { timeOfFrame, timeOfTap } from '../gestures.mjs'
import { prepareLargeOrder } from '../largeOrder.mjs'

export const name = 'a frame while its page scrolls'
export const limit = 1000 / 33

export async function measure(phone) {
  const page = await phone.open('client', page => prepareLargeOrder(page, phone.logIn))
  await timeOfTap(page, 'SC260314', '查看入库记录')
  return timeOfFrame(page, 'main > .overflow-y-auto')
}
