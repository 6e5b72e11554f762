/*
 * Checks that a dialog which is replaced, or left by going back in the browser, resolves as 'back'
 * and leaves no back key handler behind.
 */
import { expect, it } from 'vitest'
import { backButtonManager } from './backButtonManager'
import { alert, ask } from './dialogs'
import { settled, tap } from './testing'

it('leaves the open dialog when another takes its place, and when the page goes back', async () => {
  const first = ask('删除？')
  const second = alert('登录已失效')
  expect(await first).toBe('back')
  tap('确认')
  await second
  expect(backButtonManager.popHandler()).toBeUndefined()

  const third = ask('离开？')
  await settled()
  window.dispatchEvent(new PopStateEvent('popstate'))
  expect(await third).toBe('back')
  expect(backButtonManager.popHandler()).toBeUndefined()
})
