/*
 * Shows the same reminder three times over, closing it by the back key, then by its button, and
 * checks that only the button stores the key that silences it.
 */
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'
import { renderNotifyTips } from './notifyTips'

const KEY = 'newUpdateReminder-includingLossNumber'
const shown = () => document.body.textContent?.includes('含损耗单件成本') ?? false

it('comes again until it was confirmed as read', async () => {
  const first = renderNotifyTips(KEY)
  await nextTick()
  expect(shown()).toBe(true)
  backButtonManager.popHandler()
  await first
  expect(localStorage.getItem(KEY)).toBeNull()

  const second = renderNotifyTips(KEY)
  await nextTick()
  ;[...document.querySelectorAll('button')].find(({ textContent }) => textContent === '我已知晓')?.click()
  await second
  expect(localStorage.getItem(KEY)).toBe('true')
  // Text left over from the second dialog would make `shown` true, so the page is emptied before
  // the third call.
  document.body.innerHTML = ''
  await renderNotifyTips(KEY)
  expect(shown()).toBe(false)
})
