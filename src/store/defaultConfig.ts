import { defineStore } from 'pinia'
import {
  querySettlementAccountList,
  queryStorehouseList,
  type SettlementAccount,
  type Storehouse,
  type StorehouseFilter,
} from '@/api/defaults.api'
import { AWAITED, QUIET } from '@/api/orNothing'
import { useUserStore } from './user'

interface StaffChoice {
  ids: number[]
  /** Joined with "、". */
  names: string
}

const OWN = 1
/** New documents open without a suggestion when it hangs. */
const SUGGESTS = { ...QUIET, ...AWAITED } as const

async function firstStorehouse(filter: StorehouseFilter): Promise<Storehouse | undefined> {
  const { data } = await queryStorehouseList({
    body: { state: 1, ...filter },
    query: { page: 1, limit: 1 },
    ...SUGGESTS,
  })
  return data.list[0]
}

const initialState = () => ({
  storeHouse: { id: 0, name: '' } as Storehouse,
  account: { id: 0, name: '' } as SettlementAccount,
  staff: { ids: [], names: '' } as StaffChoice,
  /** Handed from a production order to the purchase-order editor. */
  prodStoreHouse: {} as { storehouseId?: number; storehouseName?: string },
  showZeroPurchaseNumber: false,
  purchaseCountRule: { name: '预计总用量(下单数) - 接收仓库存', countRule: 2 },
  checkedRule: 2,
  showPurchaseCost: false,
})

/** What a user chose last. */
export const useDefaultConfigStore = defineStore('defaultConfig', {
  state: initialState,

  getters: {
    /** Decimals of material quantities. */
    materialDecimal: () => useUserStore().switches.materialDecimal,
    /** 1 when materials have several specs. */
    isOpenMaterialMulSpec: () => Number(useUserStore().switches.isOpenMaterialMulSpec),
  },

  actions: {
    SET_ACCOUNT(account: SettlementAccount) {
      if (account.id && account.id !== this.account.id) this.account = account
    },
    /** A choice of fewer of the same staff is not remembered. */
    SET_STAFF(staff: StaffChoice) {
      if (staff.ids.some(id => !this.staff.ids.includes(id))) this.staff = staff
    },

    /** The remembered warehouse as it stands now, be it closed, else the first enabled one; never rejects. */
    async GET_DEFAULT_STOREHOUSE() {
      const remembered = this.storeHouse
      try {
        const now = await firstStorehouse(remembered.id ? { id: remembered.id } : {})
        // Whoever has chosen another one meanwhile wants that.
        if (this.storeHouse === remembered) this.storeHouse = now ?? { ...remembered, state: 0 }
      } catch (error) {
        console.warn('The default warehouse could not be loaded', error)
      }
      return this.storeHouse
    },
    /** An enabled one of our own: the last one may be closed, or a stall or factory that something was sent to. */
    async GET_OWN_STOREHOUSE(): Promise<Storehouse> {
      const usual = await this.GET_DEFAULT_STOREHOUSE()
      if (usual.state !== 0 && (usual.type ?? OWN) === OWN && !usual.isVirtualStorehouse) return usual
      const own = await firstStorehouse({ type: OWN, isVirtualStorehouse: 0 }).catch(() => undefined)
      return own ?? { id: 0, name: '' }
    },
    /** The remembered account as it stands now, else the first enabled one; never rejects. */
    async GET_DEFAULT_ACCOUNT() {
      const find = async (id?: number) => {
        const { data } = await querySettlementAccountList({
          body: { status: 1, ...(id && { id }) },
          query: { page: 1, pageSize: 1 },
          ...SUGGESTS,
        })
        return data.list[0]
      }
      const remembered = this.account
      try {
        // Money should not go through an account that was disabled since.
        const now = (await find(remembered.id)) ?? (await find()) ?? initialState().account
        if (this.account === remembered) this.account = now
      } catch (error) {
        console.warn('The default account could not be loaded', error)
      }
      return this.account
    },
    GET_DEFAULT_STAFF() {
      const { id, name } = useUserStore().userLoginInfo
      if (!this.staff.ids.length && id) this.staff = { ids: [id], names: name ?? '' }
      return this.staff
    },
  },
})
