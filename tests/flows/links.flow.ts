/*
 * Checks how the app treats links that the mini program hands over, both at the start and while it
 * runs. A simulated shell is installed in the page before the app loads and supplies the launch
 * link. The tests then judge by the address reached, by the message about a missing right, or by
 * the elements in the page.
 */
import { expect, it } from 'vitest'
import { COMPANY_ID } from '#backend/company'
import { logIn, useClient, type Account } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

/**
 * The company's number goes in first, so a cid among the params would replace it.
 */
function linkTo(name: string, params: object, cid = COMPANY_ID) {
  return `pages/index?name=${name}&params=${encodeURI(JSON.stringify({ cid, ...params }))}`
}

/** Someone is logged in, and the mini program starts the app anew with a link. */
async function launch(account: Account, launchLink: string) {
  const page = await openPhone(async page => {
    await page.addInitScript<ShellSetup>(installShell, { platform: 'ios', launchLink })
  })
  // The init script runs at each load, so the reload meets the same launch link again, this time
  // with the account logged in.
  await logIn(page, account)
  await page.reload()
  return page
}

it('opens what the mini program links to, unless it belongs to another company', async () => {
  const page = await launch('owner', linkTo('productionDetail', { ordersSn: 'SC240815001' }))
  await page.waitForURL(/production\/detail\/SC240815001/)

  // The link of the other company goes first. Had it been opened, the way back from the task would
  // lead to SC240815999 and not to SC240815001.
  const foreign = linkTo('productionDetail', { ordersSn: 'SC240815999' }, COMPANY_ID + 1)
  const links = [foreign, linkTo('todoDetail', { taskId: '31' })]
  await page.evaluate(links => links.forEach(link => window.testShell.launchFromWeChat(link)), links)
  await page.waitForURL(/todolist\/detail\?id=31/)
  await page.goBack()
  expect(page.url()).toContain('SC240815001')
})

it('names the right that the target asks for', async () => {
  const page = await launch('worker', linkTo('todoDetail', { taskId: '31' }))
  await page.getByText(/权限不足，请联系管理员设置「.+」权限/).waitFor()
})

it('runs and shows nothing of what a link or an address brings along beside the inputs of a screen', async () => {
  const markup = { innerHTML: '<img id="foreign">', onclick: 'alert()', textContent: 'foreign' }
  const page = await launch('owner', linkTo('AddShipmentReturn', markup))
  await page.waitForURL(/shipmentReturn\/add/)
  // The first round looks at the screen as the link opened it, the second brings the same names in
  // through the address.
  for (const query of ['', `?${new URLSearchParams(markup)}`]) {
    if (query) await goTo(page, `shipmentReturn/add${query}`)
    await page.getByText('新增出库退货单').waitFor()
    expect(await page.locator('#foreign, [onclick]').count()).toBe(0)
  }
})
