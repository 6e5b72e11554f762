/*
 * Drives `useStoreIn` without a screen against the test backend, whose orders and warehouses
 * supply the names and pieces expected here.
 */
import { useBackend } from '#backend/testing'
import { storehouses } from '#backend/warehouses/storehouses'
import { expect, it } from 'vitest'
import { useStoreIn } from './useStoreIn'

useBackend()

it('takes the warehouse of its orders, unless the user has chosen one before he adds another order', async () => {
  const { form, isSeveral, chooseOrders } = useStoreIn({})
  // Has to be set first: only among several orders does a warehouse other than the remembered one
  // count as the user's choice.
  isSeveral.value = true
  await chooseOrders(['SC260306'])
  expect(form.value.storehouse?.name).toBe('成品仓')
  form.value.storehouse = { id: 6, name: '电商发货仓' }
  await chooseOrders(['SC260306', 'SC260311'])
  expect(form.value.storehouse.name).toBe('电商发货仓')
})

it('stores nothing in a warehouse that was closed since its order was placed', async () => {
  const { form, load } = useStoreIn({ selectedOrdersSn: 'SC260310' })
  await load()
  expect(form.value.storehouse?.name).toBe('成品仓')
  const { id = 0 } = form.value.storehouse ?? {}
  storehouses.update(id, { ...storehouses.get(id), state: 0 })
  await load()
  expect(form.value.storehouse).toBeUndefined()
})

it('keeps what is typed before the pieces of the last node have come', async () => {
  const { lines, chooseOrders, fill, enterLine } = useStoreIn({})
  await chooseOrders(['SC260310'])
  // Not awaited yet, so the entry below lands while the filling waits. The first line has then
  // changed from 0 to 2 and keeps it; the second is still at 0 and gets its 5.
  const filling = fill('lastNodeNumber')
  const [first] = lines.value
  if (first) enterLine(first, 2)
  await filling
  expect(lines.value.slice(0, 2).map(({ number }) => number)).toEqual([2, 5])
})
