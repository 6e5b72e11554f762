/*
 * Checks ownership of the back key: both handlers share one route, so releasing the earlier must
 * not remove the later.
 */
import { expect, it, vi } from 'vitest'
import { routeBackHandlers } from './routeBackHandlers'

it('keeps the key with the screen that has taken over', () => {
  const [earlier, later] = [vi.fn(), vi.fn()]
  const release = routeBackHandlers.register(earlier)
  const releaseLater = routeBackHandlers.register(later)
  release()
  expect(routeBackHandlers.run()).toBe(true)
  expect(later).toHaveBeenCalledOnce()
  releaseLater()
  expect(routeBackHandlers.run()).toBe(false)
})
