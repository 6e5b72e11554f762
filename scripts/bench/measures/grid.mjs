import { timeOfTap } from '../gestures.mjs'

export const name = 'a 12 × 10 colour and size grid painted'
export const limit = 150

export async function measure(phone) {
  return timeOfTap(await phone.open('tables'), '色码表')
}
