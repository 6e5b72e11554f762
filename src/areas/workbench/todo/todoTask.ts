/*
 * Turns a task's state, lapse flag and times into what screens show and which actions they offer.
 * Deadline texts are worked out against the clock at the moment of the call. taskDeadline relies
 * on deadlineOf for other days and replaces its bare date on the day itself.
 */
import { formatTime, getCalendarDayDiff } from '@/common/dates'
import { sumUpNames } from '@/common/lists'
import { belongersOf, TODO_TASK_STATE, type TodoTask } from './todo.api'

const { PENDING, COMPLETED, CLOSED } = TODO_TASK_STATE

const TAGS: Record<number, { text: string; color: string }> = {
  [PENDING]: { text: '待完成', color: 'lightRed' },
  [COMPLETED]: { text: '已完成', color: 'green' },
  [CLOSED]: { text: '已关闭', color: 'gray' },
}
export const taskTag = (state: number) => TAGS[state] ?? { text: '未完成', color: 'gray' }

/** What has lapsed can neither be done nor begun again. */
export const isOpen = ({ state, isInvalid }: TodoTask) => state === PENDING && !isInvalid
export const canRestart = ({ state, isInvalid }: TodoTask) => state === CLOSED && !isInvalid

export function executorsText({ executors }: TodoTask) {
  const names = belongersOf(executors).map(({ name }) => name)
  // Executors with an empty name drop out before the names are summed up.
  return sumUpNames(names.filter(Boolean), '个人')
}

interface Deadline {
  text: string
  /** Classes; none while there is nothing to say. */
  colour: string
}

const dayOf = (time: number) => formatTime(time, 'YYYY-MM-DD')
const HOUR = 3_600_000

/** How far off a day is. */
export function deadlineOf(time: number): Deadline {
  // Calendar days, not spans of 24 hours: from 15:30 on the 10th to 23:59 on the 13th is 3.
  const left = getCalendarDayDiff(time, Date.now())
  const day = dayOf(time)
  if (left < 0) return { text: `逾期${-left}天(${day})`, colour: 'text-danger' }
  if (left > 0) return { text: `剩${left}天(${day})`, colour: 'text-warning-ink' }
  return { text: day, colour: '' }
}

/** For a list: a task that is done tells whether it was late. */
export function taskDeadline({ state, deadlineTime = Date.now(), finishTime }: TodoTask): Deadline {
  // A completed task without a finish time falls through to the countdown below.
  if (state === COMPLETED && finishTime) {
    const done = `${dayOf(finishTime)}完成`
    if (finishTime <= deadlineTime) return { text: done, colour: '' }
    const late = getCalendarDayDiff(finishTime, deadlineTime)
    return { text: `逾期${late}天(${done})`, colour: 'text-danger' }
  }
  const deadline = deadlineOf(deadlineTime)
  // No colour means that the deadline is today, where hours say more than days.
  if (deadline.colour) return deadline
  // Part hours are cut off, 8.49 to 8; a time already past today gives 0.
  const hours = Math.max(0, Math.trunc((deadlineTime - Date.now()) / HOUR))
  return { text: `剩${hours}小时(${formatTime(deadlineTime)})`, colour: '' }
}
