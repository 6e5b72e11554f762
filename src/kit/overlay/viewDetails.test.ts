/*
 * Checks that the dialog writes the figure out as money, or with `raw` just as it is, followed by
 * its message.
 */
import { expect, it } from 'vitest'
import { settled, tap } from '@/platform/testing'
import { viewDetails } from './viewDetails'

it.each([
  [{}, '欠款：￥-1,234,567.80'],
  [{ raw: true, message: '含本月未审核的账单' }, '欠款：-1234567.8含本月未审核的账单'],
])('tells a figure in full with %o', async (options, text) => {
  const closed = viewDetails('欠款', -1234567.8, options)
  await settled()
  expect(document.body.textContent).toContain(text)
  tap('确认')
  // Settles only once the dialog has been confirmed.
  await closed
})
