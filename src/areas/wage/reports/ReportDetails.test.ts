/*
 * Mounts the details of one registration against the test backend and checks what missing rights
 * withhold: the clearing of registrations, and the amounts behind the links to payments and
 * settlements.
 */
import { wages } from '#backend/books/books'
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, tap } from '@/platform/testing'
import ReportDetails from './ReportDetails.vue'

useEmptyScreens()
useBackend()

it('clears registrations only for who may', () => {
  const text = (...rights: string[]) => {
    logIn(rights)
    return mount(ReportDetails, { props: { id: 1, ticketSn: '101' } }).text()
  }
  expect(text()).not.toContain('清除')
  expect(text('deleteScanTicketReportScope')).toContain('清除')
})

it.each([
  ['支付记录', '工资明细'],
  ['结算记录', '结算金额'],
])('does not show whoever has scanned a ticket in the %s what everybody got', async (link, secret) => {
  freshOverlays()
  logIn([])
  // A wage that is paid and hangs on a ticket; where there is none, both props are undefined.
  const { workProcessId: id, ticketSn } = wages.rows({ payState: 1 }).find(one => one.ticketSn) ?? {}
  const screen = mount(ReportDetails, { props: { id, ticketSn }, attachTo: document.body })
  await expect.poll(() => screen.text()).toContain(link)
  tap(link)
  // The refusal has to appear first: before that, a missing amount would prove nothing.
  await expect.poll(() => document.body.textContent).toContain('权限不足')
  expect(document.body.textContent).not.toContain(secret)
})
