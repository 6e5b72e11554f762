import { median, timeOfTap } from '../gestures.mjs'
import { answerWith } from '../largerReplies.mjs'

export const name = 'a changed cell of a purchase from 12 suppliers, 250 rows'
export const limit = 50

const ROWS = 250
const SUPPLIERS = 12

export async function measure(phone) {
  answerWith('getMaterialSkuByProduceOrdersSnList', ([need]) =>
    Array.from({ length: ROWS }, (_, index) => ({
      ...need,
      materialSkuId: 900_000 + index,
      materialName: `面料${index}`,
      supplierId: 900_000 + (index % SUPPLIERS),
      supplierName: `供应商${index % SUPPLIERS}`,
      number: 4000 + index,
    })),
  )
  const page = await phone.open('client', async page => {
    await phone.logIn(page)
    await page.evaluate(() => {
      location.hash = '#/material/purchaseOrder/add?isProAdd=true&mode=0&ordersSnList=SC260316'
    })
    await page.getByText('采购单12-').waitFor()
  })
  const times = []
  for (let edit = 0; edit < 5; edit++) {
    await page
      .getByRole('cell', { name: String(4000 + edit * SUPPLIERS), exact: true })
      .last()
      .click()
    await page.getByPlaceholder('输入数值').fill(String(7000 + edit))
    times.push(await timeOfTap(page, '确定', String(7000 + edit)))
    await page.getByPlaceholder('输入数值').waitFor({ state: 'hidden' })
  }
  return median(times)
}
