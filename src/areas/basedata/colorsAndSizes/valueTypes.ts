/*
 * Lets the same code serve colours and sizes: the type picks the texts, the permission and the
 * endpoints from one table, and loadGroups turns either reply into the same ValueGroup shape.
 */
import { colorEndpoints, sizeEndpoints, type ColorOrSize, type ValueType } from './colorsAndSizes.api'

/** All that tells colours from sizes. */
export const VALUE_TYPES = {
  color: {
    noun: '颜色',
    right: 'colorEdit',
    calls: colorEndpoints,
    groupLabel: '分组名称',
    deleteQuestion: '您确定要删除该颜色？',
  },
  size: {
    noun: '尺码',
    right: 'sizeEdit',
    calls: sizeEndpoints,
    groupLabel: '尺码组名',
    deleteQuestion: '您确定要删除该尺码吗？',
  },
} as const

export interface ValueGroup {
  id: number
  name: string
  values: ColorOrSize[]
}

export async function loadGroups(type: ValueType, name: string): Promise<ValueGroup[]> {
  const { data } = await VALUE_TYPES[type].calls.queryList({ body: { name } })
  // The type is also the prefix of the reply's fields: 'color' reads colorGroupId, colorGroupName
  // and colorVOList. Absent or null fields become 0, an empty name and an empty list.
  return data.list.map(group => ({
    id: group[`${type}GroupId`] ?? 0,
    name: group[`${type}GroupName`] ?? '',
    values: group[`${type}VOList`] ?? [],
  }))
}
