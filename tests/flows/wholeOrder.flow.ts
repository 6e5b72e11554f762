/*
 * One order is taken through purchase, cutting, progress reports, stock, wages and the payment of
 * the mill. The helper at the top logs the owner in and returns the gestures that the test is
 * written in, which aim at the topmost visible match. Quantities and amounts carry over from stage
 * to stage, so a number changed early on changes the totals that are awaited later.
 */
import type { Locator } from 'playwright-core'
import { it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

/** What the owner does on the screen on top. */
async function ownersHands() {
  const page = await openPhone()
  await logIn(page, 'owner')
  // Several screens can be in the page at once, so the last visible match is taken for the one on
  // top.
  const top = (things: Locator) => things.locator('visible=true').last()
  const text = (text: string | RegExp) => top(page.getByText(text, { exact: true }))
  const editor = page.locator('.van-popup:visible').getByRole('textbox')
  return {
    page,
    text,
    open: (path: string) => goTo(page, path),
    tap: (name: string | RegExp) => top(page.getByRole('button', { name, exact: true })).click(),
    turnOn: (label: string) => page.locator('.van-cell', { hasText: label }).getByRole('switch').click(),
    // Picks one or more entries from the list that the field opens. It does not confirm them:
    // where the list needs that, the caller taps the button itself, as with 确定 after the three
    // cutters.
    async choose(label: string, ...choices: string[]) {
      await top(page.locator('.van-field', { hasText: label })).click()
      const list = page.locator('.van-popup:visible').last()
      for (const choice of choices) await list.getByText(choice, { exact: true }).last().click()
    },
    async search(text: string) {
      const field = top(page.getByPlaceholder(/^搜索/))
      await field.fill(text)
      await field.press('Enter')
    },
    /** Into a cell, or by the head of a table into all that is below. */
    async enter(cell: Locator, number: number) {
      await cell.click()
      await editor.fill(String(number))
      await editor.press('Enter')
      // The editor is found as the text box of a visible popup. Were the old one still closing,
      // the next call could meet it instead of its own.
      await editor.waitFor({ state: 'hidden' })
    },
    cells: page.locator('td.is-editable:visible'),
    head: (name: string) => page.getByRole('columnheader', { name }).locator('visible=true').first(),
    row: (name: RegExp) => page.getByRole('row', { name }).first().waitFor(),
  }
}

it('follows an order from the purchase of its cloth to the payment of all who worked on it', async () => {
  const { page, text, open, tap, turnOn, choose, search, enter, cells, head, row } = await ownersHands()
  const dismissReminder = async () => {
    await tap('我已知晓')
    // The next screen shows its own in the same place.
    await page.getByRole('dialog').waitFor({ state: 'hidden' })
  }
  const owes = async (amount: string) => {
    await open('statistics/processingFactory')
    await text(`欠款：￥${amount}`).waitFor()
  }

  // 60 of each colour and size.
  await open('production/addPro')
  await choose('商品')
  await search('YTLCXLQ024')
  await text('吊带缎面连衣裙').click()
  await enter(head('颜色/尺码'), 60)
  await choose('生产类型', '自主生产')
  await choose('物料仓库', '面辅料仓')
  await choose('入库仓库', '成品仓')
  await tap('保存')
  await page.waitForURL(/production\/detail\/SC/)
  // The number exists only after saving, so it is read from the address, and the wait above makes
  // sure that the address is already that of the new order.
  const ordersSn = /SC\d+/.exec(page.url())?.[0] ?? ''
  const order = `production/detail/${ordersSn}`

  await tap('采购')
  await tap('继续采购')
  // Two cells of 350 make 700, which at 12.50 on average gives the 8,750.00 awaited below.
  for (const place of [0, 5]) await enter(cells.nth(place), 350)
  await text('合计金额：￥8,750.00').waitFor()
  await tap('采购')
  await tap('同意')
  await tap('审批')
  await tap('全入库')
  await tap('确认入库')
  await tap('确认')
  await text('已采购').waitFor()

  await open(order)
  await text('待生产').waitFor()
  await tap('领料')
  await text(/^已更新数据/).waitFor()
  for (const place of [0, 1]) await enter(cells.nth(place), 300)
  await turnOn('直接出库')
  await tap('领料')
  await text('已领料').waitFor()
  // 52 were there, and 350 came.
  await open('material/addMaterial?id=8')
  // 52 + 350 - 300 = 102.
  await row(/^黑色 102 102$/)

  // Three bundles of each colour and size.
  await open(order)
  await tap('编菲')
  await tap('表格编菲')
  for (const color of ['香芋紫', '黑色']) {
    await text(color).click()
    await text('+1').waitFor({ state: 'hidden' })
  }
  for (const name of ['全选', '隐藏扎数', '纵向复制']) await text(name).click()
  await enter(cells.nth(0), 3)
  await enter(cells.nth(1), 20)
  await tap('新增编菲')
  // 3 bundles of 20 are the 60 pieces ordered of each colour and size. Two colours in four sizes
  // make 8 × 60 = 480 pieces and 8 × 3 = 24 bundles.
  await text(/480件,24扎$/).waitFor()
  await tap('保存编菲')
  await choose('裁床人员', '陈锦程', '孙大勇', '马小军')
  await tap('确定')
  await tap('生成菲票(24扎)')
  await page.waitForURL(/edDetail/)

  /** So many pieces of each colour and size are through a node; each of the workers did as many. */
  async function report(node: number, number: number, ...workers: string[]) {
    await open(order)
    await page.getByRole('tab', { name: '进度' }).click()
    // Nodes count from 0, so the calls below, with 1 to 4, report on the second to the fifth.
    await page.getByText('汇报进度', { exact: true }).nth(node).click()
    if (workers.length) {
      await tap(/^业务员/)
      const staff = page.locator('.van-popup:visible')
      for (const name of ['陈锦程', ...workers]) await staff.getByText(name, { exact: true }).click()
      await tap('选好了')
    }
    // With workers the table has a column for each, and the number goes into every one of them;
    // without, it goes in once by the head of the colours and sizes.
    for (const name of workers.length ? workers : ['颜色/尺码']) await enter(head(name), number)
    await tap('提交汇报')
    await page.waitForURL(/production\/detail/)
  }
  // Overlocked, sewn, ironed and packed; one of each colour and size is lost on the way.
  await report(1, 60)
  // Three workers with 20 each make up the 60 that the node before let through.
  await report(2, 20, '张春梅', '林小红', '杨桂英')
  await report(3, 59)
  await report(4, 59)

  await tap('入库')
  await tap('最后节点数')
  // The last node reported 59 for each of the 8 colours and sizes: 8 × 59 = 472.
  await text('总件数：472').waitFor()
  await choose('结算账户', '现金')
  await tap('入库')
  await text('查看入库单').waitFor()
  await open(order)
  // That of the order; its materials, further down, have another.
  await page.getByText('更多', { exact: true }).locator('visible=true').first().click()
  await text('生产出库').click()
  await text('快速填入').click()
  await text('入库数-已出库数').click()
  await tap('确认')
  // The quick fill has put in all 59 that came; 50 in the first cell leaves 9 of them in stock.
  // With the 3 that the other sizes show after giving out everything, that makes the 12 in the row
  // below, and 12 + 3 + 3 + 3 = 21.
  await enter(cells.nth(0), 50)
  await turnOn('直接出库')
  await tap('出库')
  await text('已出库').waitFor()
  await open('goods/detail?id=24')
  await row(/^香芋紫 12 3 3 3 21$/)
  await dismissReminder()

  await open('statistics/salaryPieceRate')
  await dismissReminder()
  await text('按单结算').click()
  await text('选择订单').click()
  await text('按生产单选择').click()
  await text(ordersSn).click()
  await tap('选好了')
  await text('2,248.80').waitFor()
  await tap('操作')
  await text('工资结算').click()
  await tap('确认结算')
  await tap('支付工资')
  await choose('结算账户', '建设银行')
  await choose('账目类型', '工资')
  await tap('保存')

  // The purchase of 8,750.00 comes on top of 500.00 owed before. After 8,000 are paid, 1,250.00
  // remain.
  await owes('9,250.00')
  await text('海宁绸布行').click()
  await tap('付款/收款')
  await choose('账目类型', '面辅料货款')
  await page.getByLabel('本次付款').fill('8000')
  await tap('付款')
  await text('付款单').waitFor()
  await owes('1,250.00')
  // 495,571.20 less the wages and what the mill got.
  await open('statistics/accountManagement')
  // 495,571.20 - 2,248.80 - 8,000.00 = 485,322.40.
  await text('485,322.40').waitFor()
})
