import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, KeepAlive, nextTick, ref } from 'vue'
import { useRefreshOrderStore } from '@/store/refreshOrder'
import { useListReturn } from './useListReturn'
import { usePagedList } from './usePagedList'
import { wholeList } from './wholeList'

interface Order {
  ordersSn: string
  state: number
}

const load = vi.fn(async () =>
  wholeList<Order>([
    { ordersSn: 'LL1', state: 1 },
    { ordersSn: 'LL2', state: 1 },
  ]),
)
const loadRow = vi.fn(async (ordersSn: string): Promise<Order | undefined> => ({ ordersSn, state: 3 }))
const visited = vi.fn()

beforeEach(() => {
  setActivePinia(createPinia())
  vi.clearAllMocks()
})

async function showList() {
  const list = usePagedList(load)
  const keyOf = ({ ordersSn }: Order) => ordersSn
  let open: (order?: Order) => void = () => {}
  const List = defineComponent(() => {
    open = useListReturn({ list, flag: 'pick', keyOf, loadRow, visited }).open
    return () => null
  })
  const isShown = ref(true)
  mount({
    components: { List, KeepAlive },
    setup: () => ({ isShown }),
    template: '<KeepAlive><List v-if="isShown" /></KeepAlive>',
  })
  await list.reload()
  return {
    states: () => list.rows.map(({ ordersSn, state }) => `${ordersSn} ${state}`),
    async leaveAndReturn(opened?: Order | 'new', meanwhile = () => {}) {
      if (opened) open(opened === 'new' ? undefined : opened)
      isShown.value = false
      await nextTick()
      meanwhile()
      isShown.value = true
      await flushPromises()
    },
  }
}

const first: Order = { ordersSn: 'LL1', state: 1 }

it('brings the opened row up to date, or lets it go', async () => {
  const { leaveAndReturn, states } = await showList()
  await leaveAndReturn(first)
  expect(states()).toEqual(['LL1 3', 'LL2 1'])
  loadRow.mockRejectedValueOnce(new Error('offline'))
  await leaveAndReturn(first)
  expect(states()).toEqual(['LL1 3', 'LL2 1'])
  loadRow.mockResolvedValueOnce(undefined)
  await leaveAndReturn(first)
  expect(states()).toEqual(['LL2 1'])
  expect(load).toHaveBeenCalledTimes(1)
})

it('loads anew when an editor asked for it', async () => {
  const { leaveAndReturn } = await showList()
  await leaveAndReturn(first, () => (useRefreshOrderStore().pick.refresh = true))
  await leaveAndReturn('new')
  expect(load).toHaveBeenCalledTimes(2)
  expect(loadRow).not.toHaveBeenCalled()
})

it('tells a visit from a return', async () => {
  const { leaveAndReturn } = await showList()
  await leaveAndReturn('new')
  await leaveAndReturn(first)
  expect(visited).not.toHaveBeenCalled()
  await leaveAndReturn()
  expect(visited).toHaveBeenCalledTimes(1)
})
