import { showToast } from 'vant'
import { computed } from 'vue'
import { checkMenuSysConfig } from '@/common/menuGate'
import { navigate } from '@/navigation/router'
import { checkAuthorityWithToast } from '@/store/authority'
import { DEFAULT_HOME_MENUS, useUserStore } from '@/store/user'
import { MENU_CATALOGUE, type MenuEntry, type MenuTarget } from './menuCatalogue'

const STATISTICS_MENUS = [
  'RECONCILIATIONRECONCILIATION',
  'SALARYPIECECONUT',
  'ACCOUNTFLOW',
  'EXPENSEREIMBURSEMENT',
  'PRODUCTIONREPORT',
  'FACTORYSHIPMENTANALYSIS',
  'MATERIALPURCHASEREPORT',
  'FINISHEDINSPECTIONSTATISTICS',
]

const BASIS_MENUS = [
  'MATERIALMANAGEMENT',
  'SUPPLIERMANAGEMENT',
  'CUSTOMERMANAGEMENT',
  'STAFFMANAGEMENT',
  'WAREHOUSEMANAGEMENT',
  'PRODUCTIONNODE',
  'SYSTEMCONFIGURATION',
  'TODOLISTRULE',
]

export function getMenusByParent(parentId: number) {
  return MENU_CATALOGUE.filter(entry => entry.parentId === parentId)
}

/** The entries of a list in its order; keys that name none are skipped, and what is no list has none. */
export function getMenusByKeys(keys: unknown = DEFAULT_HOME_MENUS): MenuEntry[] {
  if (keys === 'statistics') return getMenusByKeys(STATISTICS_MENUS)
  if (keys === 'basis') return getMenusByKeys(BASIS_MENUS)
  if (!Array.isArray(keys)) return []
  return keys.flatMap(key => MENU_CATALOGUE.find(entry => entry.key === key) ?? [])
}

/** Those of the entries that the company's switches let show, now and after each change of a switch. */
export function useShownMenus(entries: () => readonly MenuEntry[]) {
  const user = useUserStore()
  return computed(() => entries().filter(entry => checkMenuSysConfig(entry, user.sysConfigMap)))
}

/** Opens what a tile stands for, or tells which rights it takes. */
export async function goFun({ authority, some, routerName, routerQuery, routerParams }: MenuTarget) {
  if (authority && !(await checkAuthorityWithToast(authority, some))) return
  if (routerName) await navigate(routerName, { query: routerQuery, params: routerParams })
  else showToast('待上线！')
}
