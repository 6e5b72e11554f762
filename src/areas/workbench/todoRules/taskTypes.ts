import { listTodoRules } from './todoRules.api'

/** The kinds of tasks: one for each rule. */
export async function taskTypes() {
  const { data } = await listTodoRules({ hideLoading: true })
  return data.configs.map(({ taskItem, taskName }) => ({ id: taskItem, name: taskName }))
}
