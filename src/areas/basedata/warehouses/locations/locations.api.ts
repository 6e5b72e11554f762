import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

/** What lies at a location: styles, and the samples of designs. */
export const LINK_TYPE = { DESIGN: 2, GOODS: 3 } as const

export type LinkType = (typeof LINK_TYPE)[keyof typeof LINK_TYPE]

/** A named place in a warehouse, such as a shelf. */
export interface StorageLocation {
  id: number
  name: string
  /** For good: a location does not move. */
  storehouseId: number
  storehouseName: string
  showOrder?: number | ''
  remark?: string
  /** How much is linked, by type; a type without links may be missing. */
  groupCount?: { type: LinkType; number: number }[]
}

/** Times in milliseconds. */
export interface LocationFilter {
  handlerId?: number
  lastHandlerId?: number
  createTimeBegin?: number
  createTimeEnd?: number
  updateTimeBegin?: number
  updateTimeEnd?: number
}

interface Linked {
  id: number
  imgUrl?: string
  name: string
  categoryName?: string
  /** The brand's. */
  blandName?: string
}

/** Nothing lies at a new location. */
export interface LocationDetail extends StorageLocation {
  goods?: (Linked & { goodsSn: string })[]
  designs?: (Linked & { designSn: string })[]
}

export interface LocationFields {
  name: string
  storehouseId: number
  showOrder: number | ''
  remark: string
  status: 1
  /** All of them: what is left out is no longer linked. */
  relationList: { spuId: number; type: LinkType }[]
}

export const queryLocationList = endpoint<
  PagedList<StorageLocation>,
  LocationFilter & { searchKey?: string; storehouseId: number },
  Paging
>('storelocation/queryList')
export const getLocation = endpoint<LocationDetail, void, { id: number }>('storelocation/get', {
  method: 'get',
})
export const saveLocation = command<LocationFields>('storelocation/save')
export const editLocation = command<LocationFields & { id: number }>('storelocation/edit')
export const deleteLocations = command<number[]>('storelocation/batch/delete')
