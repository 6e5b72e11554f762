import { TODO_TASK_STATE, type TodoTask } from '@/areas/workbench/todo/todo.api'
import type { TodoRule } from '@/areas/workbench/todoRules/todoRules.api'
import { DAY, endOfDay, formatTime } from '@/common/dates'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { staff } from '../organisation/staff'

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
  生产请求单: 54,
  生产计划单: 55,
  成品返修: 56,
} as const

export interface TaskRule extends TodoRule {
  /** The kind of task. */
  id: number
  taskDuration: number
  /** Who gets them; whoever has to do with the document while nobody is chosen. */
  departmentIds: number[]
  userIds: number[]
  customizeTypes: number[]
}

const rules = Object.entries(TASK_ITEM).map(([taskName, id]): TaskRule => {
  const isAudit = taskName.endsWith('审核')
  const noun = taskName.replace('审核', '')
  return {
    id,
    taskItem: id,
    taskName,
    state: 1,
    explain: isAudit ? `${noun}提交审核后，提醒审核人处理` : `有${noun}需要处理时，提醒相关员工`,
    isNeedDefineDuration: taskName === '生产单交期' ? 0 : 1,
    taskDuration: 1,
    durationExplain: taskName === '生产单交期' ? '到生产单的交货日期为止' : undefined,
    isNeedDefineBelonger: isAudit ? 0 : 1,
    belongerExplain: isAudit ? '有审核权限的员工' : undefined,
    finishRule: isAudit ? `${noun}审核通过或被驳回` : `${noun}处理完成`,
    invalidRule: `${noun}被撤销或删除`,
    departmentIds: [],
    userIds: [],
    customizeTypes: [],
  }
})
export const taskRules = new Collection<TaskRule>('待办规则', rules, () => true)

/** A document, by its business type and number or id. */
interface Reference {
  item: number
  key: string | number
}

export interface Task extends Omit<
  TodoTask,
  'executors' | 'creatorName' | 'finisherName' | 'closerName' | 'finishRule'
> {
  executorIds: number[]
  creatorId: number
  finisherId?: number
  closerId?: number
  updateTime: number
}

export const tasks = new Collection<Task>('待办任务')

export const changeTask = (id: number, changes: Partial<Task>) =>
  tasks.update(id, { ...changes, updateTime: now() })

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

/** Enters a task and tells those who have to do it. */
export function giveTask(
  task: Omit<Task, 'id' | 'state' | 'isInvalid' | 'creatorId' | 'createTime' | 'updateTime'>,
) {
  const { taskName, title, description, deadlineTime, executorIds } = task
  const { id } = tasks.insert({
    ...task,
    state: TODO_TASK_STATE.PENDING,
    isInvalid: 0,
    creatorId: userId(),
    createTime: now(),
    updateTime: now(),
  })
  const isAudit = taskName.endsWith('审核')
  const subject = title === taskName && description ? description : title
  for (const executorId of executorIds) {
    messages.insert({
      msgId: id,
      userId: executorId,
      msgTypeId: isAudit ? MESSAGE_TYPE.AUDIT : MESSAGE_TYPE.PRODUCTION,
      name: isAudit ? '待审核提示' : `${taskName}提醒`,
      content: `${taskName} ${subject}，请在 ${formatTime(deadlineTime, 'M月D日')} 前处理`,
      createTime: now(),
      msgKeyword: JSON.stringify({ name: 'todoDetail', query: { id } }),
      isRead: 0,
      isAlerted: 0,
    })
  }
  return id
}

/** Whom the company has chosen for tasks of this kind. */
function chosenExecutors({ departmentIds, userIds }: TaskRule) {
  return staff
    .where({ status: 1 })
    .filter(({ id, departmentId = 0 }) => userIds.includes(id) || departmentIds.includes(departmentId))
    .map(({ id }) => id)
}

/** A document needs somebody's work, unless the company has switched its rule off. */
export function raiseTask({ taskItem, executorIds, source, finish = source, ...wishes }: Raised) {
  const rule = taskRules.get(taskItem)
  if (!rule.state) return
  const { title = String(source.key) } = wishes
  const { deadlineTime = endOfDay(now() + rule.taskDuration * DAY) } = wishes
  const chosen = chosenExecutors(rule)
  return giveTask({
    taskItem,
    taskName: rule.taskName,
    title,
    description: rule.taskName,
    executorIds: chosen.length ? chosen : executorIds,
    deadlineTime,
    isManualFinish: 0,
    createSource: title.split('，')[0],
    createSourceItem: source.item,
    createSourceKey: String(source.key),
    finishSourceItem: finish.item,
    finishSourceKey: String(finish.key),
  })
}

const waitingFor = (item: number, key: string | number) =>
  tasks.where({
    finishSourceKey: String(key),
    finishSourceItem: item,
    state: TODO_TASK_STATE.PENDING,
    isInvalid: 0,
  })

/** The document was handled: whoever had to is done, or one of them. */
export function settleTasks(item: number, key: string | number, executorId?: number) {
  const done = { state: TODO_TASK_STATE.COMPLETED, finisherId: userId(), finishTime: now() }
  for (const { id, executorIds } of waitingFor(item, key))
    if (executorId === undefined || executorIds.includes(executorId)) changeTask(id, done)
}

/** The document was taken back: nobody has to handle it any more. */
export function lapseTasks(item: number, key: string | number) {
  for (const { id } of waitingFor(item, key)) changeTask(id, { isInvalid: 1, invalidCause: '单据已撤回' })
}
