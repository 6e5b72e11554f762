import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export const TODO_TASK_STATE = { PENDING: 2, COMPLETED: 3, CLOSED: 4 } as const

export interface TodoTaskExecutor {
  belongerId: number
  belongerName: string
}

/** As pickers take them; the server may name nobody. */
export const belongersOf = (belongers: readonly (TodoTaskExecutor | null)[] | null = []) =>
  (belongers ?? []).flatMap(belonger =>
    belonger ? { id: belonger.belongerId, name: belonger.belongerName } : [],
  )

/** Work that waits for somebody; times are milliseconds. */
export interface TodoTask {
  id: number
  title: string
  /** The rule that raised it; 0 for what was entered by hand. */
  taskItem: number
  taskName: string
  description?: string
  executors?: (TodoTaskExecutor | null)[]
  deadlineTime: number
  finishRule?: string
  /** 1: whoever has done it says so; else handling its document completes it. */
  isManualFinish: 0 | 1
  state: number
  /** 1: it has lapsed. */
  isInvalid: 0 | 1
  invalidCause?: string
  createSource?: string
  createSourceItem: number
  createSourceKey: string
  finishSourceItem: number
  finishSourceKey: string
  creatorName?: string
  createTime: number
  finisherName?: string
  finishTime?: number
  closerName?: string
  closeTime?: number
}

/** What is left out sets no condition. */
export interface TodoTaskQuery {
  searchKey?: string
  states?: number[]
  /** 1: only tasks that have lapsed. */
  isInvalid?: 0 | 1
  taskItems?: number[]
  executorIds?: number[]
  creatorIds?: number[]
  deadlineTimeBegin?: number
  deadlineTimeEnd?: number
  createTimeBegin?: number
  createTimeEnd?: number
  finishTimeBegin?: number
  finishTimeEnd?: number
  closeTimeBegin?: number
  closeTimeEnd?: number
}

export interface TodoTaskCounts {
  overdueNumber: number
  todayNumber: number
  nearThreeDayNumber: number
  undoneNumber: number
}

export const countTodoTasks = endpoint<Partial<TodoTaskCounts>, TodoTaskQuery>('todo/task/count')
export const queryTodoTasks = endpoint<PagedList<TodoTask>, TodoTaskQuery, Paging>('todo/task/list')
export const getTodoTask = endpoint<
  { task: Omit<TodoTask, 'executors'>; executors?: TodoTask['executors'] },
  void,
  { id: number }
>('todo/task/get')

export interface TodoTaskForm {
  task: { taskItem: number | ''; title: string; deadlineTime: number; description: string }
  executorIds: number[]
  /** 0: it is completed by hand. */
  isAuto: 0 | 1
}
export const addTodoTask = command<TodoTaskForm>('todo/task/add')
export const editTodoTask = command<TodoTaskForm & { task: { id: number } }>('todo/task/edit')

type TaskCommand = { id: number }
export const closeTodoTask = command<TaskCommand>('todo/task/close')
export const restartTodoTask = command<TaskCommand>('todo/task/restart')
export const finishTodoTask = command<TaskCommand>('todo/task/finish')
