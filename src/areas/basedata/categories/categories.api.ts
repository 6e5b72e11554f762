import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { Category } from '@/kit/tree/category'

/** A branch or leaf of the tree by which styles are sorted. */
export interface GoodsCategory extends Category {
  /** Part of the numbers of its styles, where the company builds them so. */
  code?: string
  executeStandardId?: number
  executeStandardName?: string
  securityTypeId?: number
  securityTypeName?: string
  description?: string
  /** Of the parent; only when one category is asked for. */
  pName?: string
}

/** An execution standard or a safety category. */
export interface GoodsStandard {
  id: number
  name: string
  /** 1 enabled, 0 disabled. */
  status?: number
  description?: string
}

export const queryCategoryList = endpoint<{ list: GoodsCategory[] }, { name?: string }>(
  'basic/category/queryList',
)
export const getCategory = endpoint<GoodsCategory, { id: number }>('basic/category/get')
/** Answers with the new id. */
export const insertCategory = endpoint<number, Omit<GoodsCategory, 'id'>>('basic/category/insert', {
  changes: true,
  optional: true,
})
/** With `exchangeFlag` 1 the category takes a place below one that lies deeper than itself. */
export const updateCategory = command<GoodsCategory & { exchangeFlag: 0 | 1 }>('basic/category/update')
export const deleteCategory = command<{ id: number }>('basic/category/delete')

export const queryExecuteStandardList = endpoint<PagedList<GoodsStandard>, { searchKey: string }, Paging>(
  'executeStandard/queryList',
)
export const querySecurityTypeList = endpoint<PagedList<GoodsStandard>, { searchKey: string }, Paging>(
  'securityType/queryList',
)
