import { keep } from '#backend/companyConfig'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, tap } from '@/platform/testing'
import { startOrderNodeAudit, submitNodeAudit } from '../editAudit/editAudit.api'
import { queryNodeAudits } from './nodeAudits.api'
import ProcessAuditList from './ProcessAuditList.vue'

useEmptyScreens()
useBackend('produceOrderSubmit', 'workProcessAuditAudit')

const audits = (on: 0 | 1) => () =>
  keep({ configKey: 'isOpenWorkProcessEditAudit', configValue: on, enable: on, name: '工序审核' })
beforeEach(audits(1))
afterEach(audits(0))

it('shows the one audit that is asked for, and goes with it to the tab of its new state', async () => {
  freshOverlays()
  logIn(['workProcessAuditAudit'])
  for (const produceOrdersSn of ['SC260311', 'SC260313']) {
    await startOrderNodeAudit({ query: { produceOrdersSn } })
    const { data } = await queryNodeAudits({ body: {}, query: { page: 1, limit: 1 } })
    await submitNodeAudit({ query: { processId: data.list[0]?.id ?? 0 } })
  }
  const { data } = await queryNodeAudits({ body: { state: 1 }, query: { page: 1, limit: 10 } })
  const wanted = data.list.find(({ contentObj }) => contentObj?.produceOrdersSn === 'SC260311')
  const screen = mount(ProcessAuditList, { props: { state: '1', id: wanted?.id }, attachTo: document.body })
  await vi.waitFor(() => expect(screen.findAll('article')).toHaveLength(1))
  expect(screen.get('article').text()).toContain('SC260311')

  tap('审核')
  await vi.waitFor(() => expect(document.body.textContent).toContain('审核工序'))
  const buttons = [...document.querySelectorAll<HTMLElement>('footer .van-button')]
  buttons.at(-1)?.click()
  await vi.waitFor(() => expect(screen.get('.van-tab--active').text()).toContain('同意'), 3000)
  await flushPromises()
  expect(screen.get('article').text()).toContain('SC260311')
  expect(screen.text()).toContain('待审核 1')
})
