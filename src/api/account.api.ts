import { accountEndpoint, command, endpoint } from './endpoint'

/** The login as the server answers it; kept whole. */
export interface UserLoginInfo {
  token?: string
  /** Company id. */
  cid?: number
  /** User id. */
  id?: number
  name?: string
  loginName?: string
  phone?: string
  lastLoginTime?: number
}

export interface ConfigEntry {
  configKey: string
  configValue: string
  name?: string
}

/** Held while the slider captcha is passed; serves one request. */
export interface CaptchaPass {
  sessionId: string
  sig: string
  token: string
  scene: string
  appKey: string
}

interface SmsRequest extends Partial<CaptchaPass> {
  /** 1, a text message. */
  smsType: 1
  cellphone: string
  verifyCode: string
  smsCode?: string
}

export const login = endpoint<UserLoginInfo, { userName: string; password: string }>('account/login')
export const deleteAccount = command('account/delete')
export const updateCompany = command<{
  companyInfo: { name: string; phone: string; logo: string; address: string }
}>('account/company/update')

export const queryUserConfigList = endpoint<ConfigEntry[], { configKeyList?: string[] }>(
  'system/userConfig/queryUserConfigList',
  { optional: true },
)
export const saveUserConfig = command<{ userConfigList: ConfigEntry[] }>('system/userConfig/saveUserConfig')

export interface OrderSignature {
  cid: number
  signature?: string
  Signature?: string
  signatureTimestamp: number
}

export const getOrderSignature = endpoint<OrderSignature, void, { ordersSn: string }>(
  'order/share/getOrderSignature',
)
/** Signs what no document number names; the text is sent as it is. */
export const getSignature = endpoint<OrderSignature, void, { paramStr: string }>('order/share/getSignature')

export const getSmsByM = accountEndpoint<null, SmsRequest>('getSmsByM', { givesCodes: [1, 3, 5] })
export const validateSmsCode = accountEndpoint<null, { smsCode: string }>('validateSmsCode', {
  givesCodes: [1, 2],
})

export interface Registration {
  industryAttributeId?: number
  industryId?: number
  channelCode: string
  sourceType: 3
  sourcePage: 'smcMobile'
  password: string
  customizeIndustry?: string
}

export const register = accountEndpoint<{ userVO: { cellphone: string } }, Registration>('register')
export const updateCompanyInfo = accountEndpoint<
  null,
  { comName: string; registrantName: string },
  { inviteCode?: string }
>('updateCompanyInfo', { form: false })
export const captchaImage = accountEndpoint<string, void, { type?: 'base64'; random: number }>(
  'captchaImage',
  {
    method: 'get',
  },
)
export const rePassSMSByM = accountEndpoint<
  null,
  { cellphone: string; verifyCode: string; smsCode?: string },
  { captcha: string }
>('rePassSMSByM', { givesCodes: [1, 2, 3] })
export const rePassValiSmsCode = accountEndpoint<
  null,
  { cellphone: string; verifyCode: string; smsCode: string }
>('rePassValiSmsCode', { givesCodes: [1, 2] })
export const resetPass = accountEndpoint<null, { newPass: string }>('resetPass')

export interface Industries {
  /** Types of shop. */
  industryAttribute: { id: number; attribute: string }[]
  industry: { id: number; name: string }[]
}

export const getCommonIndustry = accountEndpoint<Industries>(
  'crmf/is/merchantCertificate/getCommonIndustry',
  {
    server: 'cloudServer',
    form: false,
  },
)
export const getAppPatchVersion = accountEndpoint<{ deploymentKey?: string }, void, { uuid: string }>(
  'push/config/scm/getAppPatchVersion',
  { server: 'cloudServer', method: 'get', always: { errorSilence: true, noErrorToast: true } },
)
