import { mayLose, useLeaveQuestion, type LeaveQuestion } from '@/navigation/unsaved'
import { useBackKey } from '@/navigation/useBackKey'

/**
 * Leaves a part that lies over a screen, by its back arrow or the back key. Whoever has something to lose there is
 * asked first: `const back = useAskedLeave(() => emit('back'), () => isChanged.value && '是否放弃修改？')`.
 */
export function useAskedLeave(leave: () => void, question: LeaveQuestion) {
  async function back() {
    if (await mayLose(question())) leave()
  }
  useBackKey(back)
  useLeaveQuestion(question)
  return back
}
