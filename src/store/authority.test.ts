/*
 * Checks held rights against the wanted keys in the three modes, and what is listed as missing:
 * without repeats, in the order first named.
 */
import { expect, it } from 'vitest'
import { includeAuthoritySync, type AuthorityKeys, type AuthorityMode } from './authority'
import { useUserStore } from './user'

const [A, B, C] = ['goodsGet', 'userGet', 'unitGet'] as const

// In the last row neither group is complete, so the flattened keys A, B, C, B lose their repeat
// and the held A, which leaves [B, C].
it.each<[held: string[], AuthorityKeys, AuthorityMode, check: boolean, missing: string[]]>([
  [[], [], false, true, []],
  [[A], A, false, true, []],
  [[A], B, true, false, [B]],
  [[A], [A, B, B], false, false, [B]],
  [[B], [A, B], true, true, [A]],
  [[], [A, A], true, false, [A]],
  [[A, C], [[A, B], [C]], 'general', true, []],
  [
    [A],
    [
      [A, B],
      [C, B],
    ],
    'general',
    false,
    [B, C],
  ],
])('who holds %j and needs %j (%s): %s', (held, keys, mode, check, noAuthorityList) => {
  useUserStore().permissions = held
  expect(includeAuthoritySync(keys, mode)).toEqual({ check, noAuthorityList })
})
