import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'
import type { Category } from '@/kit/tree/category'

export interface MaterialType extends Entry {
  /** 1 enabled, 0 disabled. */
  state?: number
  /** 1 when its materials are knit or woven. */
  enableFabricType?: number
  /** 1 fabric, 0 trim; the server's. */
  type?: number
}

export const getMaterialTypeList = endpoint<PagedList<MaterialType>, { searchKey: string }, Paging>(
  'material/type/getMaterialTypeList',
)
/** The same for pickers. */
export const queryMaterialTypesByName = endpoint<PagedList<MaterialType>, { searchKey: string }, Paging>(
  'material/type/queryPageByName',
)
/** Answers with the new id. */
export const insertMaterialType = endpoint<number, EntryFields<MaterialType>>('material/type/insert', {
  changes: true,
  optional: true,
})
export const updateMaterialType = command<MaterialType>('material/type/update')
export const deleteMaterialType = command<{ id: number }>('material/type/delete')

/** A branch or leaf of the tree in which materials are filed. */
export interface MaterialCategory extends Category {
  /** Of the parent; only when one category is asked for. */
  pname?: string
}

export const getMaterialCategoryList = endpoint<{ list: MaterialCategory[] }, { name?: string }>(
  'material/category/getList',
)
export const getMaterialCategory = endpoint<MaterialCategory, { id: number }>('material/category/getDetail')
/** New or not; answers with the id. With `exchangeFlag` 1 it takes a place below one that lies deeper than itself. */
export const saveMaterialCategory = endpoint<
  number,
  Omit<MaterialCategory, 'id'> & { id?: number; exchangeFlag?: 0 | 1 }
>('material/category/save', { changes: true, optional: true })
export const deleteMaterialCategory = command<{ id: number }>('material/category/delete')
