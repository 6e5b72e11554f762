import { flushPromises } from '@vue/test-utils'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { openingRoute } from './openingRoute'
import { callOffOpening, currentVisit, goBack, navigate, router } from './router'
import { routerRecords } from './routerRecords'
import { ROUTES, type RouteName } from './routes'
import { visitOf } from './visits'

const names: RouteName[] = [
  'home',
  'productionDetail',
  'addStaff',
  'orderList',
  'cloudPrint',
  'AddPurchaseOrder',
]

beforeAll(() => {
  for (const name of names) {
    router.addRoute({ name, path: ROUTES[name].path, component: {}, meta: {} })
  }
})
afterAll(() => {
  for (const name of names) router.removeRoute(name)
})

const inputs = (name: RouteName) => ROUTES[name].inputs?.(visitOf(router.currentRoute.value))

async function back() {
  const arrived = new Promise<void>(resolve => {
    const stop = router.afterEach(() => {
      stop()
      resolve()
    })
  })
  goBack()
  await arrived
}

it('hands over records as they are, once', async () => {
  const department = { id: 3, name: '缝制一组' }
  await navigate('addStaff', { query: { id: 7, department } })
  expect(inputs('addStaff')).toEqual({ id: 7, department })
  expect(inputs('addStaff')?.department).toBe(department)

  const order = { orderSn: 'SC1', orderType: 800 }
  await navigate('cloudPrint', { params: { order } })
  expect(currentVisit()).toEqual({ name: 'cloudPrint', query: {}, params: { order } })

  await back()
  expect(inputs('addStaff')?.department).toBe(department)
})

it('gives a list that stayed alive its params only on the way there', async () => {
  await navigate('orderList', { params: { searchParams: { state: 2 } } })
  expect(inputs('orderList')?.searchParams).toEqual({ state: 2 })
  await navigate('productionDetail', { params: { ordersSn: 'SC9', reload: true } })
  expect(currentVisit().params).toEqual({ ordersSn: 'SC9', reload: true })
  await back()
  expect(inputs('orderList')?.searchParams).toBeUndefined()
})

it('opens the same address again when it carries something else', async () => {
  await navigate('orderList', { params: { searchParams: { state: 1 } } })
  await navigate('orderList', { params: { searchParams: { state: 3 } } })
  expect(inputs('orderList')?.searchParams).toEqual({ state: 3 })
})

it('reads numbers, flags and records as the screens declare them', async () => {
  await navigate('AddPurchaseOrder', { query: { mode: '1', state: '2', toAddCopy: true } })
  expect(inputs('AddPurchaseOrder')).toMatchObject({ mode: 1, state: 2, toAddCopyProp: true })
  const editForm = (text: string) => ROUTES.ExpensePayment.inputs?.({ query: { editForm: text }, params: {} })
  expect(editForm('{"id":4}')).toMatchObject({ editForm: { id: 4 } })
  expect(editForm('{"id":')).toMatchObject({ editForm: undefined })
})

it('keeps no trace of a screen that was left before it came, or never came', async () => {
  let fail = () => {}
  const component = () => new Promise<never>((_, reject) => (fail = reject))
  router.addRoute({ name: 'taskList', path: '/taskList', component })

  await navigate('home')
  void navigate('taskList')
  await flushPromises()
  await navigate('addStaff')
  expect(routerRecords.getPreRecord()?.name).toBe('home')

  void navigate('taskList')
  await flushPromises()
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
