import { showToast } from 'vant'
import { onScopeDispose, ref } from 'vue'
import type { UploadItem } from '@/common/attachments'
import type { PermissionKey } from '@/common/permissions'
import { routeBackHandlers } from '@/navigation/routeBackHandlers'
import { goBack } from '@/navigation/router'
import { askInRed } from '@/platform/dialogs'
import { includeAuthorityAsync } from '@/store/authority'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'
import { showDone } from '../overlay/showDone'
import { isAttachmentUploading } from '../upload/isAttachmentUploading'

/** What must hold, and what to say when it does not. */
export type Check = [holds: unknown, text: string]

interface Step<Reply> {
  request: () => Promise<Reply>
  /** Success text, and how long it stays; empty says nothing. */
  done?: string
  duration?: number
  /** What the screen does then: load again, go on to another screen, go back. */
  next?: (reply: Reply) => unknown
}

interface Save<Reply> extends Step<Reply> {
  /** In this order; the first that fails is told and ends it. */
  checks?: () => Check[]
  /** Saving waits until these are uploaded. */
  attachments?: readonly UploadItem[]
  /** Whether the list has to load anew, for example only for a document that had no number yet. */
  refresh?: boolean
}

interface Action<Reply> extends Step<Reply> {
  /** May first ask the server what to ask the user; without a question nothing happens. */
  question: string | (() => Promise<string | undefined>)
  confirmText: string
  /** Told when the user thinks better of it. */
  cancelled?: string
}

interface Options {
  /** New or a draft. */
  editable: () => boolean
  /** Asked before an editable document is left; none leaves unasked. */
  leaveQuestion?: () => string
  leaveText?: string
  /** The list that shows such documents. */
  list?: RefreshList
  /** Who may not see the saved document goes back instead, and the list stays as it is. */
  viewRight?: PermissionKey
}

/** The life of a document on its screen: save, submit, revoke, delete, leave. One thing at a time. */
export function useDocumentEditor({ editable, leaveQuestion, leaveText = '离开', list, viewRight }: Options) {
  const busy = ref(false)

  async function once(work: () => Promise<void>) {
    if (busy.value) return
    busy.value = true
    try {
      await work()
    } finally {
      busy.value = false
    }
  }

  async function finish<Reply>({ done, duration, next = goBack }: Step<Reply>, reply: Reply) {
    if (done) await showDone(done, duration)
    await next(reply)
  }

  /** Drafts and submits; a refused request leaves the form as it is. */
  const save = <Reply>(step: Save<Reply>) =>
    once(async () => {
      const failed = step.checks?.().find(([holds]) => !holds)
      if (failed) return void showToast(failed[1])
      if (isAttachmentUploading(step.attachments)) return

      const reply = await step.request()
      const mayView = !viewRight || (await includeAuthorityAsync(viewRight)).check
      if (mayView && list && step.refresh !== false) useRefreshOrderStore().SET_REFRESH(list, true)
      await finish(mayView ? step : { ...step, next: goBack }, reply)
    })

  /** Revokes, deletes, stores everything in or out: only after a question. */
  const act = <Reply>(step: Action<Reply>) =>
    once(async () => {
      const question = typeof step.question === 'string' ? step.question : await step.question()
      if (question === undefined) return
      const answer = await askInRed(question, step.confirmText)
      if (answer === 'confirm') await finish(step, await step.request())
      else if (answer === 'cancel' && step.cancelled) showToast(step.cancelled)
    })

  /** The back arrow and the back key. */
  async function leave() {
    const question = editable() ? leaveQuestion?.() : undefined
    if (!question || (await askInRed(question, leaveText)) === 'confirm') goBack()
  }

  const release = routeBackHandlers.register(leave)
  onScopeDispose(() => release?.())

  return { busy, save, act, leave }
}
