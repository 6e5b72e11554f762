/*
 * Carries out one step of the fee audit: `moveFeeAudit` looks the action up in `STEPS`, asks for
 * agreement, sends the request and reports success.
 */
import { showToast } from 'vant'
import { showDone } from '@/kit/overlay/showDone'
import { confirm } from '@/platform/dialogs'
import {
  cancelProcessFee,
  revokeProcessFee,
  startProcessFeeAudit,
  submitProcessFee,
} from '../record/processFee.api'
import type { ProduceOrderRecord } from '../record/produceOrderRecord'

interface Step {
  question: string
  confirmText: string
  isRed?: boolean
  request: (order: ProduceOrderRecord) => Promise<unknown>
  done: string
}

/**
 * Without audit information the id sent is 0.
 */
const ofAudit = ({ processFeeAuditInfo }: ProduceOrderRecord) => ({
  query: { processId: processFeeAuditInfo?.id ?? 0 },
})
/**
 * Shared by two actions, the first submission and the one after a refusal; `moveFeeAudit`
 * recognises both by this one object.
 */
const submit: Step = {
  question: '确认提交报价',
  confirmText: '提交',
  request: order => submitProcessFee(ofAudit(order)),
  done: '提交审核成功',
}

/** What moves the audit of an order's fees on, and how it is asked for. */
const STEPS = {
  // The order is older than audits.
  开启审核: {
    question: '开启审核需要重新提交审核并审核通过才能生效',
    confirmText: '确认开启',
    request: ({ order: { ordersSn } }) => startProcessFeeAudit({ query: { produceOrdersSn: ordersSn } }),
    done: '开启审核成功',
  },
  提交审核: submit,
  提交: submit,
  取消审核: {
    question: '确认取消审核？取消后需要重新提交审核',
    confirmText: '确认取消审核',
    isRed: true,
    request: order => cancelProcessFee(ofAudit(order)),
    done: '取消审核成功',
  },
  撤销审核: {
    question: '确认撤销审核？撤销后需要重新提交审核',
    confirmText: '确认撤消审核',
    isRed: true,
    request: order => revokeProcessFee(ofAudit(order)),
    done: '撤销审核成功',
  },
} satisfies Record<string, Step>

/** True once the audit has moved on. */
export async function moveFeeAudit(action: keyof typeof STEPS, order: ProduceOrderRecord) {
  // The wider type makes `isRed` readable for steps that do not have it.
  const step: Step = STEPS[action]
  const isAgreed = await confirm({
    message: step.question,
    confirmButtonText: step.confirmText,
    confirmButtonColor: step.isRed ? '#E11919' : '#007CFF',
    cancelButtonColor: '#8D8E8E',
  })
  if (!isAgreed) return false
  // Checked after the agreement and only for submitting; with no fee items nothing is sent and the
  // answer is false.
  if (step === submit && !order.processList?.length) {
    showToast('费用项不允许为空')
    return false
  }
  // A request that fails throws here, so neither the message nor `true` follows.
  await step.request(order)
  await showDone(step.done, 2000)
  return true
}
