/*
 * Opens the expense form as a copy of a claim and checks that submitting it asks about a second
 * payment only if the copied claim was agreed to. The claim is built from the payment by
 * `claimOfPayment`, saved, submitted and audited straight in the test backend, and the form then
 * gets nothing but its id.
 */
import { auditClaim, saveClaim, submitClaim } from '#backend/finance/claims'
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { permissionKeys } from '@/common/permissions'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { getAccountRecordSupplier } from '../entries/entries.api'
import AddOrEditExpense from './AddOrEditExpense.vue'
import { claimOfPayment } from './expenseForm'

useBackend(...permissionKeys)
useEmptyScreens()

/** Of the story: an employee has paid 200 for us. */
const payment = { businessSn: 'FK260332', supplierId: 6 }

it.each([
  ['was agreed to', true],
  ['was refused', false],
])('asks whether somebody gets his money twice by the copy of a claim that %s: %s', async (_, isAgreed) => {
  logIn([...permissionKeys])
  const { data } = await getAccountRecordSupplier({ body: payment })
  const { form } = await claimOfPayment(data.id, payment.businessSn, payment.supplierId)
  const feeReimbursementOrderId = submitClaim(saveClaim({ ...form, price: 200, attachments: [] }))
  auditClaim({ feeReimbursementOrderId, remark: '', attachments: [] }, isAgreed)

  mount(AddOrEditExpense, { props: { feeReimbursementOrderId, copy: true }, attachTo: document.body })
  await settled()
  tap('提交审核')
  await settled()
  // The refused claim ends in REJECT, one of the states that `claimedAlready` skips, so the
  // question must be missing there.
  expect(document.body.textContent.includes('是否再次报销？')).toBe(isAgreed)
})
