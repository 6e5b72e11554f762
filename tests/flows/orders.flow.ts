/*
 * Checks that a list of 2,500 orders opens again at the row it was left from. The test scrolls
 * until SC300 is drawn, notes the height at which the tap hits it, and changes the follower while
 * the detail page is open. Back in the list, the row must show the new name at the old height.
 */
import { expect, it } from 'vitest'
import type { ProduceOrderRow } from '@/areas/production'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { answerWithMany } from './support/manyRows'

const openPhone = useClient()

it('comes back to an order far down among 2,500, as it is now', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  // The row callback reads this variable when it runs, so a later change reaches the rows made
  // after it.
  let follower = '周敏'
  await answerWithMany<ProduceOrderRow>(page, 'order/produce/queryList', 2500, (row, index) => ({
    ...row,
    id: index + 1,
    ordersSn: `SC${index + 1}`,
    state: 2,
    follower,
  }))

  await goTo(page, 'production/orderList')
  await page.getByText('SC1', { exact: true }).waitFor()
  const far = page.locator('article', { has: page.getByText('SC300', { exact: true }) })
  const list = page.locator('main').last()
  await expect
    .poll(
      async () => {
        // Only rows in view are drawn: none may be passed by before it is.
        await list.evaluate(main => {
          main.scrollTop += 800
          return new Promise(drawn => requestAnimationFrame(() => setTimeout(drawn)))
        })
        return far.count()
      },
      { timeout: 60_000, interval: 10 },
    )
    .toBe(1)
  // The tap itself may scroll: where it hits is where the row has to be again.
  const tapped = far.evaluate(
    row =>
      new Promise<number>(resolve =>
        document.addEventListener('click', () => resolve(row.getBoundingClientRect().y), {
          once: true,
          capture: true,
        }),
      ),
  )
  await far.getByText('SC300').click()
  // The listener was sent to the page before the click, so it cannot miss it.
  const top = await tapped
  await page.waitForURL(/production\/detail\/SC300/)
  follower = '何晓琳'
  await page.goBack()
  await far.getByText('何晓琳').waitFor()
  // A precision of -1 lets the two heights differ by less than 5 pixels.
  expect((await far.boundingBox())?.y).toBeCloseTo(top, -1)
})
