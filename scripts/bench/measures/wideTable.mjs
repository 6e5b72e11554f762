import { timeOfFrame, timeOfTap } from '../gestures.mjs'

export const name = 'a frame while 250 rows of 29 columns scroll'
export const limit = 1000 / 33

export async function measure(phone) {
  const page = await phone.open('tables')
  await timeOfTap(page, '宽表')
  return timeOfFrame(page, '.zd-grid')
}
