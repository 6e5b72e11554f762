import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, KeepAlive, nextTick, ref } from 'vue'
import { router } from '@/navigation/router'
import { useRefreshOrderStore } from '@/store/refreshOrder'
import { useListReturn } from './useListReturn'

const reload = vi.fn(async () => {})
const refresh = vi.fn()
const visited = vi.fn()

beforeEach(() => {
  setActivePinia(createPinia())
  vi.clearAllMocks()
})

/** Leaves the list, having opened something there or not, and comes back. */
function showList() {
  const isShown = ref(true)
  const list = { open: (_ordersSn?: string) => {} }
  const List = defineComponent(() => {
    list.open = useListReturn({ list: { reload }, refresh, flag: 'pick', visited }).open
    return () => null
  })
  mount({
    components: { List, KeepAlive },
    setup: () => ({ isShown }),
    template: '<KeepAlive><List v-if="isShown" /></KeepAlive>',
  })
  return {
    list,
    async comeBack(meanwhile = () => {}) {
      isShown.value = false
      await nextTick()
      meanwhile()
      // Nobody has opened what is shown now.
      router.currentRoute.value = { ...router.currentRoute.value }
      isShown.value = true
      await nextTick()
    },
  }
}

it('brings the row that was opened up to date, once', async () => {
  const { list, comeBack } = showList()
  list.open('LL1')
  await comeBack()
  await comeBack()
  expect(refresh.mock.calls).toEqual([['LL1']])
  expect(reload).not.toHaveBeenCalled()
})

it('loads anew when an editor asked for it', async () => {
  const { list, comeBack } = showList()
  list.open('LL1')
  await comeBack(() => (useRefreshOrderStore().pick.refresh = true))
  list.open()
  await comeBack()
  expect(reload).toHaveBeenCalledTimes(1)
  expect(refresh).not.toHaveBeenCalled()
})

it('tells a visit from a return', async () => {
  const { list, comeBack } = showList()
  list.open()
  await comeBack()
  expect(visited).not.toHaveBeenCalled()
  // Also when it is out of date: the visitor may look for something else than the last one.
  await comeBack(() => (useRefreshOrderStore().pick.refresh = true))
  expect(visited).toHaveBeenCalledTimes(1)
})
