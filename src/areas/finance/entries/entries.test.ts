/*
 * Tests supplier entries and payments through their screens, against the bills and debts of the
 * test backend. Both tests open a screen with the number of an existing document, save a new one
 * from it, and compare the supplier's bills with those noted before. Amounts below 0 mean that the
 * supplier owes or pays us.
 */
import { supplierBills } from '#backend/books/books'
import { pay } from '#backend/finance/payments'
import { debtOf } from '#backend/partner/debts'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { permissionKeys } from '@/common/permissions'
import { arrival, logIn, useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import BillEntry from './BillEntry.vue'
import ReceiveOrPay from './ReceiveOrPay.vue'

useBackend(...permissionKeys)
useEmptyScreens()

/** Of the story: an employee has paid 200 for us. */
const supplierId = 6
/**
 * Pairs of what is owed and what is paid: [200, 0] is a debt, [0, 200] its payment.
 */
const amounts = () => supplierBills.rows({ supplierId }).map(bill => [bill.needAmount, bill.realAmount])

async function open(screen: object, props: object = {}) {
  logIn([...permissionKeys])
  const form = mount(screen, { props, attachTo: document.body })
  await settled()
  // Comes after loading has settled; later delays pass when the test advances the time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  return form
}

// Side, change of the debt, new bills. As a payable, 200 is owed and at once paid by the employee,
// so two bills appear and the debt moves by 200 - 200 = 0. As a receivable there is one bill of
// -200, and the debt falls by 200.
it.each([
  [
    '应付',
    0,
    [
      [200, 0],
      [0, 200],
    ],
  ],
  ['应收', -200, [[-200, 0]]],
])('enters a copy as %s: what an employee has paid counts only there', async (side, change, bills) => {
  // Noted before the screen opens, as the expectations are differences from here.
  const [before, debt] = [amounts(), debtOf(supplierId)]
  const onBack = vi.fn()
  await open(BillEntry, { businessSn: 'YFJZ260332', supplierId, onBack })
  tap(side)
  await flushPromises()
  tap('保存')
  await flushPromises()
  await vi.advanceTimersByTimeAsync(1000)
  expect(onBack.mock.calls).toEqual([[true]])
  expect(amounts()).toEqual([...before, ...bills])
  expect(debtOf(supplierId)).toBe(debt + change)
})

it('books what a supplier pays back below 0, and once for several taps', async () => {
  const details = { businessItem: 12, businessTime: 0, remark: '', accountRecordSupplierAttachmentList: [] }
  // Books the payment straight in the backend, to have a document to start from. `before` is read
  // after it and so already contains its bill.
  const businessSn = pay({ ...details, supplierId, accountId: 1, realAmount: 600.05, discountAmount: '' })
  const before = amounts()
  await open(ReceiveOrPay, { from: 'paymentOrder', businessSn, supplierId })
  tap('切换收款')
  await flushPromises()
  tap('收款')
  tap('收款')
  await flushPromises()
  await vi.advanceTimersByTimeAsync(1000)
  // The 600.05 paid out comes back as -600.05, in one new bill despite two taps.
  expect(amounts()).toEqual([...before, [0, -600.05]])
  // The screen moves on to the new document, whose number starts with SK.
  expect(await arrival()).toMatchObject({
    name: 'PaymentOrder',
    query: { businessSn: expect.stringMatching(/^SK/), supplierId },
  })
})
