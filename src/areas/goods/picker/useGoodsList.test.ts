/*
 * Checks what the goods list asks for and how it replaces single rows, with a mocked load in place
 * of a server. The tests read the body of the last call, so each change must be flushed before it
 * is compared.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { defineComponent, markRaw, ref } from 'vue'
import { expect, it, vi } from 'vitest'
import { GOODS_FILTER } from '../filter/goodsFilter'
import { useGoodsList, type LoadGoods } from './useGoodsList'

const load = vi.fn<LoadGoods>()
const answer = (...ids: number[]) => ({
  data: {
    list: ids.map(id => ({ id, name: `款${id}`, goodsSn: `K${id}` })),
    pager: { page: 1, pageNo: 1, limit: 18, pageCount: 1, totalCount: ids.length },
  },
})
/** As it travels: without what is not set. */
const lastBody = () => JSON.parse(JSON.stringify(load.mock.lastCall?.[0].body)) as object

function open(storehouseId = ref(0)) {
  // This answers every call for which no one-time answer is queued.
  load.mockResolvedValue(answer(1, 2))
  const List = defineComponent({
    setup: () => ({ goods: markRaw(useGoodsList(load, () => storehouseId.value)) }),
    render: () => null,
  })
  return mount(List).vm.goods
}

it('asks with search method, sort, warehouse and filter in force', async () => {
  const storehouseId = ref(0)
  const { list, searchKey, method, sort, filter } = open(storehouseId)
  await list.reload()
  // Warehouse 0 and the empty search are left out, and an empty sort order becomes DESC.
  expect(lastBody()).toEqual({ isOnSale: 1, showZero: 1, sortOrderDTO: { field: '', order: 'DESC' } })

  searchKey.value = 'XMT'
  method.value = { val: 'goodsSn', text: '货号', placeholder: '搜索货号' }
  sort.value = { sidx: 'name', sord: 'asc' }
  storehouseId.value = 2
  // An empty isOnSale must travel as null, and showZero must travel even as 0.
  filter.value = { ...GOODS_FILTER, isOnSale: '', showZero: 0 }
  await flushPromises()
  expect(lastBody()).toEqual({
    searchKey: 'XMT',
    searchKeyScopes: ['goodsSn'],
    sortOrderDTO: { field: 'name', order: 'asc' },
    storehouseId: 2,
    isOnSale: null,
    showZero: 0,
  })
  // A second list starts with the method set in the first, since it is remembered for all of them.
  expect(open().method.value.text).toBe('货号')
})

it('puts an edited row in its old place, or takes it out', async () => {
  const { list, refresh } = open()
  await list.reload()
  // The answer holds row 2 alone, under a new name; it must replace the old row and leave row 1
  // where it is.
  load.mockResolvedValueOnce({ data: { ...answer().data, list: [{ id: 2, name: '新名', goodsSn: 'K2' }] } })
  await refresh(2)
  // An empty answer means that the row no longer matches, so row 1 goes and only the renamed one
  // is left.
  load.mockResolvedValueOnce(answer())
  await refresh(1)
  expect(list.rows.map(({ name }) => name)).toEqual(['新名'])
})
