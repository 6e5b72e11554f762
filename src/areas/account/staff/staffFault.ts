import { cellphoneValidate } from '@/common/inputFilters'
import type { StaffInfo } from '../organisation.api'

/** What keeps a staff member from being saved, as a text for the user. */
export function staffFault(
  { name, loginName, phone, bankCard }: Omit<StaffInfo, 'id'>,
  newPassword?: string,
) {
  if (!name) return '员工姓名不能为空'
  if (!loginName) return '登录账号不能为空'
  if (newPassword === '') return '登录密码不能为空'
  if (phone && !cellphoneValidate(phone)) return '手机号格式不正确'
  if (bankCard && !/^\d{16,19}$/.test(bankCard)) return '账户卡号格式不正确'
  return undefined
}
