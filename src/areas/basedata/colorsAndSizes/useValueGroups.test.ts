/*
 * Holds two answers back and releases them in reverse order, to check that a late answer to an
 * earlier request doesn't overwrite the newer one. Searches and full reloads go through the same
 * check, since each has its own latestOnly guard in useValueGroups.
 */
import { expect, it, vi } from 'vitest'
import { colorEndpoints } from './colorsAndSizes.api'
import { useValueGroups, type ValueGroups } from './useValueGroups'

it.each<[string, (groups: ValueGroups) => Promise<void>[]]>([
  ['searches', ({ search }) => [search('米'), search('米白')]],
  ['reloads', ({ loadAll }) => [loadAll(), loadAll()]],
])('shows the answer to the last of several %s, whichever comes last', async (_, ask) => {
  const answers: ((name: string) => void)[] = []
  const queryList = vi.spyOn(colorEndpoints, 'queryList').mockImplementation(
    () =>
      new Promise(resolve => {
        // Resolvers are kept in call order, so index 1 belongs to the later request. Both requests
        // must have been made by the time ask returns, or there is nothing to answer and the final
        // await hangs.
        answers.push(name => {
          const value = { id: 1, name, status: 1, isDefault: 0 }
          // A search drops groups without values, so the group needs one to be shown.
          const group = { colorGroupId: 1, colorGroupName: name, colorVOList: [value] }
          resolve({ status: 200, data: { list: [group] } })
        })
      }),
  )
  const groups = useValueGroups('color')
  const asked = ask(groups)
  answers[1]?.('新的')
  answers[0]?.('旧的')
  await Promise.all(asked)
  expect(groups.shown.value?.map(({ name }) => name)).toEqual(['新的'])
  queryList.mockRestore()
})
