import { computed, onActivated, shallowRef, watch } from 'vue'
import { includeAuthoritySync } from '@/store/authority'
import { latestOnly } from '@/common/requests/latestOnly'
import { useNewDay } from '@/kit/page/useNewDay'
import { countTodoTasks, type TodoTaskCounts } from './todo.api'
import { waitingTasks } from './todoFilter'

/** The user's pending tasks by deadline, counted each time the screen is shown. */
export function useTodoCounts() {
  const hasTodoListAuth = computed(
    () =>
      includeAuthoritySync(
        ['todoTaskGetScopeAll', 'todoTaskGetScope', 'todoTaskGetScopeSelfDepartment', 'todoTaskGetScopeSelf'],
        true,
      ).check,
  )
  /** Nothing until they are known. */
  const todoConfig = shallowRef<Partial<TodoTaskCounts>>()

  const count = latestOnly(
    () => countTodoTasks({ body: waitingTasks(), hideLoading: true }),
    ({ data }) => (todoConfig.value = data),
  )
  const countIfAllowed = () => (hasTodoListAuth.value ? count() : undefined)
  onActivated(countIfAllowed)
  useNewDay(countIfAllowed)
  // Right after a login the rights arrive later than the screen.
  watch(hasTodoListAuth, countIfAllowed)

  return { hasTodoListAuth, todoConfig }
}
