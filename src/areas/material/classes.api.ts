import type { Entry } from '@/kit/dictionary/dictionary'

export interface MaterialType extends Entry {
  /** 1 enabled, 0 disabled. */
  state: number
  /** 1 when its materials are knit or woven. */
  enableFabricType: number
  /** 1 fabric, 0 trim. */
  type?: number
}

export interface MaterialCategory extends Entry {
  /** 0 at the top. */
  pid: number
}

/** What materials differ in beside their colour, such as a length, with the values that it can have. */
export interface MaterialSpec extends Entry {
  /** 1 when new materials start with it. */
  isDefault: number
  propertyValueGroupDTOList: MaterialSpecGroup[]
}

export interface MaterialSpecGroup {
  id: number
  name: string
  propertyValueDTOList: MaterialSpecValue[]
}

export interface MaterialSpecValue {
  id: number
  value: string
  propertyValueGroupId: number
  isDefault: number
  /** 1 enabled, 0 disabled. */
  state: number
  showOrder: number
}
