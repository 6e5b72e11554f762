/*
 * Mounts the order picker for several orders on a mocked backend, taps two rows while the material
 * check is pending, and expects a single confirm that carries both.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import ProduceOrderSelect from './ProduceOrderSelect.vue'

useEmptyScreens()
useBackend()

it('chooses all orders that were tapped, though the server is still asked whether they need material', async () => {
  logIn(['produceOrderGet'])
  // Taken before the mock is replaced, since the new implementation passes every request on to it.
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async config => {
    // Holds back the material check alone, so that the second tap comes before the first answer.
    if (config.url?.includes('checkHasMaterial')) await new Promise(resolve => setTimeout(resolve, 50))
    return answer?.(config)
  })
  const list = mount(ProduceOrderSelect, {
    props: { multiple: true, source: 'purchaseGroup' },
    attachTo: document.body,
  })
  const order = (sn: string) => list.findAll('h3').find(title => title.text().includes(sn))
  await expect.poll(() => order('SC260314')).toBeTruthy()
  await settled()
  await order('SC260314')?.trigger('click')
  await order('SC260316')?.trigger('click')
  tap('选好了')
  await expect.poll(() => list.emitted('confirm')).toHaveLength(1)
  // The nesting is events, then arguments, then rows in the order of the taps.
  expect(list.emitted('confirm')).toMatchObject([[[{ ordersSn: 'SC260314' }, { ordersSn: 'SC260316' }]]])
})
