import { showToast } from 'vant'
import { computed, ref } from 'vue'
import { materialIssueAuditState, ORDERSTATE } from '@/common/states/documentStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { showDone } from '@/kit/overlay/showDone'
import { confirm } from '@/platform/dialogs'
import type { useFactoryActions } from '../factory/useFactoryActions'
import type { OrderHead } from '../factory/useOrderHead'
import { cancelIssueAudit, consentIssue, rejectIssue } from './issues.api'

const { AUDIT, REJECTAUDIT, REVOKE, WAITOUTBOUND: AGREED } = ORDERSTATE
const AUDIT_RIGHT = ['materialIssueOrderAudit'] as const

/** Somebody has to agree to an issue before anything leaves the warehouse. */
export function useIssueAudit(
  { kind, order, mayAudit }: OrderHead,
  { run, passes, checks, emptyLines, body }: ReturnType<typeof useFactoryActions>,
  load: () => Promise<unknown>,
) {
  const isWaiting = computed(() => order.value.state === AUDIT)

  async function consent() {
    if (!passes(checks())) return
    const confirmed = await confirm({
      title: '同意发料',
      message: '确认同意发料申请？',
      confirmButtonText: '同意发料',
    })
    if (!confirmed) return
    // Who agrees to one that was refused sees no switches: it keeps those that it was asked for with.
    const { isOut = 0, isRecycle = 0, isPick = 0 } = order.value.saved ?? {}
    const steps = isWaiting.value ? undefined : { isOut, isRecycle, isPick }
    await run({
      attachments: order.value.files,
      ...emptyLines(),
      request: () => consentIssue({ body: body(steps) }),
      done: '操作成功！',
      next: load,
    })
  }

  const rejecting = ref(false)
  /** The reason stays in its popup until it was sent. */
  async function reject(rejectCause: string) {
    if (!rejectCause.trim()) {
      showToast('拒绝理由不能为空！')
      return false
    }
    return rejectIssue({ body: { ordersSn: order.value.ordersSn, rejectCause } })
  }

  async function rejected() {
    await showDone('拒绝成功！')
    await load()
  }

  const cancel = () =>
    run({
      question: '将会取消该发料单',
      confirmText: '确认取消审核',
      request: () => cancelIssueAudit({ query: { ordersSn: order.value.ordersSn } }),
      done: '取消成功！',
      next: load,
    })

  const buttons = computed((): DocumentAction[] => {
    if (!isWaiting.value) return []
    const cancelling = { text: '取消审核', rights: kind.rights.edit, act: cancel }
    if (!mayAudit) return [cancelling]
    return [
      cancelling,
      { text: '拒绝发料', danger: true, rights: AUDIT_RIGHT, act: () => (rejecting.value = true) },
      { text: '同意发料', rights: AUDIT_RIGHT, act: consent },
    ]
  })

  return {
    isWaiting,
    buttons,
    consent,
    rejecting,
    reject,
    rejected,
    /** How it was decided; nothing of a draft, nor of what was revoked. */
    state: computed(() => {
      const { state } = order.value
      const decided = state > AGREED || state === ORDERSTATE.END ? AGREED : state
      return state === REVOKE ? undefined : materialIssueAuditState.find(({ val }) => val === decided)
    }),
    mayStillConsent: computed(() => order.value.state === REJECTAUDIT && mayAudit),
  }
}
