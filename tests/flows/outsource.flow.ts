/*
 * Sends the ironing of one order to a factory, takes the goods back and approves the return. Every
 * step uses the page that the step before has opened, so the order is fixed.
 */
import { it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('follows work to a factory and back', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()

  await goTo(page, 'production/detail/SC260313')
  await page.getByText('外发', { exact: true }).last().click()
  await button('添加外发工序').click()
  await page.getByText('整烫').last().click()
  await button('确定').click()
  await button('快速填入').click()
  await page.getByText('填充生产单数').click()
  await page.getByText('加工厂').last().click()
  await page.getByText('兴隆后整厂').last().click()
  await page.getByText('计划交货日期').click()
  await page
    .getByText(/^(确认|确定)$/)
    .last()
    .click()
  await button('外发').click()

  await page.getByText('外发单号').waitFor()
  await button('回收').click()
  await button('提交').click()
  await page.getByText('回收记录（1次）').last().waitFor()
  // The same name is clicked twice: last() is looked up anew at each click, so the second goes to
  // the button that is last by then.
  await button('审核').click()
  await button('审核').click()
  await page.getByText('审核通过').last().waitFor()
  await page.getByText('结束回收').first().waitFor()
})
