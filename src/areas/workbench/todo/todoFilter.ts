import type { ChosenStaff } from '@/areas/account'
import type { DateRange } from '@/common/dateRange'
import { endOfDay, getBeforeNumDay, startOfDay } from '@/common/dates'
import { chosenIds } from '@/common/lists'
import type { Entry } from '@/kit/dictionary/dictionary'
import type { ListTab } from '@/kit/list/listTab'
import { TODO_TASK_STATE, type TodoTaskCounts, type TodoTaskQuery } from './todo.api'

const { PENDING, COMPLETED, CLOSED } = TODO_TASK_STATE

type Span = 'deadline' | 'create' | 'finish' | 'close'

/** What the user can choose by; a state is an entry whose id is the state. */
export type TodoChoices = {
  types: Entry[]
  states: Entry[]
  executors: ChosenStaff[]
  creators: ChosenStaff[]
  isInvalid?: 0 | 1
} & Record<`${Span}Begin` | `${Span}End`, DateRange['begin']>

export const STATES: Entry[] = [
  { id: PENDING, name: '未完成' },
  { id: COMPLETED, name: '已完成' },
  { id: CLOSED, name: '已关闭' },
]

/** What is older than a month does not count any more, unless somebody looks for it. */
const monthAgo = () => startOfDay(getBeforeNumDay(30))

export const noChoices = (): TodoChoices => ({
  types: [],
  states: STATES.slice(0, 1),
  executors: [],
  creators: [],
  isInvalid: 0,
  deadlineBegin: monthAgo(),
  deadlineEnd: '',
  createBegin: '',
  createEnd: '',
  finishBegin: '',
  finishEnd: '',
  closeBegin: '',
  closeEnd: '',
})

/** The tasks that wait, as the workbench counts them. */
export const waitingTasks = (): TodoTaskQuery => ({
  deadlineTimeBegin: monthAgo(),
  isInvalid: 0,
  searchKey: '',
  states: [PENDING],
})

interface TodoTab {
  title: string
  count?: keyof TodoTaskCounts
  color?: string
  /** Days from today; no first day goes back a month. */
  days?: [first: number | undefined, last: number]
  /** Whatever the filter says: the title promises it. */
  shows?: Pick<TodoTaskQuery, 'states' | 'isInvalid'>
}

const YELLOW = 'var(--warning-ink)'
const TABS: Record<string, TodoTab> = {
  2: { title: '默认' },
  3: { title: '已逾期', count: 'overdueNumber', days: [undefined, -1] },
  4: { title: '今天', count: 'todayNumber', color: YELLOW, days: [0, 0] },
  5: { title: '近3天', count: 'nearThreeDayNumber', color: YELLOW, days: [0, 2] },
  6: { title: '已完成', shows: { states: [COMPLETED], isInvalid: 0 } },
  7: { title: '已关闭', shows: { states: [CLOSED], isInvalid: 0 } },
  8: { title: '已失效', shows: { states: [], isInvalid: 1 } },
}
export const FIRST_TAB = '2'
export const isTodoTab = (name: unknown): name is string => Object.hasOwn(TABS, String(name))

export const todoTabs = (counts: Partial<TodoTaskCounts>): ListTab[] =>
  Object.entries(TABS).map(([value, { title, count, color }]) => ({
    value,
    title,
    color,
    ...(count && { count: counts[count] ?? 0 }),
  }))

/** What the filter asks for, in any tab. */
function chosenTasks(choices: TodoChoices): TodoTaskQuery {
  const { types, states, executors, creators, isInvalid } = choices
  return {
    taskItems: chosenIds(types),
    states: chosenIds(states),
    executorIds: chosenIds(executors),
    creatorIds: chosenIds(creators),
    isInvalid,
    deadlineTimeBegin: choices.deadlineBegin || undefined,
    deadlineTimeEnd: choices.deadlineEnd || undefined,
    createTimeBegin: choices.createBegin || undefined,
    createTimeEnd: choices.createEnd || undefined,
    finishTimeBegin: choices.finishBegin || undefined,
    finishTimeEnd: choices.finishEnd || undefined,
    closeTimeBegin: choices.closeBegin || undefined,
    closeTimeEnd: choices.closeEnd || undefined,
  }
}

/** The tasks of a tab: its days narrow those of the filter. */
export function tasksOfTab(choices: TodoChoices, tab: number | string, searchKey = ''): TodoTaskQuery {
  const { days, shows } = TABS[tab] ?? {}
  const query = { searchKey, ...chosenTasks(choices), ...shows }
  if (!days) return query
  const [first, last] = days
  const begin = first === undefined ? monthAgo() : startOfDay(getBeforeNumDay(-first))
  return {
    ...query,
    deadlineTimeBegin: Math.max(begin, query.deadlineTimeBegin ?? 0),
    deadlineTimeEnd: Math.min(endOfDay(getBeforeNumDay(-last)), query.deadlineTimeEnd ?? Infinity),
  }
}

/** What the badges count, in all tabs together. */
export function countedTasks(choices: TodoChoices, searchKey = ''): TodoTaskQuery {
  const query = chosenTasks(choices)
  return {
    ...query,
    searchKey,
    deadlineTimeBegin: Math.max(query.deadlineTimeBegin ?? 0, monthAgo()),
  }
}
