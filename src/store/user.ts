import { defineStore } from 'pinia'
import { queryUserConfigList, type ConfigEntry, type UserLoginInfo } from '@/api/account.api'
import {
  getCurrentUser,
  getUsernameMap,
  queryCompanyConfigList,
  queryThirdpartyList,
  THIRDPARTY_AUTH_STATE,
  type CompanyConfigEntry,
  type CompanyInfo,
  type ThirdpartyInfo,
} from '@/api/company.api'
import { aside, RequestError, type RequestOptions } from '@/api/client'
import { queryFlowConfigList, type FlowConfig } from '@/api/flow.api'
import { AWAITED, orNothing, QUIET } from '@/api/orNothing'
import { isRefused } from '@/api/refusal'
import defaultLogo from '@/assets/logo.svg'
import { companySwitches } from './companySwitches'

/** The menus on the workbench of a user who has chosen none. */
export const DEFAULT_HOME_MENUS = [
  'COMMODITYMANAGEMENT',
  'PRODUCTIONORDER',
  'PRODUCTIONREPORT',
  'INBOUNDORDER',
  'OUTBOUNDORDER',
  'MATERIALMANAGEMENT',
  'MATERIALPROCUREMENT',
  'MATERIALRECEIPT',
  'RECONCILIATIONRECONCILIATION',
  'SUPPLIERMANAGEMENT',
]

const GOODS_DATA_KEYS = [
  'goodsData',
  'goodsDataMaterialGet',
  'goodsDataWorkProcessGet',
  'goodsDataPartGet',
  'goodsDataTechniqueGet',
  'goodsDataWorkProcessEdit',
  'goodsDataMaterialBaseGet',
  'goodsDataMaterialNumberGet',
  'goodsDataMaterialBaseEdit',
  'goodsDataMaterialNumberEdit',
  'goodsDataTechniqueEdit',
  'goodsDataPartEdit',
] as const

const { AUTHING } = THIRDPARTY_AUTH_STATE

/** What comes with a login, by the action that loads it. */
const SESSION_LOADS = [
  'GET_USERAUTHS',
  'getAllSysConfig',
  'getUserConfigList',
  'getThirdparty',
  'getFlowConfigList',
] as const
type SessionLoad = (typeof SESSION_LOADS)[number]

const initialState = () => ({
  /** Somebody has logged in, or accepted the agreement, on this device. */
  isUsedApp: false,
  companyInfo: {} as CompanyInfo,
  userLoginInfo: {} as UserLoginInfo,
  permissions: [] as string[],
  permissionRemarkMap: {} as Record<string, string>,
  homeMenus: [...DEFAULT_HOME_MENUS],
  mergeWarehouseChecked: true,
  showZeroStorehouse: true,
  mergeIsStoreNumber: false,
  noShowIsStorehouse: true,
  mergeMtWarehouseChecked: true,
  /** Past search texts by search key. */
  searchHostoryKey: {} as Record<string, string[]>,
  sysConfigList: [] as CompanyConfigEntry[],
  userConfigList: [] as ConfigEntry[],
  flowConfigList: [] as FlowConfig[],
  usernameMap: {} as Record<string, string>,
  thirdpartyInfo: [] as ThirdpartyInfo[],
  /** What comes with a login and has had no answer yet. */
  missing: [] as SessionLoad[],
})

function byKey(entries: readonly ConfigEntry[]) {
  return Object.fromEntries(entries.map(({ configKey, configValue }) => [configKey, configValue]))
}

/** What is no list counts as an empty one: all screens read these, at the next start too. */
const listOf = <Row>(data: Row[] | null): Row[] => (Array.isArray(data) ? data : [])

/** A failure that the HTTP client has already shown leaves things as they are. */
function ignoreShown(error: unknown) {
  if (!(error instanceof RequestError)) throw error
}

/** Settings changed one after the other are loaded as often, and an older answer may be the last to come. */
let configAsked = 0
let configHeld = 0

export const useUserStore = defineStore('user', {
  state: initialState,

  getters: {
    /** Logged in means: this is not empty. */
    userToken: ({ userLoginInfo }) => userLoginInfo.token ?? '',
    /** The company's switches and settings, each as what it is: `switches.isOpenMaterialIssue`. */
    switches: ({ sysConfigList }) => companySwitches(sysConfigList),
    /** The same as the server's texts. */
    sysConfigMap: ({ sysConfigList }) => byKey(sysConfigList),
    userConfigMap: ({ userConfigList }) => byKey(userConfigList),
    materialCostPriceAuth: ({ permissions }) => permissions.includes('materialCostPriceGet'),
    goodsCostPriceAuth: ({ permissions }) => permissions.includes('goodsCostPriceGet'),
    systemConfigEditAuth: ({ permissions }) => permissions.includes('systemConfigEdit'),
    supplierInfoDataPermission: ({ permissions }) => permissions.includes('supplierInfoDataPermission'),
    /** Production orders are known by their batch number. */
    hasProduceBatch(): boolean {
      return Boolean(this.switches.produceBatchSnGenerate.enable)
    },
    isAllowKmPreIn(): boolean {
      return this.switches.allowKmPreIn
    },
    jushuitan: ({ thirdpartyInfo }) =>
      thirdpartyInfo.find(({ sourceKey }) => sourceKey === 'JUSHUITAN') ?? {},
    kuaimai: ({ thirdpartyInfo }) => thirdpartyInfo.find(({ sourceKey }) => sourceKey === 'KUAIMAI') ?? {},
    isAuthByThirdparty: ({ thirdpartyInfo }) => thirdpartyInfo.some(({ authState }) => authState === AUTHING),
    isAuthByJST(): boolean {
      return this.jushuitan.authState === AUTHING
    },
    isAuthByKM(): boolean {
      return this.kuaimai.authState === AUTHING
    },
    /** A function, since time alone can end the authorisation. */
    isAuthValidByJST(): () => boolean {
      return () => this.isAuthByJST && (this.jushuitan.expirationTime ?? 0) > Date.now()
    },
    /** Rights on the parts of a style's data, by key. */
    goodsDataAuthrity: ({ permissions }) =>
      Object.fromEntries(GOODS_DATA_KEYS.map(key => [key, permissions.includes(key)])) as Record<
        (typeof GOODS_DATA_KEYS)[number],
        boolean
      >,
  },

  actions: {
    setCompanyInfo(info: CompanyInfo) {
      Object.assign(this.companyInfo, info)
      this.companyInfo.logo ||= defaultLogo
    },
    SET_PERMISSIONS(rights: { permissions: string[]; permissionRemarkMap?: Record<string, string> }) {
      if (!Array.isArray(rights.permissions)) return
      this.permissions = rights.permissions
      this.permissionRemarkMap = rights.permissionRemarkMap ?? {}
    },

    /** Loads a part of what comes with a login, and remembers it when no answer comes. */
    async noteMissing<Loaded>(part: SessionLoad, load: () => Promise<Loaded>) {
      this.missing = this.missing.filter(other => other !== part)
      try {
        // No form waits for it: one service that hangs would keep every document from being saved.
        return await aside(load)
      } catch (error) {
        if (!isRefused(error) && !this.missing.includes(part)) this.missing.push(part)
        throw error
      }
    },
    /** All that comes with a login. */
    loadSession(parts: readonly SessionLoad[] = SESSION_LOADS, how?: RequestOptions) {
      for (const part of parts) void this[part](how)
    },
    /** Screens go by it for days: what the network has lost is asked for again, and nobody is told twice. */
    loadMissing() {
      this.loadSession(this.missing, QUIET)
    },

    async getAllSysConfig(how?: RequestOptions) {
      if (!this.userToken) return
      const turn = ++configAsked
      await this.noteMissing('getAllSysConfig', async () => {
        const { data } = await queryCompanyConfigList(how)
        if (turn < configHeld) return
        configHeld = turn
        this.sysConfigList = listOf(data)
      }).catch(ignoreShown)
    },
    async getUserConfigList(how?: RequestOptions) {
      if (!this.userToken) return
      await this.noteMissing('getUserConfigList', async () => {
        this.userConfigList = listOf((await queryUserConfigList({ body: {}, ...how })).data)
      }).catch(ignoreShown)
    },
    async getThirdparty(how?: RequestOptions) {
      if (!this.userToken) return
      await this.noteMissing('getThirdparty', async () => {
        this.thirdpartyInfo = (await queryThirdpartyList({ body: {}, ...how })).data?.thirdparts ?? []
      }).catch(ignoreShown)
    },
    async getFlowConfigList(how?: RequestOptions) {
      if (!this.userToken) return
      await this.noteMissing('getFlowConfigList', async () => {
        const { data } = await queryFlowConfigList({ body: {}, ...how })
        if (data) this.flowConfigList = data.list ?? []
      }).catch(ignoreShown)
    },
    async GET_USERNAME_MAP() {
      if (!this.userToken) return
      this.usernameMap = (await orNothing(getUsernameMap, AWAITED)) ?? this.usernameMap
    },
    /** The user's rights and company; a failure reaches the caller. */
    async GET_USERAUTHS(how?: RequestOptions): Promise<string[] | undefined> {
      if (!this.userToken) return undefined
      const { data } = await this.noteMissing('GET_USERAUTHS', () => getCurrentUser(how))
      if (!data) return undefined
      const { companyInfo } = data
      // What the company has emptied is missing from its record.
      if (companyInfo)
        this.setCompanyInfo({ logo: undefined, phone: undefined, address: undefined, ...companyInfo })
      this.SET_PERMISSIONS(data)
      return this.permissions
    },
  },
})
