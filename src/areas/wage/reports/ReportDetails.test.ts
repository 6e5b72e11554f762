import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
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
