/*
 * Runs useFieldChange against a test backend, answers its dialogs by tapping their buttons, and
 * then loads the order again to see what was stored. The record handed to it is a snapshot that
 * does not follow the saves, so it could not show the result.
 */
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { defineComponent } from 'vue'
import { useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { getWholeProduceOrder } from '../../record/orders.api'
import { saveField } from './saveField'
import { useFieldChange } from './useFieldChange'

useEmptyScreens()
useBackend('produceOrderSubmit')

/**
 * Type 3 marks a warehouse of the linked system, type 1 one outside it; the pair lets a test cross
 * that border in either direction.
 */
const OWN = { id: 6, name: '电商发货仓', type: 1 }
const LINKED = { id: 2, name: '成品仓', type: 3 }

/** An order whose pieces go to a warehouse of the linked trade system, or not. */
async function open(storehouseType: number) {
  const load = async () => (await getWholeProduceOrder({ query: { ordersSn: 'SC260322' } })).data
  const loaded = await load()
  // With the id at 0 either warehouse counts as a change; `pick` would otherwise return early when
  // the chosen id equals the recorded one. The backend keeps its own value, which is why 2 is
  // still found after cancelling.
  const record = { ...loaded, order: { ...loaded.order, storehouseId: 0, storehouseType } }
  const change = useFieldChange(
    () => record,
    () => Promise.resolve(),
  )
  return {
    ...change,
    choose: (row: typeof OWN) =>
      change.pick({ by: 'list', field: 'storehouseId', list: defineComponent({}) }, [row], () => {}),
    storehouse: async () => (await load()).order.storehouseId,
  }
}

it('asks before the pieces of an order leave the linked trade system', async () => {
  const { choose, storehouse } = await open(3)
  // Not awaited: the promise stays pending until the dialog is answered, so awaiting it here would
  // block the tap.
  void choose(OWN)
  await settled()
  tap('取消')
  await settled()
  expect(await storehouse()).toBe(2)
  void choose(OWN)
  await settled()
  tap('确定')
  await settled()
  expect(await storehouse()).toBe(6)
})

it('buys there what comes into it', async () => {
  const { choose, purchase, buyThere, storehouse } = await open(1)
  await choose(LINKED)
  // Choosing the warehouse has only opened the purchase step with its id, 2; the save comes with
  // `buyThere`.
  expect(purchase).toMatchObject({ shown: true, given: 2 })
  await buyThere({ isCreateJstPurchaseOrder: 1 })
  expect(await storehouse()).toBe(2)
})

it('sends goods and material to the factory that takes the place of another', async () => {
  const ordersSn = 'SC260318'
  const load = async () => (await getWholeProduceOrder({ query: { ordersSn } })).data
  const [FORMER_STORE, OWN_STORE, NEXT_STORE] = [9, 1, 10]
  await saveField(ordersSn, 'storehouseId', FORMER_STORE)
  await saveField(ordersSn, 'materialStorehouseId', OWN_STORE)
  // Loaded after both saves, since the warehouse ids in this record are compared with that of the
  // factory being left. Goods in 9 therefore move to 10, while material in 1 stays.
  const record = await load()
  const { pick } = useFieldChange(() => record, load)
  await pick({ by: 'list', field: 'supplierId', list: defineComponent({}) }, [{ id: 3 }], () => {})
  expect((await load()).order).toMatchObject({
    supplierId: 3,
    storehouseId: NEXT_STORE,
    materialStorehouseId: OWN_STORE,
  })
})
