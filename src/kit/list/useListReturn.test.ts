import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, KeepAlive, nextTick, ref } from 'vue'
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

/** Leaves the list, having opened something there or not, and comes back. Some lists come later than their screen. */
async function showList(isLate = false) {
  const isShown = ref(true)
  const isLoaded = ref(!isLate)
  const list = { open: (_ordersSn?: string) => {} }
  const List = defineComponent(() => {
    list.open = useListReturn({ list: { reload }, refresh, flag: 'pick', visited }).open
    return () => null
  })
  const Screen = defineComponent(() => () => isLoaded.value && h(List))
  mount({
    components: { Screen, KeepAlive },
    setup: () => ({ isShown }),
    template: '<KeepAlive><Screen v-if="isShown" /></KeepAlive>',
  })
  isLoaded.value = true
  await nextTick()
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
  const { list, comeBack } = await showList()
  list.open('LL1')
  await comeBack()
  await comeBack()
  expect(refresh.mock.calls).toEqual([['LL1']])
  expect(reload).not.toHaveBeenCalled()
})

it('loads anew when an editor asked for it', async () => {
  const { list, comeBack } = await showList()
  list.open('LL1')
  await comeBack(() => (useRefreshOrderStore().pick.refresh = true))
  list.open()
  await comeBack()
  expect(reload).toHaveBeenCalledTimes(1)
  expect(refresh).not.toHaveBeenCalled()
})

it.each([false, true])('tells a visit from a return, made after its screen: %s', async isLate => {
  const { list, comeBack } = await showList(isLate)
  await comeBack()
  expect(visited).toHaveBeenCalledTimes(1)
  // Also when it is out of date: the visitor may look for something else than the last one.
  await comeBack(() => (useRefreshOrderStore().pick.refresh = true))
  expect(visited).toHaveBeenCalledTimes(2)
  list.open()
  await comeBack()
  expect(visited).toHaveBeenCalledTimes(2)
})
