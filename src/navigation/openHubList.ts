import { navigate } from './router'

/** What a screen may ask for that opens a list of the warehouse. */
export interface HubWishes {
  searchKey?: string
  /** 1 for what is done. */
  tabBarActive?: number | string
  tabActive?: number | string
  mode?: number | string
  /** Records of any date. */
  clearParams?: boolean
}

/** Opens a list of the warehouse: `openHubList('StoreInOrder', { searchKey: 'CG260301', tabBarActive: 1 })`. */
export const openHubList = (dropdownKey: string, initParams?: HubWishes) =>
  navigate('MaterialManagement', { query: { dropdownKey, ...(initParams && { initParams }) } })
