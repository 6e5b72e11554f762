/*
 * Drives the warehouse selection against the test backend: which choice is remembered as default,
 * what survives a search when several are ticked, and how an expired authorisation is reported.
 * Each test mounts the component through `open` and works it by visible text.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { Storehouse } from '@/api/defaults.api'
import { DEBOUNCE_DURATION } from '@/common/constants'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'
import { ALL_STOREHOUSES, STALL_STOREHOUSE } from './storeKinds'
import StoreSelect from './StoreSelect.vue'

useBackend()

async function open(props: InstanceType<typeof StoreSelect>['$props']) {
  const picker = mount(StoreSelect, { props, attachTo: document.body })
  await flushPromises()
  return {
    picker,
    // Clicks the first match in document order, so the text must be specific enough. Without a
    // match nothing is clicked, and only a later expectation fails.
    async tap(text: string) {
      const found = [...document.querySelectorAll<HTMLElement>('.van-cell, button, .van-tab')]
      found.find(({ textContent }) => textContent?.includes(text))?.click()
      await flushPromises()
    },
    // One array of names per `confirm` event, or `undefined` when there was none.
    chosen: () => picker.emitted<[Storehouse[]]>('confirm')?.map(([rows]) => rows.map(({ name }) => name)),
  }
}

it('remembers the last warehouse that was chosen for new documents, but no refused one and not the stall', async () => {
  const defaults = useDefaultConfigStore()
  const check = ({ name }: Storehouse) => (name === '裁片仓' ? '发料仓库和收料仓库不能相同！' : undefined)
  const { picker, tap, chosen } = await open({ check, first: [ALL_STOREHOUSES, STALL_STOREHOUSE] })
  await tap('成品仓')
  expect(defaults.storeHouse).toMatchObject({ name: '成品仓', type: 1, administratorName: '黄志强' })
  await tap('裁片仓')
  expect(document.body.textContent).toContain('不能相同')
  await tap('档口仓库')
  // The stall was confirmed last, yet the default is still the warehouse chosen before it.
  expect(defaults.storeHouse.name).toBe('成品仓')
  // The refused warehouse is missing, as `check` returned a message and no event followed.
  expect(chosen()).toEqual([['成品仓'], ['档口仓库']])

  picker.unmount()
  expect(await defaults.GET_DEFAULT_STOREHOUSE()).toMatchObject({ name: '成品仓' })
})

it('keeps what was ticked while the search finds other warehouses, but none that was closed', async () => {
  vi.useFakeTimers()
  // Both are handed in as chosen, but only the second comes back at the end.
  const closed = { id: 7, name: '大岭山周转仓' }
  const onNextPage = { id: 23, name: '常平德胜牛仔洗水厂加工厂仓库' }
  const { picker, tap, chosen } = await open({ multiple: true, chosen: [closed, onNextPage] })
  await tap('样衣仓')
  await picker.get('input').setValue('裁片')
  // The search waits for the debounce, so the faked clock has to pass it before the new rows are
  // there.
  await vi.advanceTimersByTimeAsync(DEBOUNCE_DURATION)
  await flushPromises()
  expect(picker.text()).not.toContain('样衣仓')
  await tap('裁片仓')
  await tap('下一步')
  // What was handed in comes first, then the ticks in their order, including the one the search
  // had hidden.
  expect(chosen()).toEqual([[onNextPage.name, '样衣仓', '裁片仓']])
})

it('takes over the warehouses of an outside system, unless its authorisation has run out', async () => {
  // Still marked as authorised, but expired one millisecond ago, so the time has to decide.
  useUserStore().thirdpartyInfo = [{ sourceKey: 'JUSHUITAN', authState: 1, expirationTime: Date.now() - 1 }]
  const { picker, tap } = await open({ offer: 'byKind' })
  await tap('同步聚水潭仓库')
  expect(document.body.textContent).toContain('聚水潭授权已过期')
  await tap('进销存仓库')
  expect(picker.text()).toContain('直播间备货仓')
})
