import { DAY, startOfDay } from '@/common/dates'
import { inContext } from './company'
import { staff } from './organisation/staff'
import { refuse } from './serve'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

interface Scene {
  /** From today on. */
  day: number
  login: string
  act: () => void
  sn?: string
}

const scenes: Scene[] = []

/**
 * What somebody did in the factory, through the function that also answers the client:
 * `scene(-21, 'storekeeper', () => pickings.submit({ … }), 'LL260303')`.
 * The first document that the act makes under this prefix gets the number; several numbers have blanks between.
 */
export function scene(day: number, login: string, act: () => void, sn?: string) {
  scenes.push({ day, login, act, sn })
}

/** The start of a day of the story, for dates that a document names. */
export const storyDay = (day: number) => startOfDay(Date.now() + day * DAY)

/** Tells everything in its order, once all areas are there. */
export function playStory() {
  let time = 0
  for (const { day, login, act, sn } of scenes.toSorted((a, b) => a.day - b.day)) {
    const { id } = staff.all().find(({ loginName }) => loginName === login) ?? refuse(`没有员工 ${login}`)
    time = Math.max(time + MINUTE, storyDay(day) + 8 * HOUR)
    inContext({ userId: id, now: Math.min(time, Date.now()), sn }, act)
  }
}
