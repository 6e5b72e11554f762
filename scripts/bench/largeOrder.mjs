import { answerWith } from './largerReplies.mjs'

/** An order of 450 SKUs, which takes 25 materials here: 11,250 usages. */
const SN = 'SC260314'
const MATERIALS = 25
const SKUS_OF_MATERIALS = 60

function enlarge({ materialList, produceOrderGoodsMaterialList: usages, orderGoodsList }) {
  const [material] = materialList
  const [usage] = usages
  const ids = index => ({ materialId: index % MATERIALS, materialSkuId: index })
  return {
    materialList: Array.from({ length: SKUS_OF_MATERIALS }, (_, index) => ({ ...material, ...ids(index) })),
    produceOrderGoodsMaterialList: orderGoodsList.flatMap(({ skuId: goodsSkuId }, place) =>
      Array.from({ length: MATERIALS }, (_, index) => ({
        ...usage,
        goodsSkuId,
        ...ids((place * MATERIALS + index) % SKUS_OF_MATERIALS),
      })),
    ),
  }
}

/** The list of orders, with the page of an order opened before. Gives the number to tap. */
export async function prepareLargeOrder(page, logIn) {
  await logIn(page)
  answerWith(`order/produce/safeGetOrder.ac?ordersSn=${SN}`, data => ({ ...data, ...enlarge(data) }))
  await page.getByText('生产', { exact: true }).last().click()
  await openOrder(page)
}

export async function leaveOrder(page) {
  await page.goBack()
  await page.getByText(SN).waitFor()
}

async function openOrder(page) {
  await page.getByText(SN).click()
  await page.getByText('查看入库记录').waitFor()
  await leaveOrder(page)
}
