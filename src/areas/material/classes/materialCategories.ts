import type { CategoryKind } from '@/kit/tree/category'
import { categoryPicker } from '@/kit/tree/categoryPicker'
import {
  deleteMaterialCategory,
  getMaterialCategory,
  getMaterialCategoryList,
  saveMaterialCategory,
  type MaterialCategory,
} from './classes.api'

export const materialCategories: CategoryKind<MaterialCategory> = {
  title: '物料分类管理',
  right: 'materialCategoryEdit',
  load: async name => (await getMaterialCategoryList({ body: { name }, hideLoading: true })).data.list,
  async get(id) {
    const { data } = await getMaterialCategory({ body: { id } })
    return { ...data, parentName: data.pname }
  },
  async save({ id, pid, name, remark, showOrder }, exchangeFlag) {
    const body = { pid, name, remark, showOrder, ...(id !== undefined && { id, exchangeFlag }) }
    return (await saveMaterialCategory({ body })).data
  },
  remove: id => deleteMaterialCategory({ body: { id } }),
}

export const MaterialCategoryPicker = categoryPicker(materialCategories)
