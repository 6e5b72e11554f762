import type { Registration } from '@/api/account.api'
import { validateStrongPassword } from '@/common/inputFilters'

/** "其他": the user names it. */
export const OTHER_INDUSTRY = 17

export const WEAK_PASSWORD = '密码格式错误，请重新输入'

type Chosen = Pick<Registration, 'industryAttributeId' | 'industryId' | 'customizeIndustry'>

/** The first thing to mend, as a text for the user. */
export function registrationFault(password: string, chosen: Chosen): string | undefined {
  const { industryAttributeId, industryId, customizeIndustry = '' } = chosen
  if (!password) return '密码不能为空，请先输入密码'
  if (!validateStrongPassword(password)) return WEAK_PASSWORD
  if (!industryAttributeId || !industryId) return '请先选择行业属性'
  if (industryId === OTHER_INDUSTRY && customizeIndustry.length < 2) return '具体行业至少两个字以上'
  return undefined
}
