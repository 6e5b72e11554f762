import { TODO_TASK_STATE } from '@/areas/workbench/todo/todo.api'
import { endOfDay, formatTime } from '@/common/dates'
import { Collection } from '../collection'
import { now, userId } from '../company'

/** The kinds of tasks that documents raise. */
export const TASK_ITEM = {
  物料采购审核: 1,
  加工费审核: 2,
  费用报销审核: 3,
  工价审核: 4,
  汇报审核: 5,
  生产单交期: 6,
  外发回收: 7,
  物料入库: 8,
  物料发料: 9,
  物料盘点: 10,
  设计单节点: 11,
  生产请求单: 12,
  生产计划单: 13,
  成品返修: 14,
} as const

export interface TaskRule {
  /** The kind of task. */
  id: number
  taskName: string
  /** 0: no such task is raised. */
  state: number
  /** Days to do it in. */
  taskDuration: number
}

const rules = Object.entries(TASK_ITEM).map(([taskName, id]) => ({ id, taskName, state: 1, taskDuration: 1 }))
export const taskRules = new Collection<TaskRule>('待办规则', rules, () => true)

/** A document, by its business type and number or id. */
interface Reference {
  item: number
  key: string | number
}

export interface Task {
  id: number
  taskItem: number
  taskName: string
  title: string
  executorIds: number[]
  deadlineTime: number
  state: number
  isInvalid: 0 | 1
  createSourceItem: number
  createSourceKey: string
  /** Handling this document completes the task. */
  finishSourceItem: number
  finishSourceKey: string
  creatorId: number
  createTime: number
  finisherId?: number
  finishTime?: number
}

export const tasks = new Collection<Task>('待办任务')

export interface Message {
  /** The user's copy; `msgId` is the message itself. */
  id: number
  msgId: number
  userId: number
  msgTypeId: number
  name: string
  content: string
  createTime: number
  /** JSON text of the target. */
  msgKeyword: string
  isRead: 0 | 1
  isAlerted: 0 | 1
}

export const messages = new Collection<Message>('消息')

export const MESSAGE_TYPE = { AUDIT: 9, PRODUCTION: 10 } as const

interface Raised {
  taskItem: number
  executorIds: number[]
  source: Reference
  /** Where it is completed, if not on its source. */
  finish?: Reference
  /** What it is about; else the key of its source. */
  title?: string
  deadlineTime?: number
}

/** Gives people a task and tells them so, unless the company has switched its rule off. */
export function raiseTask({ taskItem, executorIds, source, finish = source, ...wishes }: Raised) {
  const { taskName, state, taskDuration } = taskRules.get(taskItem)
  if (!state) return
  const { title = String(source.key) } = wishes
  const { deadlineTime = endOfDay(now() + taskDuration * 24 * 60 * 60 * 1000) } = wishes
  const { id } = tasks.insert({
    taskItem,
    taskName,
    title,
    executorIds,
    deadlineTime,
    state: TODO_TASK_STATE.PENDING,
    isInvalid: 0,
    createSourceItem: source.item,
    createSourceKey: String(source.key),
    finishSourceItem: finish.item,
    finishSourceKey: String(finish.key),
    creatorId: userId(),
    createTime: now(),
  })
  const isAudit = taskName.endsWith('审核')
  for (const executorId of executorIds) {
    messages.insert({
      msgId: id,
      userId: executorId,
      msgTypeId: isAudit ? MESSAGE_TYPE.AUDIT : MESSAGE_TYPE.PRODUCTION,
      name: isAudit ? '待审核提示' : `${taskName}提醒`,
      content: `${taskName} ${title}，请在 ${formatTime(deadlineTime, 'M月D日')} 前处理`,
      createTime: now(),
      msgKeyword: JSON.stringify({ name: 'todoDetail', query: { id } }),
      isRead: 0,
      isAlerted: 0,
    })
  }
}

/** The document was handled: whoever had to is done. */
export function settleTasks(item: number, key: string | number) {
  const done = { state: TODO_TASK_STATE.COMPLETED, finisherId: userId(), finishTime: now() }
  for (const task of tasks.where({ finishSourceKey: String(key), finishSourceItem: item })) {
    if (task.state === TODO_TASK_STATE.PENDING) tasks.update(task.id, done)
  }
}
