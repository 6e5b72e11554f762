/*
 * Follows one purchase through a second delivery, its receipt and the return of the goods, going
 * back to the purchase after each stage to see what it has recorded. The quantities build on each
 * other: 40 of the 60 still open are sent, and the same 40 are received and returned.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('sends part of a purchase, receives it, and sends back no more than has come', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const openPurchase = () => goTo(page, 'material/purchaseOrder/subDetail?ordersSn=WLCG260307&mode=1')

  await openPurchase()
  await tap('发/收货')
  await tap('继续发货')
  // What is on its way already is not offered again.
  await page.getByText('发货数：60', { exact: true }).waitFor()
  // Changes the offered 60 to 40, so that the delivery is a partial one.
  await page.locator('td.is-editable').first().click()
  await page.getByRole('dialog').getByRole('textbox').fill('40')
  await tap('确定')
  await page.getByText('发货数：40', { exact: true }).waitFor()
  await tap('发货')
  await tap('确认')

  await tap('发/收货')
  await page.getByText('发货次数：2').waitFor()
  // One delivery existed before, so the last button belongs to the one just sent.
  await page.getByRole('button', { name: '确认收货' }).last().click()
  await tap('全部入库')
  await page.getByText('入库数：40', { exact: true }).waitFor()
  await tap('入库')
  await tap('确认')
  await page.getByText('已收货', { exact: true }).waitFor()

  await openPurchase()
  await page.getByText('部分入库', { exact: true }).waitFor()
  await page.getByText('更多', { exact: true }).first().click()
  await page.getByText('退货', { exact: true }).click()
  // The return offers the 40 that have come in, not what was ordered.
  await page.getByText('合计：40', { exact: true }).waitFor()
  await tap('退货')
  await page.getByText('待出库', { exact: true }).waitFor()
  await tap('全部出库')
  await tap('确定')
  await page.getByText('全部出库成功').waitFor()

  await openPurchase()
  await page.getByText('1单，退货数量：40').click()
  await page.getByText(/^WLCGTH/).waitFor()
  // The tab, and the return.
  expect(await page.getByText('已退货', { exact: true }).count()).toBe(2)
})
