/*
 * Takes quotations through pricing and audit and keeps a log of the steps. A move first checks the
 * state the quotation is in, then updates the stored record and only then logs the step, so that
 * the log shows the result. Pricing goes through quote, which also tells the registered listeners
 * which inquiry was priced, while the audit endpoints share serveMove. The step query reads the
 * same log back in reverse and adds the texts and names for display.
 */
import {
  consentToQuotation,
  editQuotation,
  queryQuotationSteps,
  rejectQuotation,
  revokeQuotation,
  submitQuotation,
  withdrawQuotation,
  type QuotationStep,
} from '@/areas/plan/quotations/quotationAudit.api'
import { QUOTATION_STATE } from '@/areas/plan/quotations/quotations.api'
import { processFeeAuditLogState } from '@/common/states/documentStates'
import type { Endpoint } from '@/api/endpoint'
import type { ApiResponse } from '@/api/reply'
import type { PermissionKey } from '@/common/permissions'
import { Collection, page } from '../collection'
import { now, userId } from '../company'
import { switches } from '../companyConfig'
import { staffName } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { quotations, type StoredQuotation } from './quotations'

const { WAIT_QUOTE, WAIT_AUDIT, AGREED, REFUSED, REVOKED } = QUOTATION_STATE

/**
 * Keeps the handler's id and the bare operate number; the handler's name and the step's text are
 * looked up when the steps are queried.
 */
interface Step extends Omit<QuotationStep, 'handlerName' | 'operateStr'> {
  quotationId: number
  handlerId: number
}
const steps = new Collection<Step>('审核记录')

/** Kept with the quotation as it stands after it. */
export function noteStep(id: number, operate: number, said: Pick<Step, 'remark' | 'attachments'> = {}) {
  const { remark, attachments } = said
  // Reads the quotation at this moment, so a caller has to update it first, as quote and serveMove
  // do.
  steps.insert({
    quotationId: id,
    operate,
    remark,
    attachments,
    businessTime: now(),
    handlerId: userId(),
    contentObj: quotations.get(id),
  })
}

/** One that is in such a state. */
function inState(id: number, ...states: number[]) {
  const quotation = quotations.get(id)
  // Callers destructure the result straight away, so refuse has to end the request by throwing.
  return states.includes(quotation.state) ? quotation : refuse('报价单的状态已改变，请刷新后再试')
}

/**
 * A function and not a constant, so that the user and the time are those of the moment of
 * agreeing.
 */
const agree = (): Partial<StoredQuotation> => ({ state: AGREED, accepterId: userId(), acceptTime: now() })

/** The first price of any factory sets the inquiry going. */
const listeners: ((inquiryId: number) => void)[] = []
export const onQuote = (listener: (inquiryId: number) => void) => void listeners.push(listener)

export function quote(id: number, offer: Partial<StoredQuotation>) {
  const hasAudit = switches().processFeeAudit
  // With the audit on, a price is taken only while one is awaited or after a refusal; with it off,
  // the state is no obstacle.
  const { inquiryId, state } = hasAudit ? inState(id, WAIT_QUOTE, REFUSED) : quotations.get(id)
  // Without an audit a price counts as agreed at once, by the current user, except on a revoked
  // quotation, which takes the offer without being agreed. With the audit on nothing is added to
  // the offer, so submitting remains a separate step.
  quotations.update(id, { ...offer, ...(!hasAudit && state !== REVOKED && agree()) })
  noteStep(id, 16)
  // Runs last, so a listener that reads the quotation finds the new price. It runs at every quote,
  // not just the first, so listeners must cope with an inquiry they have already seen.
  listeners.forEach(listener => listener(inquiryId))
}

serve(
  editQuotation,
  ({ body: { quotationOrderId, ...offer } }) => {
    // One named fee line is enough; unnamed lines beside it are passed on as they are.
    if (!offer.quotationDts.some(({ name }) => name)) refuse('请输入费用项')
    quote(quotationOrderId, offer)
  },
  { right: 'quotationOrderEdit' },
)

type Said = { quotationOrderId: number } & Pick<Step, 'remark' | 'attachments'>

/**
 * Registers one audit move: the quotation must be in one of the `from` states, `changes` is called
 * afresh for each request, and `operate` is logged with the remark and attachments from the body.
 */
function serveMove<Body extends Said>(
  command: Endpoint<ApiResponse, Body>,
  right: PermissionKey,
  from: number[],
  operate: number,
  changes: () => Partial<StoredQuotation>,
) {
  serve(
    command,
    ({ body }) => {
      const { id, quotationDts } = inState(body.quotationOrderId, ...from)
      // The handler is shared by all moves, so the path tells submitting apart; it alone needs fee
      // lines.
      if (command.path === submitQuotation.path && !quotationDts.length)
        refuse('加工厂尚未报价，请先修改费用')
      quotations.update(id, changes())
      noteStep(id, operate, body)
    },
    { right },
  )
}
// Submitting twice fails: the first call leads to WAIT_AUDIT, which is not among the states
// allowed here.
serveMove(submitQuotation, 'quotationOrderEdit', [WAIT_QUOTE, REFUSED], 10, () => ({ state: WAIT_AUDIT }))
serveMove(consentToQuotation, 'quotationOrderAudit', [WAIT_AUDIT], 11, agree)
serveMove(rejectQuotation, 'quotationOrderAudit', [WAIT_AUDIT], 12, () => ({ state: REFUSED }))
serveMove(withdrawQuotation, 'quotationOrderEdit', [WAIT_AUDIT], 15, () => ({ state: WAIT_QUOTE }))
serveMove(revokeQuotation, 'quotationOrderAuditDestroy', [AGREED], 17, () => ({ state: WAIT_AUDIT }))

serve(queryQuotationSteps, ({ body, query }) =>
  page(
    steps
      .where({ quotationId: Number(body.businessId) })
      .toReversed()
      .map(({ handlerId, ...step }) => ({
        ...step,
        operateStr: processFeeAuditLogState.find(({ val }) => val === step.operate)?.text ?? '',
        handlerName: staffName(handlerId),
      })),
    query,
  ),
)
