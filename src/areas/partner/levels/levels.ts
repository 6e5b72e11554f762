import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import {
  addSupplierLevel,
  deleteSupplierLevel,
  querySupplierLevelList,
  updateSupplierLevel,
  type SupplierLevel,
} from './levels.api'

export const supplierLevels: Dictionary<SupplierLevel> = {
  noun: '等级',
  title: '供应商等级管理',
  right: 'supplierLevelEdit',
  calls: {
    queryList: ({ body, query: { page, limit: pageSize }, hideLoading }) =>
      querySupplierLevelList({ body: { page, pageSize, ...body }, hideLoading }),
    insert: addSupplierLevel,
    update: updateSupplierLevel,
    delete: ({ body }) => deleteSupplierLevel({ query: body, hideLoading: true }),
  },
  keepsChoice: true,
}

export const SupplierLevelPicker = dictionaryPicker(supplierLevels)
