import { disableAutoUnmount, enableAutoUnmount } from '@vue/test-utils'
import { afterEach, beforeEach } from 'vitest'
import { freshOverlays } from '@/platform/testing'

// Test files share one page: each test leaves it as it found it.
disableAutoUnmount()
enableAutoUnmount(afterEach)
beforeEach(freshOverlays)
afterEach(() => {
  document.body.innerHTML = ''
  localStorage.clear()
})
