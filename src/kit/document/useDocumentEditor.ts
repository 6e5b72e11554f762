import { showToast, type DialogOptions } from 'vant'
import { RequestError } from '@/api/client'
import type { UploadItem } from '@/common/attachments'
import type { PermissionKey } from '@/common/permissions'
import { goBack, whileHere } from '@/navigation/router'
import { mayLose, useLeaveQuestion } from '@/navigation/unsaved'
import { useBackKey } from '@/navigation/useBackKey'
import { ask, askInRed, leaveDialog } from '@/platform/dialogs'
import { includeAuthorityAsync } from '@/store/authority'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'
import { showField } from '../fields/showField'
import { showDone } from '../overlay/showDone'
import { tellGivenUp, useInSight } from '../page/useInSight'
import { useLateChanges } from '../page/useLateChanges'
import { loadsAsForm, renewing } from '../page/useLoad'
import { isAttachmentUploading } from '../upload/isAttachmentUploading'
import { useOnce, type MayOverwrite } from '../useOnce'

/** What must hold, and what to say when it does not. */
export type Check = [holds: unknown, text: string]

interface Question {
  /** The server may have to say first what there is to ask; nothing goes on at once. */
  question?: string | (() => Promise<DialogOptions['message']>)
  confirmText?: string
  /** Asked in blue: goods go on their way. Red warns of what is lost. */
  isForward?: boolean
  /** Told when the user thinks better of it. */
  cancelled?: string
}

/** One thing that happens to a document: it is saved, submitted, revoked, deleted, stored. */
interface Step<Reply> extends Question {
  /** The first that fails is told and ends it. */
  checks?: () => Check[]
  /** Waits until these are uploaded. */
  attachments?: readonly UploadItem[]
  mayOverwrite?: MayOverwrite
  request: () => Promise<Reply>
  /** Who may not see the result goes back instead, and the list stays as it is. */
  viewRight?: PermissionKey
  /** The list has to load anew, as for a document that it does not hold yet. */
  refresh?: boolean
  /** Success text, and how long it stays. */
  done?: string
  duration?: number
  /** Loads the document again or opens another screen; back unless told otherwise. */
  next?: (reply: Reply) => unknown
}

interface Options {
  /** Closes the popup that holds the document; without one, its screen is left. */
  back?: () => unknown
  /**
   * Of a document that is only read here: a refused step loads it anew, since somebody else has changed it, and so
   * does what was sent before it opened and is answered now.
   */
  load?: () => Promise<unknown>
  /** The list that shows such documents. */
  list?: RefreshList
  /** Asked before the document is left; nothing to ask leaves at once. */
  leaveQuestion?: () => string | undefined
  leaveText?: string
  /** Takes back what the server keeps of a document that is left unsaved. */
  discard?: () => Promise<unknown>
}

/** The life of a document on its screen, one step at a time; a refused request leaves the form as it is. */
export function useDocumentEditor({
  back = goBack,
  load,
  list,
  leaveQuestion,
  leaveText,
  discard,
}: Options = {}) {
  const { busy, once, send } = useOnce({ load })
  const isInSight = useInSight()
  if (load) useLateChanges(load)

  /** For a step that sends nothing, such as opening a picker. */
  function passes(checks: readonly Check[]) {
    const fault = checks.find(([holds]) => !holds)
    if (fault) {
      showToast(fault[1])
      showField(fault[1])
    }
    return !fault
  }

  async function isAgreed({ question, confirmText = '确定', isForward, cancelled }: Question) {
    const message = typeof question === 'function' ? await question() : question
    if (!isInSight()) {
      tellGivenUp()
      return false
    }
    if (!message) return true
    const answer = await (isForward
      ? ask({ message, confirmButtonText: confirmText })
      : askInRed(message, confirmText))
    if (answer === 'cancel' && cancelled) showToast(cancelled)
    return answer === 'confirm'
  }

  async function take<Reply>(step: Step<Reply>) {
    const { checks, attachments, request, viewRight, refresh, done, duration, next = back } = step
    if (checks && !passes(checks())) return
    if (isAttachmentUploading(attachments)) return
    if (!(await isAgreed(step))) return

    const isHere = whileHere()
    const goOn = async (reply: Reply) => {
      const mayView = !viewRight || (await includeAuthorityAsync(viewRight)).check
      if (list && refresh && mayView) useRefreshOrderStore()[list].refresh = true
      // Some replies bring their own message, which has been shown.
      if (done && !Object(reply).action) await showDone(done, duration)
      // Whoever has left meanwhile stays where he is, and may come back to the form.
      if (!isHere() || !isInSight()) return load !== undefined
      // Whoever is about to leave without saving is asked no more: it is saved.
      leaveDialog()
      await (mayView ? renewing(next) : back)(reply)
      return true
    }
    await send(request, goOn, step.mayOverwrite)
  }

  /** The back arrow and the back key. */
  async function leave() {
    const question = leaveQuestion?.()
    if (!(await mayLose(question, leaveText))) return
    // What is being saved must not be taken away before it is.
    if (question && !busy.value) {
      try {
        await discard?.()
      } catch (error) {
        // A refusal says that somebody else has posted or deleted it: nothing is left to clear up.
        if (!(error instanceof RequestError && error.reply)) throw error
      }
    }
    back()
  }
  useBackKey(leave)
  if (leaveQuestion) useLeaveQuestion(leaveQuestion)
  if (leaveQuestion || !load) loadsAsForm()

  /** What a screen asks the server first may take so long that the user has left. */
  const run = <Reply>(step: Step<Reply>) => once(async () => (isInSight() ? take(step) : tellGivenUp()))

  return { busy, run, passes, leave }
}
