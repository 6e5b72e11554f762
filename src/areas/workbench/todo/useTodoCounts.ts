import { computed, onActivated, reactive, watch } from 'vue'
import { getBeforeNumDay, startOfDay } from '@/common/dates'
import { includeAuthoritySync } from '@/store/authority'
import { latestOnly } from '@/common/latestOnly'
import { countTodoTasks, TODO_TASK_STATE, type TodoTaskCounts } from './todo.api'

/** The user's pending tasks by deadline, counted each time the screen is shown. */
export function useTodoCounts() {
  const hasTodoListAuth = computed(
    () =>
      includeAuthoritySync(
        ['todoTaskGetScopeAll', 'todoTaskGetScope', 'todoTaskGetScopeSelfDepartment', 'todoTaskGetScopeSelf'],
        true,
      ).check,
  )
  const todoConfig = reactive<TodoTaskCounts>({
    overdueNumber: 0,
    todayNumber: 0,
    nearThreeDayNumber: 0,
    undoneNumber: 0,
  })

  const count = latestOnly(
    () =>
      countTodoTasks({
        body: {
          deadlineTimeBegin: startOfDay(getBeforeNumDay(30)),
          isInvalid: 0,
          searchKey: '',
          states: [TODO_TASK_STATE.PENDING],
        },
        hideLoading: true,
      }),
    ({ data }) => Object.assign(todoConfig, data),
  )
  const countIfAllowed = () => (hasTodoListAuth.value ? count() : undefined)
  onActivated(countIfAllowed)
  // Right after a login the rights arrive later than the screen.
  watch(hasTodoListAuth, countIfAllowed)

  return { hasTodoListAuth, todoConfig }
}
