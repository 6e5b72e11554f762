import { getProperty, type MaterialSpecGroup } from './specs.api'

/** The groups of a spec with their values. Of what is new, the server leaves out the lists that have nothing in them. */
export async function loadSpecGroups(id: number): Promise<MaterialSpecGroup[]> {
  const { propertyValueGroupDTOList: groups } = (await getProperty({ body: { id } })).data
  return (groups ?? []).map(group => ({ ...group, propertyValueDTOList: group.propertyValueDTOList ?? [] }))
}
