/*
 * Keeps the filter of the suppliers' balances and turns it into the conditions of the query.
 */
import { maySeeDebts, type SupplierLevel } from '@/areas/partner'
import { chosenIds } from '@/common/lists'
import type { SupplierBalanceQuery } from './statement.api'

/**
 * Serves the picker alone; `balanceConditions` leaves it out of the query.
 */
const ALL = '2'

export const SUPPLIER_KINDS = [
  { value: ALL, text: '全部' },
  { value: '0,1', text: '物料供应商/加工厂' },
  { value: '0', text: '物料供应商' },
  { value: '1', text: '加工厂' },
]

export interface BalanceFilter {
  supplierType: string
  /** None stands for all. */
  levels: SupplierLevel[]
  balanceFrom: number | ''
  balanceTo: number | ''
}

export const noBalanceFilter = (): BalanceFilter => ({
  supplierType: ALL,
  levels: [],
  balanceFrom: '',
  balanceTo: '',
})

/**
 * Spreading `false` adds no key, so the bounds are missing altogether for a user who may not see
 * debts.
 */
export const balanceConditions = ({
  supplierType,
  levels,
  balanceFrom,
  balanceTo,
}: BalanceFilter): SupplierBalanceQuery => ({
  ...(supplierType !== ALL && { supplierType }),
  levelIdList: chosenIds(levels),
  ...(maySeeDebts() && { balanceFrom, balanceTo }),
})
