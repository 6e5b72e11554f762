/*
 * Chooses the actions of a quotation by three things in turn: whether fees are audited at all,
 * whether the page is read-only, and the state of the quotation. Actions that show something go
 * through `open`; those that move the audit go through `run`, with `load` handed over as the next
 * step.
 */
import type { PermissionKey } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import type { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useUserStore } from '@/store/user'
import { revokeQuotation, submitQuotation, withdrawQuotation } from '../quotations/quotationAudit.api'
import { QUOTATION_STATE, type QuotationRecord } from '../quotations/quotations.api'

interface Page {
  /** The inquiry is over. */
  readonly: boolean
  run: ReturnType<typeof useDocumentEditor>['run']
  load: () => Promise<unknown>
  open: Record<'fees' | 'audit' | 'log', (quotationOrderId: number) => unknown>
}

/** What can be done with a quotation; a company without an audit of fees can change them at any time. */
export function quotationActions(quotation: QuotationRecord, { readonly, run, load, open }: Page) {
  const { quotationOrderId, state } = quotation
  const body = { quotationOrderId }
  const change: DocumentAction = {
    text: '修改费用',
    rights: ['quotationOrderEdit'],
    act: () => open.fees(quotationOrderId),
  }
  // Comes before the check of `readonly` and the state, so without an audit this one action is
  // there in every case.
  if (!useUserStore().switches.processFeeAudit) return [change]
  // Not even the log is offered then.
  if (readonly || state === QUOTATION_STATE.REVOKED) return []

  const log: DocumentAction = { text: '操作日志', act: () => open.log(quotationOrderId) }
  /** Moves the audit on; what is taken back is asked for first. */
  const move = (
    text: string,
    right: PermissionKey,
    request: typeof submitQuotation,
    done: string,
    question?: string,
  ): DocumentAction => ({
    text,
    rights: [right],
    // The request is wrapped in a function, so nothing is sent until `run` calls it, which leaves
    // room for the question before it.
    act: () => run({ question, confirmText: '确认', request: () => request({ body }), done, next: load }),
  })
  const submit = move('提交审核', 'quotationOrderEdit', submitQuotation, '提交成功')
  const withdraw = move('取消审核', 'quotationOrderEdit', withdrawQuotation, '取消审核成功', '确认取消审核？')
  const revoke = move(
    '撤销审核',
    'quotationOrderAuditDestroy',
    revokeQuotation,
    '撤销审核成功',
    '确认撤销审核？',
  )
  const audit: DocumentAction = {
    text: '审核',
    rights: ['quotationOrderAudit'],
    act: () => open.audit(quotationOrderId),
  }
  // The fees cannot be changed while they wait for the audit; they have to be withdrawn first.
  if (state === QUOTATION_STATE.WAIT_AUDIT) return [log, withdraw, audit]
  // The last branch takes every state that is left, so a quotation still to be priced and a
  // refused one get the same three actions.
  return state === QUOTATION_STATE.AGREED ? [log, revoke] : [log, change, submit]
}
