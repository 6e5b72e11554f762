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

it('shows a worker who has scanned a ticket no payment, which tells what everybody got', async () => {
  freshOverlays()
  logIn([])
  const { workProcessId: id, ticketSn } = wages.rows({ payState: 1 }).find(one => one.ticketSn) ?? {}
  const screen = mount(ReportDetails, { props: { id, ticketSn }, attachTo: document.body })
  await expect.poll(() => screen.text()).toContain('支付记录')
  tap('支付记录')
  await expect.poll(() => document.body.textContent).toContain('权限不足')
  expect(document.body.textContent).not.toContain('工资明细')
})
