import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { TreeNode } from '@/common/tree'

/** A branch or leaf of the tree by which styles are sorted. */
export interface GoodsCategory {
  id: number
  /** 0 at the top. */
  pid: number
  name: string
  /** Part of the numbers of its styles, where the company builds them so. */
  code?: string
  executeStandardId?: number
  executeStandardName?: string
  securityTypeId?: number
  securityTypeName?: string
  showOrder?: number
  description?: string
  /** Of the parent; only when one category is asked for. */
  pName?: string
}

/** A category in its tree, which has at most eight levels. */
export type GoodsCategoryNode = TreeNode<GoodsCategory>

/** As records of other kinds hold it; the whole category when it was picked. */
export type ChosenCategory = Pick<GoodsCategory, 'id' | 'name'> & Partial<GoodsCategoryNode>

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
