/*
 * Mounts the order list against a simulated backend and checks its tabs, its counts and its return
 * from the cache. `open` logs in, mounts the list within `KeepAlive` and waits for the first
 * order, so that the tests start from a filled screen.
 */
import { finish } from '#backend/production/saving'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, nextTick, ref } from 'vue'
import { http } from '@/api/transport'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { useUserStore } from '@/store/user'
import OrderList from './OrderList.vue'

useEmptyScreens()
useBackend()

async function open(props: object = {}) {
  logIn(['produceOrderGet'])
  useUserStore().sysConfigList = [{ configKey: 'isOpenMaterialIssue', configValue: '1' }]
  const isShown = ref(true)
  const screen = mount(
    defineComponent({
      components: { OrderList },
      setup: () => ({ isShown, props }),
      template: '<KeepAlive><OrderList v-if="isShown" v-bind="props" /></KeepAlive>',
    }),
    { attachTo: document.body },
  )
  await expect.poll(() => screen.find('article').exists()).toBe(true)
  await flushPromises()
  return {
    screen,
    tabs: () => screen.findAll('.van-tab').map(tab => tab.text().replace(/\s+/g, ' ')),
    // Hiding the list only deactivates it, as `KeepAlive` holds it. The tick in between is needed,
    // or both changes would fall into one update and the list would never leave.
    async comeBack() {
      isShown.value = false
      await nextTick()
      isShown.value = true
      await flushPromises()
    },
  }
}

it('has a tab for all that the company watches, and comes back with true numbers and without who has left', async () => {
  const { screen, tabs, comeBack } = await open({ searchParams: { state: '4', searchKey: '圆领' } })
  expect(tabs().join(' ')).toBe(
    '默认 正常订单 草稿 发料中 1 可发 1 待报价 0 待审核 1 已拒绝 0 大货 3 加急 1 埋夹 0 待生产 2 生产中 2 超期 1 未裁 2 已裁 2 生产完成 撤销',
  )
  // The first eight characters of a heading are the order number, such as SC260314.
  const rows = () => screen.findAll('article h3').map(row => row.text().slice(0, 8))
  const before = rows()
  expect(before).toContain('SC260314')
  await screen.findAll('article')[before.indexOf('SC260314')]?.trigger('click')
  // Changes the order in the backend while the list still shows the old state.
  finish('SC260314')
  await comeBack()
  // One order fewer than the 2 counted before.
  await expect.poll(() => tabs()).toContain('待生产 1')
  expect(rows()).toEqual(before.filter(sn => sn !== 'SC260314'))
})

it('shows the orders though tabs and numbers fail', async () => {
  // Kept so that all other requests are still answered; only the two for tabs and counts fail.
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async config => {
    if (/listByConfigKey|queryListExtra/.test(config.url ?? '')) throw new Error('offline')
    return answer?.(config)
  })
  const { tabs } = await open()
  // Matches a whole tab text, so the tab stands there without a number.
  expect(tabs()).toContain('待生产')
})
