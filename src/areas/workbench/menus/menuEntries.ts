import { showToast } from 'vant'
import { computed } from 'vue'
import { checkMenuSysConfig } from '@/navigation/menuGate'
import { openScreen } from '@/navigation/router'
import { checkAuthorityWithToast } from '@/store/authority'
import { useUserStore } from '@/store/user'
import { MENU_CATALOGUE, type MenuEntry, type MenuKey, type MenuTarget } from './menuCatalogue'

export const STATISTICS_MENUS: readonly MenuKey[] = [
  'RECONCILIATIONRECONCILIATION',
  'SALARYPIECECONUT',
  'ACCOUNTFLOW',
  'EXPENSEREIMBURSEMENT',
  'PRODUCTIONREPORT',
  'FACTORYSHIPMENTANALYSIS',
  'MATERIALPURCHASEREPORT',
  'FINISHEDINSPECTIONSTATISTICS',
]

export const BASIS_MENUS: readonly MenuKey[] = [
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

/** The entries of a list, in its order. It may have been stored: functions that are gone since are skipped. */
export function getMenusByKeys(keys: unknown): MenuEntry[] {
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
  if (routerName) await openScreen(routerName, { query: routerQuery, params: routerParams })
  else showToast('待上线！')
}
