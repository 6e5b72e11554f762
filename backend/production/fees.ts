/*
 * Takes the processing fees of an order through their audit and logs each step. The state lives on
 * the order as feeState: submitting leads from WAIT_SUBMIT or REJECT to WAIT_AUDIT, a verdict from
 * there to PASS or REJECT, and cancelling or revoking back to WAIT_SUBMIT. These steps go through
 * move, which checks the state before it changes anything, while submitting also raises a task for
 * those who audit. An order without a feeState has no audit until one is started.
 */
import {
  auditProcessFee,
  cancelProcessFee,
  editProcessFeeTemplate,
  getProcessFeeTemplate,
  listProcessFeeLog,
  revokeProcessFee,
  startProcessFeeAudit,
  submitProcessFee,
  type ProcessFeeLogEntry,
  type ProcessFeeTemplate,
} from '@/areas/production/record/processFee.api'
import { accSum } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import { PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { Collection, page } from '../collection'
import { now, ofEachCompany, userId } from '../company'
import { switches, whenConfigured } from '../companyConfig'
import { staffName, staffWith } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { orders, type StoredOrder } from './orders'

/** As a to-do task calls the fees of an order. */
const BUSINESS_TYPE = 1033

const { WAIT_SUBMIT, WAIT_AUDIT, PASS, REJECT } = PROCESS_FEE_AUDIT_STATE

/**
 * The number and the text go into the log for display; code here looks for the key, which is
 * stored along with them.
 */
const STEPS = {
  submit: [1, '提交审核'],
  revoke: [2, '撤销审核'],
  cancel: [3, '取消审核'],
  agree: [5, '已同意'],
  refuse: [9, '拒绝'],
  edit: [11, '修改加工费'],
} as const

type Step = keyof typeof STEPS
type Words = Pick<ProcessFeeLogEntry, 'remark' | 'attachments'>

const steps = new Collection<ProcessFeeLogEntry & { id: number; orderId: number; step: Step }>('加工费记录')

/** Writes down what was done, with the fees as they are. */
export function noteFees(ordersSn: string, step: Step = 'edit', words?: Words) {
  // Reads the order as it is now, so callers change the order first and note it afterwards.
  const { id: orderId, supplierId, content } = orders.bySn(ordersSn)
  const { processList, processFeeInfo, processFeeAttachments } = content
  const [operateType, operateTypeStr] = STEPS[step]
  // The words are spread first, so that the fields set here win. An audit passes its whole request
  // body as words, and that has an operateType of its own.
  steps.insert({
    ...words,
    orderId,
    step,
    operateType,
    operateTypeStr,
    approverName: staffName(userId()),
    approvalTime: now(),
    contentObj: {
      processList,
      processFeeInfo,
      processFeeAttachments,
      factoryName: suppliers.find(supplierId)?.supplierName,
    },
  })
}

export function changeFees(ordersSn: string, fees: Partial<StoredOrder['content']>) {
  // Fees not mentioned, and the rest of the content, stay as they are; feeState is not touched.
  orders.change(ordersSn, { content: { ...orders.bySn(ordersSn).content, ...fees } })
  noteFees(ordersSn)
}

/** The audit bears the id of its order. */
function move(ordersSn: string, from: number[], feeState: number, step: Step, words?: Words) {
  const order = orders.bySn(ordersSn)
  // Guards against acting on an outdated page: if two people judge the same fees, the second finds
  // PASS or REJECT instead of WAIT_AUDIT and is refused. An order without an audit is looked up as
  // -1.
  if (!from.includes(order.feeState ?? -1)) refuse('加工费的审核状态已改变，请刷新后再试')
  orders.change(ordersSn, { feeState })
  noteFees(ordersSn, step, words)
  // Whatever the step, the task raised for the former state has nothing left to ask.
  settleTasks(BUSINESS_TYPE, ordersSn)
}
/**
 * The id in a query can arrive as text despite its type, hence the conversion.
 */
const snOf = ({ processId }: { processId: number }) => orders.get(Number(processId)).ordersSn

export function submitFees(ordersSn: string) {
  const { content, supplierId } = orders.bySn(ordersSn)
  if (!content.processList?.length) refuse('费用项不允许为空')
  // Prices are per piece, so fees of 14.2 and 0.8 make 15 in the title of the task.
  const price = accSum(content.processList.map(fee => fee.price))
  move(ordersSn, [WAIT_SUBMIT, REJECT], WAIT_AUDIT, 'submit')
  // Must follow move, which settles the tasks of this order and would close the new one too.
  raiseTask({
    taskItem: TASK_ITEM.加工费审核,
    executorIds: staffWith('processFeeAudit'),
    source: { item: BUSINESS_TYPE, key: ordersSn },
    title: `${ordersSn}，${suppliers.find(supplierId)?.supplierName ?? ''} 加工费 ${numberToCurrency(price)}/件`,
  })
}

/**
 * Works from WAIT_AUDIT alone, so fees are judged once for each time they are submitted.
 */
export const judgeFees = (ordersSn: string, agreed: boolean, words?: Words) =>
  move(ordersSn, [WAIT_AUDIT], agreed ? PASS : REJECT, agreed ? 'agree' : 'refuse', words)

/** For the whole order; nothing where fees were never audited. */
export function feeAudit({ id, feeState }: { id: number; feeState?: number }) {
  if (feeState === undefined) return undefined
  // The last verdict stays visible after the state has moved on: fees that were refused and
  // submitted again still show why they were refused.
  const verdict = steps.where({ orderId: id }).findLast(({ step }) => step === 'agree' || step === 'refuse')
  return { id, state: feeState, remark: verdict?.remark, attachments: verdict?.attachments }
}

/** Without audits nothing waits for one. */
whenConfigured(() => {
  // With audits switched off, orders in the middle of one are set to PASS. Those that never had a
  // feeState keep none.
  if (switches().processFeeAudit) return
  for (const { ordersSn, feeState } of orders.all())
    if (feeState !== undefined && feeState !== PASS) orders.change(ordersSn, { feeState: PASS })
})

const edit = { right: 'produceOrderSubmit' } as const
serve(
  startProcessFeeAudit,
  ({ query: { produceOrdersSn } }) => {
    // Starting again does nothing, so an audit already under way is not thrown back.
    if (orders.bySn(produceOrdersSn).feeState === undefined)
      orders.change(produceOrdersSn, { feeState: WAIT_SUBMIT })
  },
  edit,
)
serve(submitProcessFee, ({ query }) => submitFees(snOf(query)), edit)
serve(cancelProcessFee, ({ query }) => move(snOf(query), [WAIT_AUDIT], WAIT_SUBMIT, 'cancel'), {
  right: 'processFeeAudit',
})
serve(revokeProcessFee, ({ query }) => move(snOf(query), [PASS], WAIT_SUBMIT, 'revoke'), {
  right: 'processFeeAuditDestroy',
})
// An operateType of 5 agrees, the number that STEPS has for it; anything else is a refusal.
serve(auditProcessFee, ({ body }) => judgeFees(snOf(body), body.operateType === 5, body), {
  right: 'processFeeAudit',
})
serve(listProcessFeeLog, ({ query }) =>
  page(steps.where({ orderId: Number(query.processId) }).toReversed(), query),
)

/**
 * Each company gets its own template, empty at first. Saving assigns into that same object, so
 * fields that are not sent keep their values.
 */
export const feeTemplate = ofEachCompany(() => ({ processList: [] }) as ProcessFeeTemplate)
serve(getProcessFeeTemplate, feeTemplate)
serve(editProcessFeeTemplate, ({ body }) => void Object.assign(feeTemplate(), body), {
  right: 'processFeeTemplate',
})
