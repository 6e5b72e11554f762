import type { CompanyInfo } from '@/api/company.api'

export const COMPANY_ID = 10086

export const company: CompanyInfo = {
  name: '锦程制衣有限公司',
  logo: '',
  phone: '0769-88990011',
  address: '广东省东莞市虎门镇怀德社区服装产业园 8 栋',
}
