/*
 * Serves the to-do tasks of the workbench and fills in examples at load. Whatever reads or changes
 * an existing task starts from visibleTo, which narrows the tasks by the session's permissions.
 * From there found filters and searches for the counts and the list, while taskOf picks a single
 * task to show, edit or move. Input from the form passes through entered, and a change is written
 * only after the task's state has been checked.
 */
import {
  addTodoTask,
  closeTodoTask,
  countTodoTasks,
  editTodoTask,
  finishTodoTask,
  getTodoTask,
  queryTodoTasks,
  restartTodoTask,
  TODO_TASK_STATE,
  type TodoTaskForm,
  type TodoTaskQuery,
} from '@/areas/workbench/todo/todo.api'
import { DAY, endOfDay, startOfDay } from '@/common/dates'
import { changeTask, giveTask, raiseTask, TASK_ITEM, taskRules, tasks, type Task } from '../books/tasks'
import { between, page, search } from '../collection'
import { now } from '../company'
import { staff, staffName } from '../organisation/staff'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { scene } from '../story'

/** What nobody but a person can call done. */
const BY_HAND = {
  taskItem: 0,
  taskName: '自定义类型',
  title: '自定义类型',
  isManualFinish: 1,
  createSource: '手动新增',
  createSourceItem: 1030,
  createSourceKey: '',
  finishSourceItem: 1030,
  finishSourceKey: '',
} as const

/** Deadlines in days from today, so that every start shows a factory in the middle of its work. */
const waiting: [taskName: keyof typeof TASK_ITEM, sn: string, title: string, login: string, due: number][] = [
  ['生产单交期', 'SC260311', '男装翻领短袖 2,400 件', 'zhoumin', -1],
  ['生产单交期', 'SC260315', '童装卫衣套装 1,800 套', 'hexiaolin', 1],
  ['生产单交期', 'SC260322', '女装A字半身裙 960 件', 'zhoumin', 6],
  ['外发回收', 'WF260307', '顺兴绣花厂 前幅绣花 1,200 片', 'hexiaolin', 2],
  ['物料入库', 'WLDRK260312', '永盛纺织 1+1罗纹 160 kg', 'storekeeper', 0],
  ['物料发料', 'WLFL260310', '寮步小雅童装加工厂 童装卫衣套装', 'storekeeper', 1],
  ['物料盘点', 'WLPD260303', '面辅料仓 月度盘点', 'storekeeper', 9],
]

// A due of -1 ends yesterday and so shows as overdue, 0 ends today, and 9 lies beyond the three
// days that are counted as near.
for (const [taskName, key, title, login, due] of waiting) {
  scene(-1, 'owner', () => {
    raiseTask({
      taskItem: TASK_ITEM[taskName],
      executorIds: staff.where({ loginName: login }).map(({ id }) => id),
      source: { item: 0, key },
      title: `${key}，${title}`,
      deadlineTime: endOfDay(Date.now() + due * DAY),
    })
  })
}

/** Some are done, given up, or not needed any more. */
const over: [title: string, login: string, due: number, changes: Partial<Task>][] = [
  ['通知顺兴绣花厂来取前幅', 'zhoumin', -3, { state: TODO_TASK_STATE.COMPLETED, finisherId: 4 }],
  ['找回借出的衣架样板', 'storekeeper', -5, { state: TODO_TASK_STATE.CLOSED, closerId: 1 }],
  ['催客户确认产前样', 'hexiaolin', -1, { isInvalid: 1, invalidCause: '关联的单据已被删除' }],
]
scene(-1, 'owner', () => {
  for (const [description, login, due, changes] of over) {
    const executorIds = staff.where({ loginName: login }).map(({ id }) => id)
    const id = giveTask({
      ...BY_HAND,
      description,
      executorIds,
      deadlineTime: endOfDay(Date.now() + due * DAY),
    })
    // The task is given first and its ending laid over it by id. Both times are written whichever
    // way it ended; state, isInvalid and the person's id tell the ways apart.
    changeTask(id, { ...changes, finishTime: now(), closeTime: now() })
  }
})

/** All tasks, those of the user's department or the user's own, as the role allows. */
function visibleTo({ userId, permissions }: Session) {
  // Any key with this beginning lets the user in, and the particular key sets how far he sees: All
  // gives all tasks, SelfDepartment adds those of colleagues, and any other leaves his own.
  if (!permissions.some(key => key.startsWith('todoTaskGetScope'))) refuse('您没有该操作的权限')
  if (permissions.includes('todoTaskGetScopeAll')) return tasks.all()
  const { departmentId } = staff.get(userId)
  const withDepartment = permissions.includes('todoTaskGetScopeSelfDepartment')
  const isNear = (id: number) =>
    id === userId || (withDepartment && staff.find(id)?.departmentId === departmentId)
  // One near executor is enough: a task for users 4 and 9 is shown to user 4, and with the
  // department's scope also to the colleagues of user 9.
  return tasks.all().filter(({ executorIds }) => executorIds.some(isNear))
}

/**
 * Adds to the stored ids the names to show. A task finished by hand gets fixed words as its
 * finishRule; for others the text comes from the rule of their taskItem and is undefined if there
 * is no such rule.
 */
function shown(task: Task) {
  const { executorIds, creatorId, finisherId, closerId, isManualFinish, taskItem } = task
  return {
    ...task,
    creatorName: staffName(creatorId),
    finisherName: staffName(finisherId),
    closerName: staffName(closerId),
    finishRule: isManualFinish ? '手动完成' : taskRules.find(taskItem)?.finishRule,
    executors: executorIds.map(id => ({ belongerId: id, belongerName: staffName(id) })),
  }
}

/**
 * A condition that is left out lets the task through. An empty states list counts as left out too,
 * whereas an empty taskItems, executorIds or creatorIds matches nothing. A task without a finish
 * or close time is tested as time 0.
 */
function matches(task: Task, query: TodoTaskQuery) {
  const { states = [], isInvalid, taskItems, executorIds, creatorIds } = query
  return (
    (!states.length || states.includes(task.state)) &&
    (isInvalid === undefined || task.isInvalid === isInvalid) &&
    (!taskItems || taskItems.includes(task.taskItem)) &&
    (!executorIds || executorIds.some(id => task.executorIds.includes(id))) &&
    (!creatorIds || creatorIds.includes(task.creatorId)) &&
    between(task.deadlineTime, query.deadlineTimeBegin, query.deadlineTimeEnd) &&
    between(task.createTime, query.createTimeBegin, query.createTimeEnd) &&
    between(task.finishTime ?? 0, query.finishTimeBegin, query.finishTimeEnd) &&
    between(task.closeTime ?? 0, query.closeTimeBegin, query.closeTimeEnd)
  )
}

/**
 * names joins the executors' names into one text, so that search can treat them as a field like
 * the title and a task is found by who has to do it.
 */
function found(query: TodoTaskQuery, session: Session) {
  const rows = visibleTo(session)
    .filter(task => matches(task, query))
    .map(task => ({ ...shown(task), names: task.executorIds.map(staffName).join() }))
  return search(rows, query.searchKey, 'taskName', 'title', 'description', 'names')
}

serve(countTodoTasks, ({ body, session }) => {
  const rows = found(body, session)
  // Both ends count, and the spans overlap: with deadlines yesterday, today, in two days and in
  // six, overdue is 1, today 1, near three days 2 and undone 4. The last is the number of rows
  // found, whatever states the query asked for.
  const due = (from: number, to: number) =>
    rows.filter(({ deadlineTime }) => deadlineTime >= from && deadlineTime <= to).length
  return {
    overdueNumber: due(0, startOfDay() - 1),
    todayNumber: due(startOfDay(), endOfDay()),
    nearThreeDayNumber: due(startOfDay(), endOfDay(Date.now() + 2 * DAY)),
    undoneNumber: rows.length,
  }
})

serve(queryTodoTasks, ({ body, query, session }) =>
  page(
    found(body, session).toSorted((a, b) => a.deadlineTime - b.deadlineTime),
    query,
  ),
)

/** The task, for whoever may see it. */
const taskOf = (id: number, session: Session) =>
  visibleTo(session).find(task => task.id === Number(id)) ?? refuse('待办任务不存在或已删除')

serve(getTodoTask, ({ query, session }) => {
  // The executors are sent beside the task and not inside it. taskOf gives the same refusal for a
  // task that is missing and for one that the user may not see.
  const { executors, ...task } = shown(taskOf(query.id, session))
  return { task, executors }
})

/**
 * The strict comparison has to come first, since !taskItem also holds for 0, the custom type,
 * which is a valid choice. Only the custom type needs a description; other tasks carry the name of
 * their rule.
 */
function entered({ task, executorIds }: TodoTaskForm) {
  const { taskItem, description, deadlineTime } = task
  if (taskItem === '') refuse('请选择待办类型')
  if (!taskItem && !description.trim()) refuse('请输入待办描述')
  if (!executorIds.length) refuse('请选择执行人')
  return { taskItem: Number(taskItem), description, deadlineTime, executorIds }
}

serve(addTodoTask, ({ body }) => {
  const fields = entered(body)
  const taskName = taskRules.find(fields.taskItem)?.taskName ?? BY_HAND.taskName
  // Later spreads win, so the chosen taskItem replaces the 0 of BY_HAND, and the rule's name its
  // name and title. isManualFinish stays 1 even for a type that has a rule.
  giveTask({ ...BY_HAND, ...fields, taskName, title: taskName })
  return null
})

serve(editTodoTask, ({ body, session }) => {
  const { description, deadlineTime, executorIds } = entered(body)
  const { id, state, isInvalid } = taskOf(body.task.id, session)
  if (state !== TODO_TASK_STATE.PENDING || isInvalid) refuse('该待办已处理，不能编辑')
  // The form's type is checked by entered but not written, so a task keeps the type it was given.
  changeTask(id, { description, deadlineTime, executorIds })
  return null
})

/**
 * The command, the state it starts from and the state it leads to. A closed task can be restarted;
 * from COMPLETED no move leads on.
 */
const moves = [
  [closeTodoTask, TODO_TASK_STATE.PENDING, TODO_TASK_STATE.CLOSED],
  [restartTodoTask, TODO_TASK_STATE.CLOSED, TODO_TASK_STATE.PENDING],
  [finishTodoTask, TODO_TASK_STATE.PENDING, TODO_TASK_STATE.COMPLETED],
] as const
for (const [command, from, to] of moves) {
  serve(command, ({ body, session }) => {
    const { id, state, isInvalid } = taskOf(body.id, session)
    // The stored state is compared, not one sent along, so finishing a task a second time is
    // refused: it is COMPLETED by then, no longer PENDING.
    if (state !== from || isInvalid) refuse('该待办的状态已改变，请刷新')
    const { userId } = session
    // Spreading false adds nothing, so a restart passes on the new state alone, without touching
    // who closed the task or when.
    changeTask(id, {
      state: to,
      ...(to === TODO_TASK_STATE.CLOSED && { closerId: userId, closeTime: now() }),
      ...(to === TODO_TASK_STATE.COMPLETED && { finisherId: userId, finishTime: now() }),
    })
    return null
  })
}
