/*
 * Tells the shared category tree how to load, save and remove the categories of goods, and which
 * title, right and extra fields go with them. It also translates names: the tree's `remark` and
 * `parentName` are the server's `description` and `pName`.
 */
import { defineAsyncComponent } from 'vue'
import type { CategoryKind } from '@/kit/tree/category'
import { categoryPicker } from '@/kit/tree/categoryPicker'
import { codeFields } from '../dictionaries/codeFields'
import {
  deleteCategory,
  getCategory,
  insertCategory,
  queryCategoryList,
  updateCategory,
  type GoodsCategory,
} from './categories.api'

export const goodsCategories: CategoryKind<GoodsCategory> = {
  title: '商品分类管理',
  right: 'categoryEdit',
  load: async name => (await queryCategoryList({ body: { name }, hideLoading: true })).data.list,
  async get(id) {
    const { data } = await getCategory({ body: { id } })
    return { ...data, remark: data.description, parentName: data.pName }
  },
  async save({ id, pid, name, remark, showOrder, code = '', ...standards }, exchangeFlag) {
    // The code goes along only where `codeFields` finds a use for it. A standard with id 0 or none
    // is sent as undefined.
    const body = {
      pid,
      name,
      description: remark,
      showOrder,
      ...(codeFields('categoryCode').length > 0 && { code }),
      executeStandardId: standards.executeStandardId || undefined,
      securityTypeId: standards.securityTypeId || undefined,
    }
    // Without an id this is a new category. Both ways return the id, so the caller can find what
    // was saved; `exchangeFlag` matters only for an update.
    if (!id) return (await insertCategory({ body })).data
    await updateCategory({ body: { ...body, exchangeFlag, id } })
    return id
  },
  remove: id => deleteCategory({ body: { id } }),
  fields: defineAsyncComponent(() => import('./CategoryFields.vue')),
}

export const CategoryPicker = categoryPicker(goodsCategories)
