/*
 * Lists the rules for tasks, reads one by its taskItem and stores changes to it. A rule holds
 * departments and users as ids; reading adds their names, and editing writes the ids back.
 */
import { editTodoRule, getTodoRule, listTodoRules } from '@/areas/workbench/todoRules/todoRules.api'
import { taskRules } from '../books/tasks'
import { departments } from '../organisation/departments'
import { staff } from '../organisation/staff'
import { refuse, serve } from '../serve'

serve(listTodoRules, () => ({ configs: taskRules.all() }))

serve(getTodoRule, ({ query }) => {
  const config = taskRules.get(query.taskItem)
  // Serves departments and staff alike, as it needs only find and a name. An id that is not found
  // keeps its place with a blank name.
  const named = (ids: number[], rows: { find(id: number): { name: string } | undefined }) =>
    ids.map(id => ({ belongerId: id, belongerName: rows.find(id)?.name ?? '' }))
  return {
    config,
    departments: named(config.departmentIds, departments),
    users: named(config.userIds, staff),
    customizeTypes: config.customizeTypes.map(belongerId => ({ belongerId })),
  }
})

serve(editTodoRule, ({ body }) => {
  const { config, userIds = [], departmentIds = [], customizeTypes = [] } = body
  const { taskItem, state, taskDuration } = config
  const rule = taskRules.get(taskItem)
  // A duration left out keeps the rule's own. '3' becomes 3 and passes; 0, 1.5 and text that is no
  // number are refused before anything is written.
  const days = Number(taskDuration ?? rule.taskDuration)
  if (!Number.isInteger(days) || days < 1) refuse('请输入待办时长')
  taskRules.update(rule.id, { state, taskDuration: days, userIds, departmentIds, customizeTypes })
  return null
})
