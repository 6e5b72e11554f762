import { countTodoTasks, type TodoTaskQuery } from '@/areas/workbench/todo/todo.api'
import { endOfDay, startOfDay } from '@/common/dates'
import { raiseTask, TASK_ITEM, tasks, type Task } from '../books/tasks'
import { staff } from '../organisation/staff'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { scene } from '../story'

const DAY = 24 * 60 * 60 * 1000

/** Deadlines in days from today, so that every start shows a factory in the middle of its work. */
const waiting: [taskName: keyof typeof TASK_ITEM, sn: string, title: string, login: string, due: number][] = [
  ['物料采购审核', 'WLCG260301', '永盛纺织 32支精梳棉汗布 1,280 kg', 'owner', -2],
  ['物料采购审核', 'WLCG260306', '恒达辅料 5号尼龙拉链 3,600 条', 'owner', 0],
  ['生产单交期', 'SC260311', '男装翻领短袖 2,400 件', 'zhoumin', -1],
  ['生产单交期', 'SC260315', '童装卫衣套装 1,800 套', 'hexiaolin', 1],
  ['生产单交期', 'SC260322', '女装A字半身裙 960 件', 'zhoumin', 6],
  ['外发回收', 'WF260307', '顺兴绣花厂 前幅绣花 1,200 片', 'hexiaolin', 2],
  ['物料入库', 'WLDRK260312', '永盛纺织 1+1罗纹 160 kg', 'storekeeper', 0],
  ['物料发料', 'WLFL260310', '寮步小雅童装加工厂 童装卫衣套装', 'storekeeper', 1],
  ['物料盘点', 'WLPD260303', '面辅料仓 月度盘点', 'storekeeper', 9],
]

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

/** All tasks, those of the user's department or the user's own, as the role allows. */
function visibleTo({ userId, permissions }: Session) {
  if (!permissions.some(key => key.startsWith('todoTaskGetScope'))) refuse('您没有该操作的权限')
  if (permissions.includes('todoTaskGetScopeAll')) return tasks.all()
  const { departmentId } = staff.get(userId)
  const withDepartment = permissions.includes('todoTaskGetScopeSelfDepartment')
  const isNear = (id: number) =>
    id === userId || (withDepartment && staff.find(id)?.departmentId === departmentId)
  return tasks.all().filter(({ executorIds }) => executorIds.some(isNear))
}

function matches(task: Task, query: TodoTaskQuery) {
  const { searchKey, states = [], isInvalid, deadlineTimeBegin = 0, deadlineTimeEnd = Infinity } = query
  return (
    (!searchKey || `${task.taskName} ${task.title}`.includes(searchKey)) &&
    (!states.length || states.includes(task.state)) &&
    (isInvalid === undefined || task.isInvalid === isInvalid) &&
    task.deadlineTime >= deadlineTimeBegin &&
    task.deadlineTime <= deadlineTimeEnd
  )
}

serve(countTodoTasks, ({ body, session }) => {
  const found = visibleTo(session).filter(task => matches(task, body))
  const due = (from: number, to: number) =>
    found.filter(({ deadlineTime }) => deadlineTime >= from && deadlineTime <= to).length
  return {
    overdueNumber: due(0, startOfDay() - 1),
    todayNumber: due(startOfDay(), endOfDay()),
    nearThreeDayNumber: due(startOfDay(), endOfDay(Date.now() + 2 * DAY)),
    undoneNumber: found.length,
  }
})
