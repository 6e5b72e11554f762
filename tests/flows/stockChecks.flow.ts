/*
 * Moves material between warehouses and corrects the stock by counting, with requests that fail on
 * purpose along the way. The first test needs the stock that its own transfer has brought: 50
 * arrive, 47 are counted, and the revoked count has to give 50 again. The second loses an answer
 * after the back end has done the work, and expects the client to find the saved count all the
 * same.
 */
import { it } from 'vitest'
import { withCheckDigit } from '../../backend/server/checkDigit'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

/** The black rib. Whoever has printed it has left a line break at the end. */
const LABEL = `${withCheckDigit('697123411801')}\n`

it('moves material to another warehouse, and sets the stock there to what was found', async () => {
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  await logIn(page, 'storekeeper')
  const open = (path: string) => goTo(page, `material/${path}`)
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const scan = async () => {
    await page.evaluate(code => window.testShell.nextScan(code), LABEL)
    await tap('扫一扫')
  }
  // Looked up at each use, so it means whichever popup from the right is visible at that moment.
  const list = page.locator('.van-popup--right:visible')
  const choose = async (label: string, storehouse: string) => {
    await page.getByText(label, { exact: true }).click()
    await list.getByText(storehouse, { exact: true }).click()
  }
  const enter = async (number: string) => {
    await tap('选择物料')
    await list.getByText('1+1罗纹').click()
    await page.locator('.van-popup--bottom:visible input').nth(1).fill(number)
    await tap('确认')
    await tap('选好了')
  }

  await open('TransferOrder')
  await choose('调入仓库', '裁片仓')
  await scan()
  await page.getByText('调入前数量：0').waitFor()
  await enter('50')
  await tap('草稿')
  // Waits for the stored draft, so that the transfer is posted from a saved order.
  await page.getByText('删除', { exact: true }).waitFor()
  await tap('调拨')
  await page.waitForURL(/home/)
  await open('index?dropdownKey=StoreTransferList')
  await page
    .getByText(/面辅料仓 → 裁片仓/)
    .first()
    .click()
  // Goods have to leave the one warehouse before the other can take them in, so the order of the
  // verbs matters.
  for (const verb of ['出库', '入库']) {
    await tap(`全部${verb}`)
    await tap('确定')
  }
  await page.getByText('查看入库单').waitFor()

  await open('inventoryOrder')
  await choose('盘点仓库', '裁片仓')
  // Cuts off only the first save. The count of 47 then stays unsaved on the screen, which the
  // message has to say.
  await page.route('**/order/store/detailSave.ac', route => route.abort(), { times: 1 })
  await enter('47')
  await page.getByText('1 个单品的盘点数未保存').waitFor()

  await tap('盘点')
  await tap('确认提交')
  // 47 counted against 50 in stock gives -3, so the posting has brought along the count whose own
  // save had failed.
  await page.getByText('盈亏：-3').waitFor()
  await tap('撤销')
  await tap('确认撤销')
  await page.getByText('撤销人').waitFor()
  await tap('复制')
  // The copy reads the stock afresh: 50 again, as the revoked count no longer lowers it.
  await page.getByText(/^当前：\s*50$/).waitFor()
})

it('shows all that was counted at once before it is posted, though the answer was lost', async () => {
  const page = await openPhone()
  await logIn(page, 'storekeeper')
  await goTo(page, 'material/inventoryOrder')
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  // `fetch` lets the back end carry out the request, and `abort` then keeps the answer from the
  // client: saved there, failed here.
  await page.route(
    '**/order/store/batchSaveNotStoreSkus.ac',
    route => route.fetch().then(() => route.abort()),
    { times: 1 },
  )

  await tap('批量盘点')
  await page.getByText('未盘点物料').waitFor()
  await tap('批量盘点')
  // Zero is a count like any other, not an empty field.
  await page.getByRole('dialog').getByRole('textbox').last().fill('0')
  await tap('确定')
  await page.getByText('网络异常，请检查重试').waitFor()
  await tap('取消')
  await page.locator('.van-popup--right:visible .van-nav-bar__left').click()
  // The order number in the address shows that the client has learnt of the order in spite of the
  // lost answer.
  await page.waitForURL(/ordersSn=WLPD/)
  await page.getByText('防潮纸').waitFor()
})
