/*
 * Takes designs and styles through the same round against the test backend: find a SKU by its
 * code, lend two, return one, then try a return and a loan that must be refused. The steps build
 * on each other, because the number answered by the first save identifies the loan in all later
 * ones.
 */
import { designSkus } from '#backend/design/designs'
import { skusOf } from '#backend/goods/styles'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { DESIGN_LENDING, STYLE_LENDING } from './lendingKinds'
import { withNumbers, withOneMore } from './lentSamples'

useBackend('designUserSave', 'designUserReturn')

const [SAMPLE_ROOM, ZHOU_MIN] = [4, 4]
const written = { businessTime: new Date(), remark: '' }
const loan = { ...written, outStorehouseId: SAMPLE_ROOM, borrowerId: ZHOU_MIN }

it.each([
  ['designs', DESIGN_LENDING, designSkus.get(1).designBarCode],
  ['styles', STYLE_LENDING, skusOf(24)[0]?.skuBarCode],
])('lends samples of %s by their code, and gets them back', async (_, lending, code = '') => {
  const found = await lending.kind.findSku(code)
  if (!found) throw new Error(`Nothing bears the code ${code}`)
  const one = withOneMore([], found.sample, found.sku)
  // The same SKU a second time raises its quantity to 2 instead of adding a line.
  const two = withOneMore(one, found.sample, found.sku)
  const { data: ordersSn } = await lending.lend(loan, two, [])
  if (!ordersSn) throw new Error('The loan has no number')

  const lent = await lending.getLoan(ordersSn)
  expect(lent.samples).toMatchObject([
    { id: found.sample.id, skuList: [{ id: found.sku.id, waitBackNumber: 2 }] },
  ])
  expect(lending.snOf(lent.samples[0] ?? found.sample)).toBeTruthy()

  const back = {
    ...written,
    borrowOrdersSn: ordersSn,
    ordersSn,
    inStorehouseId: SAMPLE_ROOM,
    backerId: ZHOU_MIN,
  }
  // A loan is read with `num` 0 on every SKU, and lines of 0 are not sent, so the quantity has to
  // be set first.
  await lending.giveBack(
    back,
    withNumbers(lent.samples, () => 1),
    [],
  )
  // 2 lent less 1 returned leaves 1 to come back.
  expect((await lending.getLoan(ordersSn)).order).toMatchObject({ state: 5, sumWaitBackNumber: 1 })
  // Only 1 is still out, so returning 2 must fail.
  await expect(
    lending.giveBack(
      back,
      withNumbers(lent.samples, () => 2),
      [],
    ),
  ).rejects.toThrow('待归还')
  // 9 is more than the warehouse has in stock, so no second loan comes about.
  await expect(
    lending.lend(
      loan,
      withNumbers(lent.samples, () => 9),
      [],
    ),
  ).rejects.toThrow('库存不足')
})
