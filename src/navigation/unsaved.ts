import { confirmInRed } from '@/platform/dialogs'
import { isCacheable } from './keepAliveConfig'
import { currentScreen } from './router'
import { useWhileShown } from './useWhileShown'

/** What to ask before a form is lost; nothing as long as there is nothing to lose. */
export type LeaveQuestion = () => string | false | undefined

/** Of the forms in sight: the screen's own, and those that lie over it. */
const questions = new Set<LeaveQuestion>()

/** The back arrow asks by itself; with this, a link from outside does so too. */
export const useLeaveQuestion = (question: LeaveQuestion) => useWhileShown(questions, question)

/** Asks, if there is something to lose. */
export async function mayLose(question: ReturnType<LeaveQuestion>, leaveText = '离开') {
  return !question || confirmInRed(question, leaveText)
}

/** Whether the screen may give way to another that the user has not opened here. One that is kept alive may. */
export async function mayLeaveScreen() {
  if (isCacheable(currentScreen())) return true
  return mayLose([...questions].map(ask => ask()).findLast(Boolean))
}

/** Opens what a link in a form leads to, unless the user goes on with what he has entered there. */
export async function leaveFor(open: () => unknown) {
  if (await mayLeaveScreen()) await open()
}
