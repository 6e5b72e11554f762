import { cellphoneValidate } from '@/common/inputFilters'
import type { Supplier } from '../suppliers.api'

export const newSupplier = (id = 0): Supplier => ({
  id,
  supplierName: '',
  supplierType: '',
  balance: '',
  cellphone: '',
  levelId: 0,
  provinceId: 0,
  cityId: 0,
  countyId: 0,
  address: '',
  showOrder: 100,
  status: 1,
  remark: '',
  bank: '',
  bankAccount: '',
  bankAccountId: '',
  bankRemark: '',
})

/** What keeps a supplier from being saved, as a text for the user. */
export function supplierFault({ supplierName, supplierType, cellphone }: Supplier) {
  if (!supplierName) return '供应商名称不能为空'
  if (!supplierType) return '供应商类型不能为空'
  if (cellphone && !cellphoneValidate(cellphone)) return '手机号格式不正确'
  return undefined
}
