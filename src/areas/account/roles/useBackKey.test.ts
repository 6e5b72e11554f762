import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { backButtonManager } from '@/platform/backButtonManager'
import { useBackKey } from './useBackKey'

it('takes the back key as often as it is pressed, until the screen has gone', () => {
  const back = vi.fn()
  const screen = mount({ setup: () => useBackKey(back), template: '<p />' })
  backButtonManager.popHandler()
  backButtonManager.popHandler()
  expect(back).toHaveBeenCalledTimes(2)
  screen.unmount()
  expect(backButtonManager.popHandler()).toBeUndefined()
})
