import { endpoint } from '@/api/endpoint'

export const TODO_TASK_STATE = { PENDING: 2, COMPLETED: 3, CLOSED: 4 } as const

/** What is left out sets no condition; times are milliseconds. */
export interface TodoTaskQuery {
  searchKey?: string
  states?: number[]
  /** 1: only tasks that have lapsed. */
  isInvalid?: 0 | 1
  deadlineTimeBegin?: number
  deadlineTimeEnd?: number
}

export interface TodoTaskCounts {
  overdueNumber: number
  todayNumber: number
  nearThreeDayNumber: number
  undoneNumber: number
}

export const countTodoTasks = endpoint<Partial<TodoTaskCounts>, TodoTaskQuery>('todo/task/count')
