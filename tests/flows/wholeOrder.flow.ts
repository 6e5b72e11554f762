import type { Locator } from 'playwright-core'
import { it } from 'vitest'
import { logIn, useClient } from './support/client'

const openPhone = useClient()

/** Somebody's phone, and what he does on the screen on top. */
async function phoneOf(account: string) {
  const page = await openPhone()
  await logIn(page, account)
  const top = (things: Locator) => things.locator('visible=true').last()
  const text = (text: string | RegExp) => top(page.getByText(text, { exact: true }))
  const editor = page.locator('.van-popup:visible').getByRole('textbox')
  return {
    page,
    text,
    open: (path: string) => page.evaluate(path => (location.hash = `#/${path}`), path),
    tap: (name: string | RegExp) => top(page.getByRole('button', { name, exact: true })).click(),
    turnOn: (label: string) => page.locator('.van-cell', { hasText: label }).getByRole('switch').click(),
    async choose(label: string, ...choices: string[]) {
      await top(page.locator('.van-field', { hasText: label }))
        .locator('textarea')
        .click()
      for (const choice of choices) await text(choice).click()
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
      await editor.waitFor({ state: 'hidden' })
    },
    cells: page.locator('td.is-editable:visible'),
    head: (name: string) => page.getByRole('columnheader', { name }).locator('visible=true').first(),
    /** A table says so of a colour, or of whatever stands first. */
    row: (name: RegExp) => page.getByRole('row', { name }).first().waitFor(),
  }
}

it('follows an order from the purchase of its cloth to the payment of all who worked on it', async () => {
  const owner = await phoneOf('owner')
  const storekeeper = await phoneOf('liujianguo')
  const workshop = await phoneOf('zhaoguodong')
  const owes = async (amount: string) => {
    await owner.open('statistics/processingFactory')
    await owner.text(`欠款：￥${amount}`).waitFor()
  }

  // 60 of each colour and size.
  await workshop.open('production/addPro')
  await workshop.choose('商品')
  await workshop.search('YTLCXLQ024')
  await workshop.text('吊带缎面连衣裙').click()
  await workshop.enter(workshop.head('颜色/尺码'), 60)
  await workshop.choose('生产类型', '自主生产')
  await workshop.choose('物料仓库', '面辅料仓')
  await workshop.choose('入库仓库', '成品仓')
  await workshop.tap('保存')
  await workshop.page.waitForURL(/production\/detail\/SC/)
  const ordersSn = /SC\d+/.exec(workshop.page.url())?.[0] ?? ''
  const order = `production/detail/${ordersSn}`

  await storekeeper.open(order)
  await storekeeper.tap('采购')
  await storekeeper.tap('继续采购')
  for (const place of [0, 5]) await storekeeper.enter(storekeeper.cells.nth(place), 350)
  await storekeeper.text('合计金额：￥8,750.00').waitFor()
  await storekeeper.tap('采购')
  await storekeeper.text('审批中').waitFor()
  const purchase = storekeeper.page.url().split('#/')[1] ?? ''
  await owner.open(purchase)
  await owner.tap('同意')
  await owner.tap('审批')
  await owner.text('待入库').waitFor()
  await owner.tap('全入库')
  await owner.tap('确认入库')
  await owner.tap('确认')
  await owner.text('已采购').waitFor()
  await owes('9,250.00')

  await storekeeper.open('material/addMaterial?id=8')
  await storekeeper.row(/^黑色 402 402$/)
  await storekeeper.open(order)
  await storekeeper.text('生产单号').waitFor()
  await storekeeper.tap('领料')
  await storekeeper.text(/^已更新数据/).waitFor()
  for (const place of [0, 1]) await storekeeper.enter(storekeeper.cells.nth(place), 300)
  await storekeeper.turnOn('直接出库')
  await storekeeper.tap('领料')
  await storekeeper.text('已领料').waitFor()
  await storekeeper.open('material/addMaterial?id=8')
  await storekeeper.row(/^黑色 102 102$/)

  // Three bundles of each colour and size.
  await workshop.tap('编菲')
  await workshop.tap('表格编菲')
  for (const color of ['香芋紫', '黑色']) {
    await workshop.text(color).click()
    await workshop.text('+1').waitFor({ state: 'hidden' })
  }
  for (const name of ['全选', '隐藏扎数', '纵向复制']) await workshop.text(name).click()
  await workshop.enter(workshop.cells.nth(0), 3)
  await workshop.enter(workshop.cells.nth(1), 20)
  await workshop.tap('新增编菲')
  await workshop.text(/480件,24扎$/).waitFor()
  await workshop.tap('保存编菲')
  await workshop.choose('裁床人员', '赵国栋', '孙大勇', '马小军')
  await workshop.tap('确定')
  await workshop.tap('生成菲票(24扎)')
  await workshop.page.waitForURL(/edDetail/)

  /** So many pieces of each colour and size are through a node; each of the workers did as many. */
  async function report(node: number, number: number, ...workers: string[]) {
    await workshop.open(order)
    await workshop.page.getByRole('tab', { name: '进度' }).click()
    await workshop.page.getByText('汇报进度', { exact: true }).nth(node).click()
    await workshop.tap(/^业务员/)
    for (const name of ['赵国栋', ...workers]) {
      await workshop.search(name)
      await workshop.text(name).click()
    }
    await workshop.tap('选好了')
    for (const name of workers[1] ? workers : ['颜色/尺码']) await workshop.enter(workshop.head(name), number)
    await workshop.tap('提交汇报')
    await workshop.page.waitForURL(/production\/detail/)
  }
  await report(1, 60, '王秀兰')
  await report(2, 20, '张春梅', '林小红', '杨桂英')
  await report(3, 59, '覃彩云')
  await report(4, 59, '梁伟明')

  await storekeeper.open(order)
  await storekeeper.tap('入库')
  await storekeeper.tap('最后节点数')
  await storekeeper.text('总件数：472').waitFor()
  await storekeeper.choose('结算账户', '现金')
  await storekeeper.tap('入库')
  await storekeeper.text('查看入库单').waitFor()
  await storekeeper.open(order)
  await storekeeper.text('更多').click()
  await storekeeper.text('生产出库').click()
  await storekeeper.text('快速填入').click()
  await storekeeper.text('入库数-已出库数').click()
  await storekeeper.tap('确认')
  await storekeeper.enter(storekeeper.cells.nth(0), 50)
  await storekeeper.turnOn('直接出库')
  await storekeeper.tap('出库')
  await storekeeper.text('已出库').waitFor()
  await storekeeper.open('goods/detail?id=24')
  await storekeeper.row(/^香芋紫 12 3 3 3 21$/)

  await owner.open('statistics/salaryPieceRate')
  await owner.tap('我已知晓')
  await owner.text('按单结算').click()
  await owner.text('选择订单').click()
  await owner.text('按生产单选择').click()
  await owner.text(ordersSn).click()
  await owner.tap('选好了')
  await owner.text('2,248.80').waitFor()
  await owner.tap('操作')
  await owner.text('工资结算').click()
  await owner.tap('确认结算')
  await owner.tap('支付工资')
  await owner.choose('结算账户', '建设银行')
  await owner.choose('账目类型', '工资')
  await owner.tap('保存')

  await owes('9,250.00')
  await owner.text('海宁绸布行').click()
  await owner.tap('付款/收款')
  await owner.choose('账目类型', '面辅料货款')
  await owner.page.getByLabel('本次付款').fill('8000')
  await owner.tap('付款')
  await owner.text('付款单').waitFor()
  await owes('1,250.00')
  await owner.open('statistics/accountManagement')
  // 495,571.20 less the wages and what the mill got.
  await owner.text('485,322.40').waitFor()
})
