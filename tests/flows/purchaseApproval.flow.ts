/*
 * Takes a copied purchase order through its approval, with buyer and owner on separate clients.
 * The buyer submits it and can neither store it in nor approve it; the owner finds it among his
 * tasks, agrees and later stores it in. The order number read from the buyer's page ties the two
 * sides together.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('orders material once the owner has agreed', async () => {
  const buyer = await openPhone()
  await logIn(buyer, 'liujianguo')
  await goTo(buyer, 'material/purchaseOrder/subDetail?ordersSn=WLCG260308')
  await buyer.getByRole('button', { name: '复制' }).click()
  await buyer.getByText('只需一人审批同意').waitFor()
  await buyer.getByRole('button', { name: '采购', exact: true }).click()
  await buyer.getByText('审批中...').waitFor()
  const sn = await buyer.getByRole('heading', { name: /^WLCG/ }).innerText()
  const storeIn = buyer.getByRole('button', { name: '入库', exact: true })
  // Counting does not wait, so this relies on the approval state and the heading having appeared
  // above.
  expect([await storeIn.count(), await buyer.getByRole('button', { name: '同意' }).count()]).toEqual([0, 0])

  const owner = await openPhone()
  await logIn(owner, 'owner')
  // The message about it leads to the task.
  await goTo(owner, 'todolist')
  await owner.getByRole('button', { name: '我已知晓' }).click()
  await owner.getByPlaceholder(/^待办类型/).fill(sn)
  await owner.getByRole('article').filter({ hasText: sn }).getByText('去完成').click()
  await owner.getByRole('button', { name: '同意', exact: true }).click()
  await owner.getByLabel('审批意见').fill('尽快到货')
  await owner.getByRole('button', { name: '审批', exact: true }).click()
  await owner.getByText('待入库', { exact: true }).waitFor()
  await owner.goBack()
  // The list must be there again first; otherwise a page still loading would also count 0 tasks.
  await owner.getByText('已逾期').waitFor()
  await expect.poll(() => owner.getByRole('article').filter({ hasText: sn }).count()).toBe(0)

  await buyer.reload()
  await buyer.getByText('尽快到货').waitFor()
  await storeIn.waitFor()

  // Whoever revokes it is told what has come in since he opened it.
  await goTo(owner, `material/purchaseOrder/subDetail?ordersSn=${sn}`)
  await owner.getByText('全部入库').click()
  await owner.getByRole('button', { name: '确定' }).click()
  await owner.getByText('已采购', { exact: true }).waitFor()
  // The buyer's page has not been loaded again since the goods came in, so it still offers to
  // revoke the order.
  await buyer.getByRole('button', { name: '更多' }).first().click()
  await buyer.getByText('撤销', { exact: true }).click()
  await buyer.getByText('存在关联的发货或分批入库记录').waitFor()
})
