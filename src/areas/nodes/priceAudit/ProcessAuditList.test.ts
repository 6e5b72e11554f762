/*
 * Drives the mounted audit list as a user would, by taps on visible texts and clicks on the last
 * footer button, and polls until screen or store has caught up. Both tests first start an edit of
 * an order's nodes and submit it, since the list is opened on state 1. The second also changes the
 * backend's stored audit directly, between opening and judging it.
 */
import { keep } from '#backend/companyConfig'
import { nodeAudits } from '#backend/nodes/editAudit'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { restOfTap } from '@/kit/restOfTap'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, tap } from '@/platform/testing'
import { startOrderNodeAudit, submitNodeAudit } from '../editAudit/editAudit.api'
import { queryNodeAudits } from './nodeAudits.api'
import ProcessAuditList from './ProcessAuditList.vue'

useEmptyScreens()
useBackend('produceOrderSubmit', 'workProcessAuditAudit')

beforeEach(() =>
  keep({ configKey: 'isOpenWorkProcessEditAudit', configValue: 1, enable: 1, name: '工序审核' }),
)

it('shows the one audit that is asked for, and goes with it to the tab of its new state', async () => {
  freshOverlays()
  logIn(['workProcessAuditAudit'])
  // Two orders are submitted, though one is judged: `id` must narrow the list to a single article,
  // and the other audit is what the final count of 1 refers to.
  for (const produceOrdersSn of ['SC260311', 'SC260313']) {
    await startOrderNodeAudit({ query: { produceOrdersSn } })
    // The single row of this page is taken for the audit just started, so each one is submitted
    // before the next is started.
    const { data } = await queryNodeAudits({ body: {}, query: { page: 1, limit: 1 } })
    await submitNodeAudit({ query: { processId: data.list[0]?.id ?? 0 } })
  }
  const { data } = await queryNodeAudits({ body: { state: 1 }, query: { page: 1, limit: 10 } })
  const wanted = data.list.find(({ contentObj }) => contentObj?.produceOrdersSn === 'SC260311')
  const screen = mount(ProcessAuditList, { props: { state: '1', id: wanted?.id }, attachTo: document.body })
  await expect.poll(() => screen.findAll('article')).toHaveLength(1)
  expect(screen.get('article').text()).toContain('SC260311')

  tap('审核')
  await expect.poll(() => document.body.textContent).toContain('审核工序')
  const buttons = [...document.querySelectorAll<HTMLElement>('footer .van-button')]
  buttons.at(-1)?.click()
  await expect.poll(() => screen.get('.van-tab--active').text()).toContain('同意')
  // The article is read once, without polling, so pending promises have to settle first.
  await flushPromises()
  expect(screen.get('article').text()).toContain('SC260311')
  expect(screen.text()).toContain('待审核 1')
})

it('lets nobody agree to prices that have changed while he read them', async () => {
  freshOverlays()
  logIn(['workProcessAuditAudit', 'workProcessPriceScopeALL'])
  const ordersSn = 'SC260306'
  await startOrderNodeAudit({ query: { produceOrdersSn: ordersSn } })
  const id = nodeAudits.where({ ordersSn })[0]?.id ?? 0
  await submitNodeAudit({ query: { processId: id } })
  mount(ProcessAuditList, { props: { state: '1', id }, attachTo: document.body })
  await expect.poll(() => document.body.textContent).toContain(ordersSn)
  tap('审核')
  await expect.poll(() => document.body.textContent).toContain('审核结果')

  const { nodes } = nodeAudits.get(id)
  // The prices change behind the open popup, so the first click judges nodes that are out of date.
  nodeAudits.update(id, { nodes: nodes.map(node => ({ ...node, price: 99 })) })
  // Finds the button anew at each call, so the second click cannot hit an element that has since
  // been replaced.
  const agree = () => [...document.querySelectorAll<HTMLElement>('footer .van-button')].at(-1)?.click()
  agree()
  await expect.poll(() => document.body.textContent).toContain('内容已有改变')
  expect(document.body.textContent).toContain('￥99')
  // Still 1 after the first click: only the second, made with ￥99 on screen, brings it to 5.
  expect(nodeAudits.get(id).state).toBe(1)
  await restOfTap()
  agree()
  await expect.poll(() => nodeAudits.get(id).state).toBe(5)
})
