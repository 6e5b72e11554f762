import { ref, type Ref } from 'vue'
import { mayLose, useLeaveQuestion } from '@/navigation/unsaved'

/**
 * A sheet that asks before it drops what was typed: a tap beside it (`:before-close="mayClose"`), or the back key,
 * which its form hands to `close`. The form says whether something has changed.
 */
export function useAskedClose(shown: Ref<boolean>, question: string) {
  const isChanged = ref(false)
  useLeaveQuestion(() => shown.value && isChanged.value && question)
  const mayClose = () => mayLose(isChanged.value && question)

  async function close() {
    if (await mayClose()) shown.value = false
  }
  return { isChanged, mayClose, close }
}
