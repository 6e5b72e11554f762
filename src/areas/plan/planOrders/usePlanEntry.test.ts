/*
 * Takes the entry of plans through the test backend, beginning with requests made by `ask`. The
 * first test spreads one form over two requests and lets a batch fail halfway, to see what stays
 * in the form. The second saves a draft, then opens it again as itself, as a copy, and once more
 * after it was submitted.
 */
import { ask } from '#backend/plan/requests'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { saveBatch } from '@/areas/production'
import { useEmptyScreens } from '@/navigation/testing'
import { savePlanDraft, submitPlan } from './planOrders.api'
import { usePlanEntry } from './usePlanEntry'

useEmptyScreens()
useBackend('producePlanOrderDraft', 'producePlanOrderAdd')

const SKU = 512
/**
 * Returns what `ask` gives back, which the tests pass on as the number of the request.
 */
const request = (number: number) =>
  ask({
    businessItem: 2,
    businessKey: '',
    orderType: 1,
    storehouseId: 2,
    clientId: 1,
    wishDeliveryTime: Date.now(),
    businessTime: Date.now(),
    remark: '急',
    lines: [{ skuId: SKU, number }],
  })

it('makes a plan for each request; what is saved leaves the form', async () => {
  const orderList = [request(10), request(30)]
  const { form, load, bodies, saved, takeOutSaved, total } = usePlanEntry({ orderList })
  await load()
  expect(form).toMatchObject({ goods: { id: 5 }, storehouse: { id: 2 }, remark: '急' })
  // 20 pieces are entered where 40 were asked for, so each request gets half of its own: 5 of 10
  // and 15 of 30.
  form.quantities = new Map([[SKU, 20]])
  const plans = () => bodies().map(({ body }) => [body.order.businessSn, body.orderGoodsList[0]?.number])
  expect(plans()).toEqual([
    [orderList[0], 5],
    [orderList[1], 15],
  ])
  // A message does not name its request, so they stand in the order of the bodies: the first plan
  // is saved, the second refused.
  const messages = [
    { state: 1, ordersSn: 'JH1' },
    { state: 0, message: '仓库已停用' },
  ]
  // `bodies()` and `messages` are read anew at each call, while `saved` is carried from one call
  // to the next.
  const save = (isDraft: boolean) =>
    saveBatch({ title: '计划单', isDraft }, bodies(), saved, async () => ({ data: { messages } }))
  await expect(save(true)).rejects.toThrow('仓库已停用（已保存：JH1）')
  takeOutSaved()
  // The 5 pieces of the saved plan are gone from the 20.
  expect(total.value).toBe(15)
  // Whatever is entered now is for the other one alone.
  form.quantities = new Map([[SKU, 20]])
  expect(plans()).toEqual([[orderList[1], 20]])
  // Nobody takes for placed what is only a draft.
  messages.shift()
  // Only the refusal is left in the reply now, so JH1 can be named only because `saved` still
  // holds it. It was saved as a draft and this call places plans, hence the added "(草稿)".
  await expect(save(false)).rejects.toThrow('仓库已停用（已保存：JH1(草稿)）')
})

it('goes on with a draft, and begins a new plan with a copy', async () => {
  // The number of a request is passed as `ordersSn` here, that of a draft further down.
  const first = usePlanEntry({ ordersSn: request(10) })
  await first.load()
  // Set by hand, so that the reopened draft can show that it keeps a supplier.
  first.form.supplier = { id: 2, name: '恒发制衣厂' }
  const { ordersSn } = (await savePlanDraft({ body: first.body() })).data.order
  // The same number twice: `copy` alone makes the difference.
  const [draft, copy] = [usePlanEntry({ ordersSn }), usePlanEntry({ ordersSn, copy: true })]
  await Promise.all([draft.load(), copy.load()])
  expect(draft.form).toMatchObject({ ordersSn, goods: { id: 5 }, storehouse: { id: 2 }, remark: '急' })
  expect(draft.body().order.supplierId).toBe(2)
  expect(copy.form).toMatchObject({ ordersSn: undefined, goods: { id: 5 }, remark: '急' })
  // The copy takes over the pieces, though not the number.
  expect(copy.total.value).toBe(10)

  // Whoever still has the draft in his list must not plan its pieces twice.
  await submitPlan({ body: draft.body() })
  // Loads the same number after it was submitted; the entry then has no pieces left to plan.
  const late = usePlanEntry({ ordersSn })
  await late.load()
  expect(late.total.value).toBe(0)
})
