import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { Entry } from '@/kit/dictionary/dictionary'

/** What materials differ in beside their colour, such as a length, with the values that it can have. */
export interface MaterialSpec extends Entry {
  /** 1 when new materials start with it. */
  isDefault?: number
}

export interface MaterialSpecGroup {
  id: number
  name: string
  propertyValueDTOList: MaterialSpecValue[]
}

type StoredGroup = Pick<MaterialSpecGroup, 'id' | 'name'> & Partial<MaterialSpecGroup>

export interface MaterialSpecValue {
  id: number
  value: string
  propertyValueGroupId: number
  /** 1 when it is chosen together with its spec. */
  isDefault: number
  /** 1 enabled, 0 disabled. */
  state: number
  showOrder: number | ''
}

/** All of them, without their values. */
export const queryPropertyNameList = listEndpoint<MaterialSpec, { searchKey?: string }>(
  'material/property/queryPropertyNameList',
)
/** For its readers, see `loadSpecGroups`. */
export const getProperty = endpoint<{ propertyValueGroupDTOList?: StoredGroup[] }, { id: number }>(
  'material/property/getProperty',
)
/** What a new material starts with. */
export const getDefaultProperty = listEndpoint<MaterialSpec & { propertyValueDTOList: MaterialSpecValue[] }>(
  'material/property/getDefaultProperty',
)

/** Answers with the new id. */
export const insertPropertyName = endpoint<number, { name: string }>('material/property/insertPropertyName', {
  changes: true,
})
export const updatePropertyName = command<MaterialSpec>('material/property/updatePropertyName')
export const deletePropertyName = command<{ id: number }>('material/property/deletePropertyName')

/** A group of the spec `propertyNameId`. */
interface NamedGroup {
  propertyNameId: number
  id: number
  name: string
}

export const insertPropertyValueGroup = command<Omit<NamedGroup, 'id'>>(
  'material/property/insertPropertyValueGroup',
)
export const updatePropertyValueGroup = command<NamedGroup>('material/property/updatePropertyValueGroup')
export const deletePropertyValueGroup = command<NamedGroup>('material/property/deletePropertyValueGroup')

type OfSpec<Value> = Value & { propertyNameId: number }

/** Answers with the new id. */
export const insertPropertyValue = endpoint<number, OfSpec<Omit<MaterialSpecValue, 'id'>>>(
  'material/property/insertPropertyValue',
  { changes: true },
)
export const updatePropertyValue = command<OfSpec<MaterialSpecValue>>('material/property/updatePropertyValue')
export const deletePropertyValue = command<
  OfSpec<Pick<MaterialSpecValue, 'id' | 'value' | 'propertyValueGroupId'>>
>('material/property/deletePropertyValue')
export const updatePropertyValueShowOrder = command<{
  /** Of the spec. */
  id: number
  propertyValueGroupDTO: {
    id: number
    propertyValueDTOList: Pick<MaterialSpecValue, 'id' | 'showOrder'>[]
  }
}>('material/property/updatePropertyValueShowOrder')
