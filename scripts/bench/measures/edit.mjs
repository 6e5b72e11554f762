import { median, timeOfTap } from '../gestures.mjs'

export const name = 'an edit of that grid, with all its sums'
export const limit = 20

export async function measure(phone) {
  const page = await phone.open('tables')
  await timeOfTap(page, '色码表')
  const times = []
  for (let edit = 0; edit < 5; edit++) times.push(await timeOfTap(page, '改数量'))
  // A tap as short as this one now and then slips through while the processor is not slowed.
  return median(times)
}
