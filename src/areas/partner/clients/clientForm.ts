import { cellphoneValidate } from '@/common/inputFilters'
import type { Client } from './clients.api'

export const newClient = (id = 0): Client => ({
  id,
  clientName: '',
  cellphone: '',
  clientItem: 0,
  salesmanUserId: 0,
  salesmanUserName: '',
  provinceId: 0,
  cityId: 0,
  countyId: 0,
  address: '',
  state: 1,
  showOrder: 100,
  remark: '',
})

/** What keeps a client from being saved, as a text for the user. */
export function clientFault({ clientName, cellphone }: Client) {
  if (!clientName) return '客户名称不能为空'
  if (cellphone && !cellphoneValidate(cellphone)) return '手机号格式不正确'
  return undefined
}
