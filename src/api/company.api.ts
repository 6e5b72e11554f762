import { command, endpoint } from './endpoint'
import type { ConfigEntry } from './account.api'

/** A switch or setting of the company; some keys count by their value, others by `enable`. */
export interface CompanyConfigEntry extends ConfigEntry {
  enable?: number | boolean
}

export interface CompanyInfo {
  name?: string
  logo?: string
  phone?: string
  address?: string
}

interface UserRights {
  userInfo: { id: number; loginName: string; assistantId?: number | string }
  companyInfo?: CompanyInfo
  permissions: string[]
  permissionRemarkMap: Record<string, string>
}

export const THIRDPARTY_AUTH_STATE = { NOT_AUTH: 0, AUTHING: 1, CANCEL: 2, EXPIRED: 3 } as const

/** The company's link to an outside ERP system. */
export interface ThirdpartyInfo {
  sourceKey?: string
  authState?: number
  /** Milliseconds. */
  expirationTime?: number
}

export const queryCompanyConfigList = endpoint<CompanyConfigEntry[]>(
  'system/companyConfig/queryCompanyConfigList',
  { optional: true, always: { noErrorToast: true } },
)
export const getCurrentUser = endpoint<UserRights>('account/user/getCurrentUser', { optional: true })
export const getUsernameMap = endpoint<Record<string, string>>('user/getUsernameMap', { optional: true })

export const queryThirdpartyList = endpoint<{ thirdparts?: ThirdpartyInfo[] }, object>(
  'thirdpart/manager/list',
  { optional: true },
)
/** Of the online order that a purchase in the linked system was made for. */
export const getOnlineSnAndPayTime = endpoint<
  { onlineSn?: string; payTime?: number },
  { jstPurchaseId: string }
>('/api/thirdparty/jushuitan/purchase/getOnlineSnAndPayTime.ac', {
  optional: true,
  always: { noErrorToast: true },
})
export const syncJushuitanWarehouse = command('/api/thirdparty/jushuitan/warehouse/syncWarehouse.ac')
export const syncKuaimaiWarehouse = command('/api/thirdparty/kuaimai/warehouse/syncWarehouse.ac')
