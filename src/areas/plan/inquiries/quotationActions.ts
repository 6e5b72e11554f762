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
  opened: {
    fees: { open(quotation: QuotationRecord): unknown }
    audit: { open(quotation: QuotationRecord): unknown }
    log: { open(quotationOrderId: number): unknown }
  }
}

/** What can be done with a quotation; a company without an audit of fees can change them at any time. */
export function quotationActions(quotation: QuotationRecord, { readonly, run, load, opened }: Page) {
  const { quotationOrderId, state } = quotation
  const body = { quotationOrderId }
  const change: DocumentAction = {
    text: '修改费用',
    rights: ['quotationOrderEdit'],
    act: () => opened.fees.open(quotation),
  }
  if (!useUserStore().switches.processFeeAudit) return [change]
  if (readonly || state === QUOTATION_STATE.REVOKED) return []

  const log: DocumentAction = { text: '操作日志', act: () => opened.log.open(quotationOrderId) }
  const submit: DocumentAction = {
    text: '提交审核',
    rights: ['quotationOrderEdit'],
    act: () => run({ request: () => submitQuotation({ body }), done: '提交成功', next: load }),
  }
  const withdraw: DocumentAction = {
    text: '取消审核',
    rights: ['quotationOrderEdit'],
    act: () =>
      run({
        question: '确认取消审核？',
        confirmText: '确认',
        request: () => withdrawQuotation({ body }),
        done: '取消审核成功',
        next: load,
      }),
  }
  const revoke: DocumentAction = {
    text: '撤销审核',
    rights: ['quotationOrderAuditDestroy'],
    act: () =>
      run({
        question: '确认撤销审核？',
        confirmText: '确认',
        request: () => revokeQuotation({ body }),
        done: '撤销审核成功',
        next: load,
      }),
  }
  const audit: DocumentAction = {
    text: '审核',
    rights: ['quotationOrderAudit'],
    act: () => opened.audit.open(quotation),
  }
  if (state === QUOTATION_STATE.WAIT_AUDIT) return [log, withdraw, audit]
  return state === QUOTATION_STATE.AGREED ? [log, revoke] : [log, change, submit]
}
