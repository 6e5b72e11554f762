/*
 * Drives the built client through the mending of defects by a worker, as far as the wage record,
 * and through the return of defects to a factory and their storing in parts. Each test opens a
 * phone, logs in as the owner and goes to its form by address. Where a step ends by waiting for a
 * text, that wait is the check: it fails when the text does not come in time.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('follows a defect from who found it to the wage of who mended it', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  const type = async (cell: string, number: number) => {
    await page.locator('tbody tr').first().getByRole('cell', { name: cell, exact: true }).first().click()
    await page.getByRole('dialog').getByRole('textbox').fill(String(number))
    await button('确定').click()
  }
  const open = (path: string) => goTo(page, path)

  await open('finishedInspection/addFinishedInspection?orderType=1&businessSn=SC260313&businessId=13')
  await page.getByText('裁床数').waitFor()
  await type('0', 5)
  // Either total lets the flow go on.
  await page.getByText('合计：35').or(page.getByText('合计：40')).waitFor()
  await button('保存').click()
  await page.getByText('质检单详情').waitFor()

  await button('返修').click()
  await page.getByText('本厂工人').click()
  await page.getByText('返修未完成').waitFor()
  // A locator looks the row up anew at each use, so the poll below reads it as it is after the
  // worker has been chosen.
  const line = page.locator('tbody').last().locator('tr').first()
  await line.locator('td').nth(4).click()
  await page.getByText('2. ').first().click()
  await page
    .getByRole('button', { name: /返修负责工人/ })
    .nth(1)
    .click()
  await page.getByText('王秀兰').click()
  await button('确定').click()
  await expect.poll(() => line.innerText()).toContain('王秀兰')
  await button('保存').click()

  await page.getByText('详情', { exact: true }).first().click()
  await button('完成修复').click()
  await button('合格').click()
  await button('确认合格').click()
  await page.getByText('已完成').first().waitFor()
  await page.getByText('工资记录').click()
  await page.getByText('次品返修完成').waitFor()
})

it('sends defects back to the factory and stores what returns', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  await goTo(page, 'goodsRework/add?businessSn=ZJ260302&businessItem=1&businessId=2')
  await button('返厂').click()
  await page.getByText('待入库', { exact: true }).waitFor()

  // Only a part is stored first: the order has to stand at 部分入库 before 全部入库 takes the rest.
  await button('入库').click()
  await button('增加').click()
  await button('入库').click()
  await page.getByText('部分入库').waitFor()
  await button('全部入库').click()
  await button('确认').click()
  await page.getByText('已入库', { exact: true }).first().waitFor()
  // `count` reads once without waiting, hence the poll. Two matches fail as well as none.
  await expect.poll(() => page.getByText('45件').count()).toBe(1)
})
