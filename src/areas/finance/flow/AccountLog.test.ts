/*
 * Mounts the log of one document, taps its entry and checks that the details appear while the
 * visited screen stays the same.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { currentVisit, logIn, useEmptyScreens } from '@/navigation/testing'
import AccountLog from './AccountLog.vue'

useEmptyScreens()
useBackend('accountRecordGet')

it('shows an entry without leaving the form that waits for its end', async () => {
  logIn(['accountRecordGet'])
  const log = mount(AccountLog, { props: { businessSns: ['JZ260303'] } })
  await expect.poll(() => log.text()).toContain('JZ260303')
  await log.get('article').trigger('click')
  await expect.poll(() => document.body.textContent).toContain('支出记录')
  // Opening the entry as a screen would have changed the visit.
  expect(currentVisit().name).toBe('home')
})
