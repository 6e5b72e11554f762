/*
 * Creates a material whose colours and lengths multiply into SKUs, then edits it and compares the
 * ids. The replies of the back end after each save supply the SKUs, so the test compares what was
 * stored and not just what the form shows. A failed save comes first, and the form must keep its
 * entries for the second try.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

interface Sku {
  id: number
  barcode: string
}

it('adds a material in colours and lengths, also after a failure; its SKUs survive an edit', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const popup = page.locator('.van-popup--right:visible').last()
  const field = (label: string) =>
    page.locator('.van-field', { has: page.getByText(label, { exact: true }) }).locator('.van-field__control')
  const choose = (text: string) => popup.getByText(text, { exact: true }).click()
  const save = page.getByRole('button', { name: '保存', exact: true })
  /** As they are shown after saving. */
  const savedSkus = async (): Promise<Sku[]> => {
    // A detail reply counts only after an insert or update has been answered, so one from an
    // earlier load is passed over. Listening starts before the tap so that no reply is missed.
    let isSaved = false
    const reply = page.waitForResponse(response => {
      isSaved ||= /(insert|update)Material/.test(response.url())
      return isSaved && response.url().includes('getMaterialDetail')
    })
    await save.click()
    return (await (await reply).json()).data.materialSkuDTOList
  }

  await goTo(page, 'material/addMaterial')
  await field('物料名称').fill('尼龙织带')
  await field('物料类型').click()
  await choose('辅料')
  await field('颜色').click()
  await choose('均色')
  for (const color of ['黑色', '本白']) await choose(color)
  await popup.getByRole('button', { name: '确定' }).click()
  await field('规格').click()
  await choose('选择其他物料规格')
  await choose('长度')
  await popup.getByRole('button', { name: '确认' }).click()
  await choose('选择规格值')
  // Two colours by three lengths make the 6 SKUs expected after saving.
  for (const length of ['20cm', '30cm', '45cm']) await choose(length)
  await popup.getByRole('button', { name: '保存' }).click()
  await popup.getByRole('button', { name: '确认' }).click()

  await page.context().setOffline(true)
  await save.click()
  await page.getByText('网络异常').waitFor()
  await page.context().setOffline(false)
  const before = await savedSkus()
  expect(before).toHaveLength(6)

  await page.getByRole('button', { name: '编辑', exact: true }).click()
  await field('规格').click()
  await choose('选择规格值')
  // Choosing a value that is already chosen takes it away.
  await choose('30cm')
  await popup.getByRole('button', { name: '保存' }).click()
  await popup.getByRole('button', { name: '确认' }).click()
  const after = await savedSkus()
  // Without 30cm, places 1 and 4 of the six drop out, one for each colour. The other four must
  // keep their ids, which a save that created them anew would change.
  expect(after.map(({ id }) => id)).toEqual([0, 2, 3, 5].map(place => before[place]?.id))
})
