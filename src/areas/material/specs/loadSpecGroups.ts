import { getProperty, type MaterialSpecGroup } from './specs.api'

/** The groups of a spec with their values: a new spec comes without groups, a new group without values. */
export async function loadSpecGroups(id: number): Promise<MaterialSpecGroup[]> {
  const { propertyValueGroupDTOList: groups = [] } = (await getProperty({ body: { id } })).data
  return groups.map(group => ({ ...group, propertyValueDTOList: group.propertyValueDTOList ?? [] }))
}
