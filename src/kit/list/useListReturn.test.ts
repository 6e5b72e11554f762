/*
 * Runs `useListReturn` in a bare list inside a `KeepAlive`, which shows or hides it as the router
 * changes screens. `showList` sets this up and gives the tests two ways to come back: `comeBack`
 * goes one step back in the history, `visit` enters the screen anew. What the hook decides is read
 * from the spies `reload`, `refresh`, `renewAll` and `visited`, of which `renewAll` is the list's
 * own `refresh`. The spies are shared, so they are cleared before each test.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { computed, defineComponent, h, KeepAlive, nextTick, ref } from 'vue'
import { noteChange } from '@/api/changes'
import { RequestError } from '@/api/client'
import { currentScreen, goBack, navigate } from '@/navigation/router'
import { useEmptyScreens } from '@/navigation/testing'
import { useRefreshOrderStore } from '@/store/refreshOrder'
import { useListReturn } from './useListReturn'

const reload = vi.fn(async () => {})
const refresh = vi.fn()
const renewAll = vi.fn(async (_seen?: number | string) => {})
const visited = vi.fn()

useEmptyScreens()
beforeEach(() => void vi.clearAllMocks())

/** Some lists come later than their screen. */
async function showList(isLate = false, more: object = { refresh }) {
  await navigate('GoodsRepair')
  const isShown = computed(() => currentScreen() === 'GoodsRepair')
  const isLoaded = ref(!isLate)
  // `open` does nothing until the setup of `List` puts the hook's own in its place.
  const list = { open: (_ordersSn?: string) => {} }
  const List = defineComponent(() => {
    // `more` comes last and decides whether the hook gets a `refresh` of its own; with `{}` it has
    // to fall back on the list's, which is `renewAll`.
    list.open = useListReturn({
      list: { reload, refresh: renewAll },
      flag: 'pick',
      visited,
      ...more,
    }).open
    return () => null
  })
  const Screen = defineComponent(() => () => isLoaded.value && h(List))
  mount({
    components: { Screen, KeepAlive },
    setup: () => ({ isShown }),
    template: '<KeepAlive><Screen v-if="isShown" /></KeepAlive>',
  })
  // With `isLate`, the list is set up only now, inside a screen that is already there; otherwise
  // this changes nothing.
  isLoaded.value = true
  await nextTick()
  return {
    list,
    // `meanwhile` is awaited, so it can go on to further screens as long as it ends on the detail
    // screen. Going back takes effect later, hence the wait for `isShown`, and one tick more for
    // the hooks of the list.
    async comeBack(meanwhile: () => unknown = () => {}) {
      await navigate('GoodRepairDetail')
      await meanwhile()
      goBack()
      await vi.waitUntil(() => isShown.value)
      await nextTick()
    },
    async visit(meanwhile = () => {}) {
      await navigate('home')
      meanwhile()
      await navigate('GoodsRepair')
      await nextTick()
    },
  }
}

it('brings the row that was opened up to date, once', async () => {
  const { list, comeBack } = await showList()
  list.open('LL1')
  await comeBack()
  await comeBack()
  // One call for two returns: the hook forgets the key once it has used it. `false` says that
  // nothing was changed.
  expect(refresh.mock.calls).toEqual([['LL1', false]])
  expect(reload).not.toHaveBeenCalled()
})

it('loads anew when an editor asked for it', async () => {
  const { list, comeBack } = await showList()
  list.open('LL1')
  await comeBack(() => (useRefreshOrderStore().pick.refresh = true))
  // Opens without a key and changes nothing, so the second return loads only if the editor's flag
  // was left standing.
  list.open()
  await comeBack()
  expect(reload).toHaveBeenCalledTimes(1)
  expect(refresh).not.toHaveBeenCalled()
})

it.each([false, true])('tells a visit from a return, made after its screen: %s', async isLate => {
  const { comeBack, visit } = await showList(isLate)
  // A link may have led away, which has opened nothing here.
  await comeBack()
  expect(visited).not.toHaveBeenCalled()
  await visit()
  expect(visited).toHaveBeenCalledTimes(1)
  // Also when it is out of date: the visitor may look for something else than the last one.
  await visit(() => (useRefreshOrderStore().pick.refresh = true))
  // `visited` goes before the flag, which is cleared all the same, so nothing is loaded twice.
  expect(visited).toHaveBeenCalledTimes(2)
  expect(reload).not.toHaveBeenCalled()
})

it('loads anew after a change of which it knows no row', async () => {
  const { list, comeBack } = await showList()
  const change = () => noteChange(Promise.resolve())
  // Without a key there is no row to renew, so a change makes the whole list outdated. With `FX1`
  // below, the same change goes to `refresh` as `true`.
  list.open()
  await comeBack(change)
  expect(reload).toHaveBeenCalledTimes(1)
  list.open('FX1')
  await comeBack(change)
  expect(reload).toHaveBeenCalledTimes(1)
  expect(refresh.mock.calls).toEqual([['FX1', true]])
})

it('brings all rows up to date after a change on a screen behind the opened one', async () => {
  const { list, comeBack } = await showList(false, { refresh, sharesDocuments: true })
  list.open('M1')
  // Changed on the opened screen itself, one place after the list, which still concerns the one
  // row. `AddMaterial` below is two places on, more than `place + 1`, so there any row may be
  // affected.
  await comeBack(() => noteChange(Promise.resolve()))
  expect(refresh).toHaveBeenCalledTimes(1)
  list.open('M1')
  await comeBack(async () => {
    await navigate('AddMaterial')
    noteChange(Promise.resolve())
    // Lets the change be heard before going back, since the hook reads the position at that
    // moment.
    await nextTick()
    goBack()
    await vi.waitUntil(() => currentScreen() === 'GoodRepairDetail')
  })
  expect(refresh).toHaveBeenCalledTimes(1)
  expect(renewAll.mock.calls).toEqual([[]])
})

it('loads anew for an answer that comes while the next row is open', async () => {
  const { list, comeBack } = await showList()
  let answer = () => {}
  list.open('FX1')
  await comeBack(() => noteChange(new Promise<void>(resolve => (answer = resolve))))
  // The answer is still open, so this return has only renewed `FX1`. It comes while `FX2` is open
  // and the list out of sight, and then all rows are renewed.
  expect(renewAll).not.toHaveBeenCalled()
  list.open('FX2')
  await comeBack(() => answer())
  expect(renewAll).toHaveBeenCalledTimes(1)
})

it('leaves the user at his row, whatever has become of it', async () => {
  const { list, comeBack } = await showList(false, {})
  const leave = async (change?: Promise<unknown>) => {
    // Each call of `leave` is to see only its own renewals.
    renewAll.mockClear()
    list.open('FX1')
    await comeBack(() => change && noteChange(change))
    return renewAll.mock.calls
  }
  // Nothing changed, so only the row is renewed. After a change, or a request whose outcome is
  // lost, the call has no key and takes in all rows, as no `refresh` is there to tell of one.
  expect(await leave()).toEqual([['FX1']])
  expect(await leave(Promise.resolve())).toEqual([[]])
  expect(await leave(Promise.reject(new RequestError('', undefined, true)))).toEqual([[]])
  expect(reload).not.toHaveBeenCalled()
})
