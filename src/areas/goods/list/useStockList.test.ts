/*
 * Mounts the stock list in a component that renders nothing and drives it through the values it
 * returns, against the test backend. Each test opens its own list, changes something, flushes the
 * pending requests and compares rows and sums.
 */
import { styles } from '#backend/goods/styles'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, markRaw } from 'vue'
import { STALL_STOREHOUSE } from '@/areas/basedata'
import { stockOf } from './goodsFacts'
import { useStockList } from './useStockList'

useBackend()

async function open() {
  const List = defineComponent({
    // markRaw bars Vue from making the object reactive, which would unwrap the refs inside; the
    // tests read them through .value.
    setup: () => ({ goods: markRaw(useStockList()) }),
    render: () => null,
  })
  const { goods } = mount(List).vm
  await goods.list.reload()
  await flushPromises()
  return goods
}

it('keeps a style that has just been disabled, and sums what it shows', async () => {
  const { list, refresh, sums } = await open()
  const before = sums.value.sumStoredNumber
  styles.update(1, { isOnSale: 0 })
  await refresh(1)
  await flushPromises()
  const [first] = list.rows
  expect(first).toMatchObject({ id: 1, isOnSale: 0 })
  // Asking for one row by id leaves out isOnSale, so the row stays, while the sum is taken again
  // with the former conditions and loses its stock.
  expect(sums.value.sumStoredNumber).toBe(Number(before) - stockOf(first ?? {}, 'all').stored)
})

it('tells the stock of all warehouses again when the stalls are no longer offered', async () => {
  const { storehouse, scope, show, sums } = await open()
  const everywhere = sums.value
  show({ withStalls: 1, withLocations: 0 })
  storehouse.value = STALL_STOREHOUSE
  await flushPromises()
  expect(scope.value).toBe('stalls')
  expect(sums.value.sumStoredNumber).toBeLessThan(Number(everywhere.sumStoredNumber))
  // This puts the warehouse back to all, and the change of its id reloads the list; show() does
  // not reload by itself here.
  show({ withStalls: 0, withLocations: 0 })
  await flushPromises()
  expect([scope.value, sums.value]).toEqual(['all', everywhere])
})
