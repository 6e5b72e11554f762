import { clients } from '#backend/partner/clients'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import FilterPanel from '@/kit/filter/FilterPanel.vue'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import ClientEditor from './ClientEditor.vue'
import { noClientFilter } from './clientFilter'
import ClientManagement from './ClientManagement.vue'

useBackend('clientEdit')
beforeEach(() => {
  useUserStore().permissions = ['clientEdit']
})

it('takes a client out of the list whose filter he has left, and changes nothing else of him', async () => {
  const before = clients.get(7)
  const list = mount(ClientManagement, { attachTo: document.body })
  await flushPromises()
  list.findComponent(FilterPanel).vm.$emit('update:modelValue', { ...noClientFilter(), state: 1 })
  await flushPromises()
  const row = list.findAll('main .border-b').find(row => row.text().includes('林老板'))
  await row?.trigger('click')
  const isEnabled = await vi.waitFor(() => list.getComponent(ClientEditor).get('.van-switch'), 10_000)
  await isEnabled.trigger('click')
  tap('保存')
  await expect.poll(() => list.get('main').text()).not.toContain('林老板')
  expect(list.get('main').text()).toContain('云汀里')
  expect(clients.get(7)).toMatchObject({ ...before, state: 0 })
})
