import { toFileRecords, type UploadItem } from '@/common/attachments'
import { cellphoneValidate } from '@/common/inputFilters'
import type { Supplier } from './suppliers.api'

/** A supplier while it is typed in. */
export interface SupplierForm extends Omit<Supplier, 'id' | 'supplierAttachmentList'> {
  supplierAttachmentList?: UploadItem[] | null
}

export const newSupplier = (): SupplierForm => ({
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
  supplierAttachmentList: [],
})

/** What keeps a supplier from being saved, as a text for the user. */
export function supplierFault({ supplierName, supplierType, cellphone }: SupplierForm) {
  if (!supplierName) return '供应商名称不能为空'
  if (!supplierType) return '供应商类型不能为空'
  if (cellphone && !cellphoneValidate(cellphone)) return '手机号格式不正确'
  return undefined
}

/** As the server takes it; what follows from other records does not go along. */
export function supplierBody({ virtualStorehouse, initDebtAmount, ...form }: SupplierForm) {
  return { ...form, supplierAttachmentList: toFileRecords(form.supplierAttachmentList) }
}
