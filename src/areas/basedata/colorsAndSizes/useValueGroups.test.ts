import { expect, it, vi } from 'vitest'
import { colorEndpoints, type GroupRecord } from './colorsAndSizes.api'
import { useValueGroups } from './useValueGroups'

it('shows what was searched for last, whichever answer comes last', async () => {
  const answers = new Map<string | undefined, (list: GroupRecord[]) => void>()
  const queryList = vi
    .spyOn(colorEndpoints, 'queryList')
    .mockImplementation(
      ({ body: { name } }) =>
        new Promise(resolve => answers.set(name, list => resolve({ status: 200, data: { list } }))),
    )
  const answer = (name: string) =>
    answers.get(name)?.([
      { colorGroupId: 1, colorGroupName: name, colorVOList: [{ id: 1, name, status: 1, isDefault: 0 }] },
    ])
  const { search, shown } = useValueGroups('color')
  const searches = [search('米'), search('米白')]
  answer('米白')
  answer('米')
  await Promise.all(searches)
  expect(shown.value?.map(({ name }) => name)).toEqual(['米白'])
  queryList.mockRestore()
})
