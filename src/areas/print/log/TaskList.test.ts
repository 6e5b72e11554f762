/*
 * Mounts the print log against the test backend after sending three jobs. It checks that the
 * newest stands first and that a wages job goes out again with the conditions it was first sent
 * with.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { List as VanList } from 'vant'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { freshOverlays } from '@/platform/testing'
import { useBackend } from '#backend/testing'
import { SENDERS } from '../printing.api'
import TaskList from './TaskList.vue'

useBackend()
beforeEach(() => {
  freshOverlays()
})

const away = { printers: [{ brand: '云标签', deviceId: '960249907' }] }

it('lists each job, also two of one cutting record, and sends wages again with their conditions', async () => {
  // Both ticket jobs carry id 7, so that id cannot tell their rows apart.
  await SENDERS.label({ body: { orderType: 900, id: 7, bundleSnList: [1], ...away } })
  await SENDERS.label({ body: { orderType: 900, id: 7, bundleSnList: [2], ...away } })
  await SENDERS.document({
    body: { orderType: 819, orderSn: 0, userId: 14, month: 202603, type: 1, ...away },
  })
  const log = mount(TaskList, { attachTo: document.body })
  log.findComponent(VanList).vm.$emit('load')
  await flushPromises()
  const cards = log.findAll('article')
  // Wages were sent last and so come first.
  const [wages, ...tickets] = cards.slice(0, 3).map(card => card.get('h3 > span').text())
  expect([wages, ...tickets]).toEqual(['张春梅', '菲票', '菲票'])

  await cards[0]?.get('footer button').trigger('click')
  await flushPromises()
  // toEqual ignores undefined keys but not 0, so the first job's orderSn must not be sent again.
  expect(vi.mocked(http.request).mock.calls.at(-1)?.[0].data).toEqual({
    orderType: 819,
    month: 202603,
    userId: 14,
    type: 1,
    ...away,
  })
})
