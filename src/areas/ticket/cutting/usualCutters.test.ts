/*
 * Drops whoever has left from the last cutters, keeping their order, and falls back on the user
 * when nobody remains.
 */
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'
import { usualCutters } from './usualCutters'

useBackend()

const LEFT = 26

it.each([
  { last: [11, LEFT, 12], cutters: [11, 12] },
  { last: [LEFT], cutters: [1] },
])('credits the next cut to $cutters where $last were the last to cut', async ({ last, cutters }) => {
  // Id 1 is not among the last cutters, so it can come from the fallback alone.
  useUserStore().userLoginInfo = { id: 1, name: '陈锦程' }
  useDefaultConfigStore().SET_STAFF({ ids: last, names: '' })
  expect((await usualCutters()).map(({ id }) => id)).toEqual(cutters)
})
