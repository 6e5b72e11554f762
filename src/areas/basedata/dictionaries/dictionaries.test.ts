/*
 * Checks when the code field of a dictionary appears, and what an update of a brand really sends
 * when that field is hidden.
 */
import { expect, it, vi } from 'vitest'
import { useUserStore } from '@/store/user'
import { brands } from './brands'
import { codeFields } from './codeFields'
import { brandEndpoints } from './dictionaries.api'

it.each([
  ['{"goodsSnPrefixConfigs":[{"businessField":"seasonCode"}]}', ['季节编号']],
  ['{"goodsSnPrefixConfigs":[{"businessField":"brandNameCode"}]}', []],
  ['{"goodsSnPrefixConfigs":null}', []],
  ['{"goodsSn', []],
  [undefined, []],
])('asks for codes where the goods number is made of them: %s', (configValue, labels) => {
  // The row with `undefined` leaves the setting untouched, which covers a company that has none.
  if (configValue) useUserStore().sysConfigList = [{ configKey: 'goodsSnGenerate', configValue }]
  expect(codeFields('seasonCode').map(({ label }) => label)).toEqual(labels)
})

it('sends a brand back with what nobody edits here, but without a code that is not shown', async () => {
  const update = vi.spyOn(brandEndpoints, 'update').mockResolvedValue({ status: 200, data: 2 })
  const loaded = { id: 2, name: '云汀里', code: 'YTL', url: 'ytl.example' }
  await brands.calls.update({ body: { id: 2, name: '云汀里女装' } }, loaded)
  // Going through JSON drops keys that are `undefined`, as a request body would, so the blanked
  // `code` disappears while `url` stays.
  expect(JSON.parse(JSON.stringify(update.mock.lastCall))).toEqual([
    { body: { id: 2, name: '云汀里女装', url: 'ytl.example' } },
  ])
  update.mockRestore()
})
