/*
 * Checks deadline texts and tab queries against a clock that stands still, because the code under
 * test reads the current time. One table covers waiting and finished tasks. The later tests merge
 * the choices of a filter with the day ranges and fixed conditions of the tabs.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { endOfDay } from '@/common/dates'
import { TODO_TASK_STATE, type TodoTask } from './todo.api'
import { countedTasks, noChoices, tasksOfTab } from './todoFilter'
import { taskDeadline } from './todoTask'

// Months count from 0, so it is 10 May 2026, 15:30, which leaves 8 whole hours until 23:59.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 10, 15, 30) }))

const day = (date: number, month = 4) => new Date(2026, month, date).getTime()

it.each([
  [10, {}, '剩8小时(2026-05-10 23:59)', ''],
  [13, {}, '剩3天(2026-05-13)', 'text-warning-ink'],
  [8, {}, '逾期2天(2026-05-08)', 'text-danger'],
  [8, { state: TODO_TASK_STATE.COMPLETED, finishTime: day(7) }, '2026-05-07完成', ''],
  [8, { state: TODO_TASK_STATE.COMPLETED, finishTime: day(10) }, '逾期2天(2026-05-10完成)', 'text-danger'],
])('tells of a task due on the %ith, %o', (due, task, text, colour) => {
  const waiting = { state: TODO_TASK_STATE.PENDING, deadlineTime: endOfDay(day(due)) }
  expect(taskDeadline({ ...waiting, ...task } as TodoTask)).toEqual({ text, colour })
})

it('narrows the days of the filter by those of the tab, and keeps what the title of a tab promises', () => {
  const may = { ...noChoices(), deadlineBegin: day(1), deadlineEnd: endOfDay(day(20)) }
  expect(tasksOfTab(may, '4')).toMatchObject({
    deadlineTimeBegin: day(10),
    deadlineTimeEnd: endOfDay(day(10)),
    states: [TODO_TASK_STATE.PENDING],
    isInvalid: 0,
  })
  // The tab alone would begin on 10 April, 30 days back; the filter's later 1 May wins, while the
  // tab's end, yesterday, comes before 20 May.
  expect(tasksOfTab(may, '3')).toMatchObject({ deadlineTimeBegin: day(1), deadlineTimeEnd: endOfDay(day(9)) })
  expect(tasksOfTab(may, '7').states).toEqual([TODO_TASK_STATE.CLOSED])
  expect(tasksOfTab(may, '8')).toMatchObject({ states: [], isInvalid: 1 })
})

it('looks further back than it counts', () => {
  const longAgo = { ...noChoices(), deadlineBegin: day(1, 0) }
  expect(tasksOfTab(longAgo, '2').deadlineTimeBegin).toBe(day(1, 0))
  // The count stops 30 days back, at 10 April, although the filter starts in January.
  expect(countedTasks(longAgo).deadlineTimeBegin).toBe(day(10, 3))
})
