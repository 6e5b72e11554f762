import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { RequestError } from '@/api/client'
import { DEBOUNCE_DURATION } from '@/common/constants'
import { router } from '@/navigation/router'
import ListHead from './ListHead.vue'
import { useSearchedList, type ListQuestion } from './useSearchedList'
import { wholeList } from './wholeList'

interface Client {
  id: number
  name: string
}

let clients: Client[] = []
let today = 1
interface Filter {
  begin: number
  state?: number
}
const load = vi.fn(async ({ id }: ListQuestion, _filter: Filter) =>
  wholeList(id ? clients.filter(client => client.id === id) : clients),
)

afterEach(() => {
  load.mockClear()
  today = 1
})

/** A list of clients under its head. */
async function open(options?: { filterKeptAs: string }) {
  clients = [
    { id: 1, name: '云汀里' },
    { id: 2, name: '素野' },
  ]
  let searched: ReturnType<typeof useSearchedList<Client, Filter>> | undefined
  const screen = mount(
    defineComponent(() => {
      const clientList = useSearchedList(() => ({ begin: today }), load, options)
      searched = clientList
      const tabs = [
        { value: 0, title: '全部' },
        { value: 1, title: '停用' },
      ]
      return () => h(ListHead, { ...clientList.head, tabs })
    }),
  )
  if (!searched) throw new Error('Not mounted')
  await searched.list.loadMore()
  return { screen, ...searched, names: () => searched?.list.rows.map(({ name }) => name) }
}

it('searches again for the same text, and what was just typed together with the next tab', async () => {
  vi.useFakeTimers()
  const { screen } = await open()
  const box = screen.get('input')
  await box.setValue('云')
  await box.trigger('keypress', { keyCode: 13 })
  await box.trigger('keypress', { keyCode: 13 })
  await vi.advanceTimersByTimeAsync(DEBOUNCE_DURATION)
  expect(load.mock.calls.map(([{ searchKey }]) => searchKey)).toEqual([undefined, '云', '云'])

  await screen.get('input').setValue('素')
  await screen.findAll('.van-tab')[1]?.trigger('click')
  await vi.advanceTimersByTimeAsync(DEBOUNCE_DURATION)
  expect(load.mock.calls.slice(3).map(([{ searchKey, tab }]) => [searchKey, tab])).toEqual([['素', 1]])
})

it('brings one row up to date, lets it go, and begins anew for a new one', async () => {
  const { list, refresh, names } = await open()
  clients = [
    { id: 1, name: '云汀里女装' },
    { id: 2, name: '素野集' },
  ]
  await refresh(1)
  expect(names()).toEqual(['云汀里女装', '素野'])
  load.mockRejectedValueOnce(new RequestError('offline'))
  await refresh(2)
  clients = [{ id: 3, name: '小麦田' }]
  await refresh(1)
  expect(names()).toEqual(['素野'])
  expect(list.beginnings).toBe(1)
  await refresh(3)
  expect(names()).toEqual(['小麦田'])
})

it('takes the usual dates of the day, until the user has chosen others', async () => {
  const { list, filter, panel, head } = await open()
  const begin = () => load.mock.lastCall?.[1].begin
  today = 2
  await list.reload()
  expect([begin(), head.filtered]).toEqual([2, false])
  // Confirmed as it was, it is still the usual one.
  panel['onUpdate:modelValue']({ begin: 2 })
  today = 3
  await flushPromises()
  expect([begin(), head.filtered]).toEqual([3, false])
  panel['onUpdate:modelValue']({ begin: 3, state: 1 })
  today = 4
  await list.reload()
  expect([begin(), head.filtered]).toEqual([4, true])
  // Whoever changes one condition hands the others back as they are in force, on the next morning too.
  today = 5
  filter.value = { ...filter.value, state: 2 }
  await flushPromises()
  expect([begin(), head.filtered]).toEqual([5, true])
  panel['onUpdate:modelValue']({ begin: 1 })
  await flushPromises()
  today = 6
  await list.reload()
  expect([begin(), head.filtered]).toEqual([1, true])
})

it('finds the records of a document whatever their age', async () => {
  today = Date.now()
  const { list, restart } = await open()
  const asked = () => load.mock.lastCall?.[1].begin
  restart('SC260301')
  await list.reload()
  expect(asked()).toBe('')
  restart()
  await list.reload()
  expect(asked()).toBe(today)
})

it('shows whoever takes up his phone the next morning the rows of that day', async () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 31, 18), toFake: ['Date'] })
  await open()
  const wake = () => document.dispatchEvent(new Event('visibilitychange'))
  wake()
  expect(load).toHaveBeenCalledTimes(1)
  vi.setSystemTime(new Date(2027, 1, 1, 7))
  today = 2
  wake()
  await flushPromises()
  wake()
  expect(load).toHaveBeenCalledTimes(2)
  expect(load).toHaveBeenLastCalledWith(expect.anything(), { begin: 2 })
})

it('counts anew what its tabs tell once a row has changed', async () => {
  let waiting = 2
  const count = async ({ id }: ListQuestion) => {
    const { data } = wholeList([{ id: 1 }, { id: 2 }].filter(row => !id || row.id === id))
    return { data: { ...data, extra: { waiting: id ? 1 : waiting } } }
  }
  const screen = defineComponent({ setup: () => useSearchedList(() => ({}), count), render: () => null })
  const { list, refresh } = mount(screen).vm
  await list.loadMore()
  waiting = 0
  await refresh(2)
  expect(list.extra).toEqual({ waiting: 0 })
})

it('shows whoever comes back to a screen that is built anew what he has filtered', async () => {
  const kept = { filterKeptAs: 'clients' }
  const { screen, filter } = await open(kept)
  filter.value = { begin: 1, state: 2 }
  screen.unmount()
  today = 3
  // Nobody has opened it anew.
  router.currentRoute.value = { ...router.currentRoute.value }
  await open(kept)
  expect(load).toHaveBeenLastCalledWith(expect.anything(), { begin: 3, state: 2 })
  await open()
  expect(load).toHaveBeenLastCalledWith(expect.anything(), { begin: 3 })
})
