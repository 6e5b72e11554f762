/*
 * Checks that relogin drops changes still under way, so that the next login starts with nothing to
 * wait for.
 */
import { expect, it } from 'vitest'
import { changesDone, noteChange } from '@/api/changes'
import { relogin } from './relogin'
import { useEmptyScreens } from './testing'

useEmptyScreens()

it('lets no form of the next login wait for what the last one has sent', async () => {
  // Never settles, so changesDone can only resolve if relogin has removed it.
  noteChange(new Promise(() => {}))
  relogin()
  await expect(changesDone()).resolves.toEqual([])
})
