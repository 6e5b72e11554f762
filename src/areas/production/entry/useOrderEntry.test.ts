/*
 * Runs order entry as a whole against the test backend, whose records the cases change directly to
 * bring about closed factories, departed staff or altered SKUs. A case creates an entry, awaits
 * `load`, then acts through `style` and `factory` and reads the result from `form`. Where an
 * action starts work that it does not wait for, the expectation polls. Where answers may overtake
 * one another, the older request is started without `await` and awaited before the last check.
 */
import { skus, skusOf, styles } from '#backend/goods/styles'
import { staff } from '#backend/organisation/staff'
import { suppliers } from '#backend/partner/suppliers'
import { orders } from '#backend/production/orders'
import { useBackend } from '#backend/testing'
import { storehouses } from '#backend/warehouses/storehouses'
import { expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { useUserStore } from '@/store/user'
import { loadProduceOrder } from '../record/loadProduceOrder'
import { useOrderEntry } from './useOrderEntry'

useEmptyScreens()
useBackend('produceOrderSubmit')

it('begins from a style with a batch number, and gives up what was quoted for another style or factory', async () => {
  useUserStore().sysConfigList = [
    { configKey: 'produceBatchSnGenerate', configValue: '', enable: 1 },
    { configKey: 'afterInquirySubmitProduceOrder', configValue: '1', enable: 1 },
  ]
  const trousers = { id: 10, name: '男装直筒牛仔裤' }
  const { form, load, factory, style } = useOrderEntry({
    defaultData: [{ key: 'selectedGoods', value: trousers }],
  })
  await load()
  expect(form.produceBatchSn).not.toBe('')
  // `choose` waits for the search and the import of the quotation, so the fees can be checked
  // without polling.
  await factory.choose({ id: 2, name: '恒发制衣厂' })
  expect(form.fees).toHaveLength(2)
  const { quotationOrderId = 0 } = form.feeInfo ?? {}
  await style.choose({ id: 1, name: '女装圆领T恤' })
  expect(form).toMatchObject({ fees: [], feeInfo: undefined })
  // Who usually sews them works for us no more.
  const closed = suppliers.all().find(({ status }) => !status)
  // `chooseUsual` asks for suppliers with status 1 and so finds none here. It then falls back to
  // `findQuotation` for factory 2, which is still chosen, and its two fees return.
  styles.update(trousers.id, { factoryId: closed?.id })
  await style.choose(trousers)
  await expect.poll(() => form.fees).toHaveLength(2)

  // Started but not awaited: it has noted the factory and the style of this moment.
  // `choose(undefined)` clears the factory before the answer arrives, so `isStill` fails and the
  // fees stay empty.
  const late = factory.importQuotation(quotationOrderId)
  await factory.choose(undefined)
  await late
  expect(form.fees).toEqual([])
})

it('is followed by nobody who has left since the style or the copied order named him', async () => {
  const style = { id: 1, name: '女装圆领T恤' }
  // Opens one entry from a style and one from a copied order, since the follower reaches the form
  // by a different way in each.
  const followers = async () => {
    const begun = useOrderEntry({ defaultData: [{ key: 'selectedGoods', value: style }] })
    const copy = useOrderEntry({ copyOrder: await loadProduceOrder('SC260306') })
    await Promise.all([begun.load(), copy.load()])
    return [begun.form.follower?.name, copy.form.follower?.name]
  }
  // Shows first that both ways do name him; otherwise the undefined below would prove nothing.
  expect(await followers()).toEqual(['周敏', '周敏'])
  staff.update(4, { status: 0 })
  expect(await followers()).toEqual([undefined, undefined])
  // Undoes the change, so that it does not outlast this case.
  staff.update(4, { status: 1 })
})

it('goes to no factory that was closed since the copied order, nor to its warehouse', async () => {
  // Warehouse 9 is that of factory 2, so closing the factory has to take the warehouse out of the
  // copy too.
  orders.change('SC260318', { storehouseId: 9 })
  const copy = async () => {
    const { form, load } = useOrderEntry({ copyOrder: await loadProduceOrder('SC260318') })
    await load()
    return [form.supplier?.name, form.storehouse?.id]
  }
  expect(await copy()).toEqual(['恒发制衣厂', 9])
  suppliers.update(2, { ...suppliers.get(2), status: 0 })
  expect(await copy()).toEqual([undefined, undefined])
})

it('begins with the warehouse of the last order and what its kind asks for, unless it is that of a factory', async () => {
  useUserStore().sysConfigList = [{ configKey: 'defaultStoreInStorehouse', configValue: '', enable: 1 }]
  storehouses.update(2, { ...storehouses.get(2), type: 3 })
  orders.change('SC260322', { handlerId: 1, storehouseId: 2 })
  const { form, load } = useOrderEntry({})
  await load()
  expect(form.storehouse).toMatchObject({ id: 2, type: 3 })

  // Warehouse 9 belongs to a factory, so it is taken over neither for goods nor for materials. The
  // materials fall back to warehouse 1, given as the second argument.
  orders.change('SC260322', { storehouseId: 9, materialStorehouseId: 9 })
  const next = useOrderEntry({}, { id: 1, name: '面辅料仓' })
  await next.load()
  expect([next.form.storehouse, next.form.materialStorehouse?.id]).toEqual([undefined, 1])
})

it('keeps the style that is chosen last, though another one is still on its way', async () => {
  const shown = { id: 1, name: '女装圆领T恤' }
  const { form, load, style } = useOrderEntry({ defaultData: [{ key: 'selectedGoods', value: shown }] })
  await load()
  const late = style.choose({ id: 10, name: '男装直筒牛仔裤' })
  await style.choose(shown)
  // Without this wait the check could pass merely because the older answer had not arrived yet.
  await late
  expect(form.goods?.id).toBe(1)
})

it('leaves the factory of a style that was not meant, and its warehouses with it', async () => {
  // With this switch on, `takeStorehouse` sets the material warehouse along with the one for
  // goods, hence 9 twice below.
  useUserStore().sysConfigList = [{ configKey: 'materialStoreHouseStrategy', configValue: '', enable: 1 }]
  styles.update(1, { factoryId: 2 })
  const { form, load, factory, style } = useOrderEntry({}, { id: 1, name: '面辅料仓' })
  const places = () => [form.supplier?.id, form.storehouse?.id, form.materialStorehouse?.id]
  await load()
  await style.choose({ id: 1, name: '女装圆领T恤' })
  await expect.poll(places).toEqual([2, 9, 9])
  // Factory 2 came with the first style and was not chosen by hand, so `chooseUsual` leaves it:
  // the goods warehouse is emptied and the materials return to 1.
  await style.choose({ id: 10, name: '男装直筒牛仔裤' })
  await expect.poll(places).toEqual([undefined, undefined, 1])

  await factory.choose({ id: 2, name: '恒发制衣厂' })
  const withoutStorehouse = { id: 17, name: '永盛纺织' }
  // This factory has no warehouse of its own, so `moveOut` clears the one that factory 2 had
  // brought.
  await factory.choose(withoutStorehouse)
  expect(places()).toEqual([17, undefined, 1])
  factory.setType(1)
  await expect.poll(places).toEqual([undefined, undefined, 1])

  orders.change('SC260318', { storehouseId: 9 })
  // Here warehouse 9 is named by the copied record. `choose` notes the copied factory as `host`
  // before replacing it, which lets `takeStorehouse` clear that warehouse as well.
  const copy = useOrderEntry({ copyOrder: await loadProduceOrder('SC260318') })
  await copy.load()
  await copy.factory.choose(withoutStorehouse)
  expect(copy.form.storehouse).toBeUndefined()
})

it('follows the colours and sizes of the style that is shown, and keeps the pieces that were entered', async () => {
  const shown = { id: 7, name: '' }
  const { form, load, style } = useOrderEntry({ defaultData: [{ key: 'selectedGoods', value: shown }] })
  await load()
  const [kept = 0, disabled = 0, empty = 0, gone = 0] = skusOf(7).map(({ id }) => id)
  // Three of the four SKUs get 5 pieces; `empty` gets none, which decides whether a disabled SKU
  // stays. The map is replaced, not changed, as the form is shallowly reactive.
  form.quantities = new Map([kept, disabled, gone].map(id => [id, 5]))
  skus.update(disabled, { isDisable: 1 })
  skus.update(empty, { isDisable: 1 })
  skus.delete(gone)
  const { id: added } = skus.insert({ goodsId: 7, colorId: 305, sizeId: 104, isDisable: 0 })

  // Called without a style, it reads the shown one again.
  await style.choose()
  const ids = form.skus.map(({ skuId }) => skuId)
  // A disabled SKU stays if it has pieces and goes if it has none; a deleted one goes even with
  // pieces, and a new one appears.
  expect([kept, disabled, empty, gone, added].map(id => ids.includes(id))).toEqual([
    true,
    true,
    false,
    false,
    true,
  ])
  // Of the 15 pieces entered, the 5 of the deleted SKU are gone. The filter leaves out SKUs that
  // stand at 0.
  expect([...form.quantities.values()].filter(Boolean)).toEqual([5, 5])
})

it('numbers a batch by its style, unless somebody has typed a number', async () => {
  const configValue = JSON.stringify({ type: 3, enable: 1 })
  useUserStore().sysConfigList = [{ configKey: 'produceBatchSnGenerate', configValue, enable: 1 }]
  const { form, load, style } = useOrderEntry({})
  await load()
  await style.choose({ id: 1, name: '女装圆领T恤' })
  // The number arrives after `choose` has resolved, so it is polled. `toMatch` with a string looks
  // for a part, so more text may surround it.
  await expect.poll(() => form.produceBatchSn).toMatch('JCXDT001')
  await style.choose({ id: 10, name: '男装直筒牛仔裤' })
  await expect.poll(() => form.produceBatchSn).toMatch('JCXNK010')
  form.produceBatchSn = '春款一批'
  await style.choose({ id: 1, name: '女装圆领T恤' })
  // Awaiting the numbering directly makes sure that the typed number has outlived a finished
  // attempt, not one still under way.
  await style.numberBatch()
  expect(form.produceBatchSn).toBe('春款一批')
})
