import { command, endpoint } from '@/api/endpoint'
import type { TodoTaskExecutor } from '../todo/todo.api'

/** How tasks of one kind arise; its texts are only shown. */
export interface TodoRule {
  /** The kind of task. */
  taskItem: number
  taskName: string
  /** 1 on, 0 off. */
  state: number
  explain?: string
  /** 1: the company sets how many days there are, from the day of the task on. */
  isNeedDefineDuration: 0 | 1
  taskDuration?: number | ''
  durationExplain?: string
  /** 1: the company sets who does them. */
  isNeedDefineBelonger: 0 | 1
  belongerExplain?: string
  finishRule?: string
  invalidRule?: string
}

export const listTodoRules = endpoint<{ configs: TodoRule[] }>('todo/config/listAll')

export const getTodoRule = endpoint<
  {
    config: TodoRule
    departments?: TodoTaskExecutor[] | null
    users?: TodoTaskExecutor[] | null
    /** Those who have to do with the document, such as its follower. */
    customizeTypes?: Pick<TodoTaskExecutor, 'belongerId'>[] | null
  },
  void,
  { taskItem: number }
>('todo/config/get')

interface TodoRuleForm {
  config: Pick<TodoRule, 'taskItem' | 'state' | 'taskDuration'>
  userIds?: number[]
  departmentIds?: number[]
  customizeTypes?: number[]
}
export const editTodoRule = command<TodoRuleForm>('todo/config/edit')
