/*
 * Runs the real router with stub screens to check what reaches a screen and when. Inputs are read
 * back by screenInputs from the current route and compared with what navigate or openScreen was
 * given, going forward, going back and after a simulated reload. The last test checks that
 * abandoned and failed openings leave the route records and openingRoute as they were.
 */
import { flushPromises } from '@vue/test-utils'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { openingRoute } from './openingRoute'
import { callOffOpening, currentScreen, goBack, navigate, openScreen, router } from './router'
import { routerRecords } from './routerRecords'
import { ROUTES, type RouteName } from './routes'
import { screenInputs } from './screens'
import { forgetVisits } from './visits'

/**
 * The props that each stub declares, as a list or as an object. addStaff declares onBack so that a
 * test can show it being withheld all the same.
 */
const screens: Partial<Record<RouteName, string[] | Record<string, unknown>>> = {
  home: [],
  productionDetail: ['ordersSn', 'toProcess'],
  addStaff: { id: {}, department: {}, onBack: {} },
  orderList: ['searchParams'],
  cloudPrint: ['order'],
}
const names = Object.keys(screens) as RouteName[]

beforeAll(() => {
  for (const name of names) {
    // Paths come from ROUTES because openScreen reads the same table to decide which params belong
    // in the address.
    router.addRoute({ name, path: ROUTES[name].path, component: { props: screens[name] }, meta: {} })
  }
})
afterAll(() => {
  for (const name of names) router.removeRoute(name)
})

const inputs = () => screenInputs(currentScreen(), router.currentRoute.value)

async function back() {
  // goBack returns nothing to wait for, so the listener is set up before the call and removes
  // itself after one navigation.
  const arrived = new Promise<void>(resolve => {
    const stop = router.afterEach(() => {
      stop()
      resolve()
    })
  })
  goBack()
  await arrived
}

const sewing = { departmentId: 3, departmentName: '缝制一组' }

it('hands over records as they are, once', async () => {
  await navigate('addStaff', { query: { id: 7, department: sewing } })
  expect(inputs()).toEqual({ id: 7, department: sewing })
  // The very same object, not a copy; the address holds only the id, as a record cannot stand
  // there.
  expect(inputs().department).toBe(sewing)

  const order = { orderSn: 'SC1', orderType: 'SALARY' } as const
  await openScreen('cloudPrint', { params: { order } })
  expect(inputs()).toEqual({ order })

  await back()
  expect(inputs().department).toBe(sewing)
})

it('gives a list that stayed alive its params only on the way there', async () => {
  await navigate('orderList', { params: { searchParams: { state: 2 } } })
  expect(inputs()).toEqual({ searchParams: { state: 2 } })
  await navigate('productionDetail', { params: { ordersSn: 'SC9', toProcess: true } })
  expect(inputs()).toEqual({ ordersSn: 'SC9', toProcess: true })
  await back()
  expect(inputs()).toEqual({})
})

it('opens the same address again when it carries something else', async () => {
  await navigate('orderList', { params: { searchParams: { state: 1 } } })
  // The address is the same for both calls, so without `force` the router would treat the second
  // as a duplicate.
  await navigate('orderList', { params: { searchParams: { state: 3 } } })
  expect(inputs()).toEqual({ searchParams: { state: 3 } })
})

it('gives a screen nothing that it does not declare, and no callback', async () => {
  // Each key but id is undeclared or, like onBack, a callback. The same filter must hold below,
  // where the address is typed in directly.
  const outside = { innerHTML: '<img src=x>', '^onclick': 'x', onBack: 'x', constructor: 'x', id: '7' }
  await openScreen('addStaff', { query: outside, params: outside })
  expect(inputs()).toEqual({ id: '7' })
  await router.push('/addStaff?id=8&innerHTML=x&onBack=x')
  expect(inputs()).toEqual({ id: '8' })
})

it('finds what a screen was opened with after a reload of the page, for the same user', async () => {
  const { userLoginInfo } = useUserStore()
  userLoginInfo.id = 1
  // Forgets the visits held in memory and enters the same address anew; `force` makes the router
  // run although nothing in the address differs.
  const reload = () => {
    forgetVisits()
    const { path, query } = router.currentRoute.value
    return router.replace({ path, query, force: true })
  }
  const searchParams = { state: 2, stateList: [2, 4] }
  await navigate('orderList', { params: { searchParams } })
  await navigate('addStaff', { query: { id: 7, department: sewing } })
  await reload()
  expect(inputs()).toEqual({ id: 7, department: sewing })

  await back()
  expect(inputs()).toEqual({ searchParams })
  await navigate('productionDetail', { params: { ordersSn: 'SC9' } })
  await back()
  expect(inputs()).toEqual({})

  // Going back had given the list nothing, yet after a reload it begins with its search params
  // again.
  await reload()
  expect(inputs()).toEqual({ searchParams })
  // Another user at the same address must not get what the first one left.
  userLoginInfo.id = 2
  await reload()
  expect(inputs()).toEqual({})
})

it('keeps no trace of a screen that was left before it came, or never came', async () => {
  let fail = () => {}
  // `fail` is set only once the router starts loading the component, hence the flush before it is
  // called.
  const component = () => new Promise<never>((_, reject) => (fail = reject))
  router.addRoute({ name: 'taskList', path: '/taskList', component })

  await navigate('home')
  void navigate('taskList')
  await flushPromises()
  await navigate('addStaff')
  expect(routerRecords.getPreRecord()?.name).toBe('home')

  void navigate('taskList')
  await flushPromises()
  // The first call ends the opening; by the second none is under way.
  expect([callOffOpening(), callOffOpening()]).toEqual([true, false])
  expect(openingRoute.value?.name).toBe('addStaff')

  const opening = navigate('taskList')
  await flushPromises()
  fail()
  await expect(opening).rejects.toBeUndefined()
  expect(openingRoute.value?.name).toBe('addStaff')
  await navigate('cloudPrint')
  expect(routerRecords.getPreRecord()?.name).toBe('addStaff')
  router.removeRoute('taskList')
})
