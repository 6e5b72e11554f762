import { timeOfFrame, timeOfTap } from '../gestures.mjs'

export const name = 'a frame while 1,000 rows scroll'
export const limit = 1000 / 50

export async function measure(phone) {
  const page = await phone.open('tables')
  await timeOfTap(page, '长表')
  return timeOfFrame(page, '.zd-grid')
}
