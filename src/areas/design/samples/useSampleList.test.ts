/*
 * Checks which request body `useSampleList` hands to its loader, first with the initial filter and
 * then with a changed one. The loader is a mock that answers with an empty page, so its last call
 * is all that is looked at.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, markRaw } from 'vue'
import { GOODS_FILTER } from '@/areas/goods'
import type { LoadSamples } from './sampleKinds'
import { useSampleList } from './useSampleList'

it('always says whether disabled samples are wanted, and leaves out what is not set', async () => {
  const pager = { page: 1, pageNo: 1, limit: 18, pageCount: 1, totalCount: 0 }
  const load = vi.fn<LoadSamples<{ id: number }>>().mockResolvedValue({ data: { list: [], pager } })
  const List = defineComponent({
    // `markRaw` keeps Vue from making the result reactive, which would unwrap the refs in it, and
    // `filter.value` is set below.
    setup: () => ({ samples: markRaw(useSampleList(load, () => 4)) }),
    render: () => null,
  })
  const { list, filter } = mount(List).vm.samples
  await list.reload()
  expect(load.mock.lastCall?.[0].body).toEqual({ isOnSale: 1, showZero: 1, affectNumberStorehouseId: 4 })

  // Setting the filter is enough to load again. The empty choice arrives as null, and
  // `warnNumberLow` under the name `minStoredNumber`.
  filter.value = { ...GOODS_FILTER, isOnSale: '', warnNumberLow: 2 }
  await flushPromises()
  expect(load.mock.lastCall?.[0].body).toMatchObject({ isOnSale: null, minStoredNumber: 2 })
})
