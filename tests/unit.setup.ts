import { context } from '#backend/company'
import { disableAutoUnmount, enableAutoUnmount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { afterAll, afterEach, beforeEach, vi } from 'vitest'
import { changesUnderWay } from '@/api/changes'
import { connectQuietly } from '@/api/testing'
import { freshOverlays } from '@/platform/testing'

// Test files share one page: each test leaves it as it found it.
disableAutoUnmount()
enableAutoUnmount(afterEach)
beforeEach(freshOverlays)
// The stores of another test may have gone with its page.
beforeEach(() => void setActivePinia(createPinia()))
beforeEach(() => {
  // The local back end takes back what a test changes, as after a refused request.
  const changes: (() => void)[] = []
  context().takeBacks = changes
  return () => {
    context().takeBacks = undefined
    for (const takeBack of changes.toReversed()) takeBack()
  }
})
afterEach(() => {
  vi.useRealTimers()
  document.body.innerHTML = ''
  localStorage.clear()
  // Nobody answers them any more, and the next form would wait for that.
  changesUnderWay.clear()
})
// Nobody answers what the last file has asked.
afterAll(() => connectQuietly())
// A module that is still on its way when its file ends would be missing in the next one.
afterAll(() => vi.dynamicImportSettled())
