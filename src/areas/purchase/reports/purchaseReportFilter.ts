import type { ChosenStaff } from '@/areas/account'
import type { MaterialCategory } from '@/areas/material'
import type { ChosenSupplier, SupplierLevel } from '@/areas/partner'
import type { Storehouse } from '@/api/defaults.api'
import { lastDays } from '@/common/dateRange'
import type { ChosenCategory } from '@/kit/tree/category'
import type { PurchaseReportQuery } from './purchaseReports.api'

/** Every filter holds its conditions by the names of the request, whole rows where something is picked. */
export interface Period {
  businessTimeBegin: number | ''
  businessTimeEnd: number | ''
}

export interface LineFilter extends Period {
  materialSearchKey: string
  materialCategoryId?: ChosenCategory<MaterialCategory>
  materialSupplierId?: ChosenSupplier
  materialRemark: string
  materialState?: number
  supplierId?: ChosenSupplier
  inStorehouseId?: Storehouse
  businessUid?: ChosenStaff
}

export interface OrderFilter extends Period {
  purchaseOrdersSn: string
  supplierId?: ChosenSupplier
  inStorehouseId?: Storehouse
  businessUid?: ChosenStaff
  createTimeBegin: number | ''
  createTimeEnd: number | ''
}

export interface SupplierFilter extends Period {
  supplierType?: number
  supplierLevelIds: SupplierLevel[]
  supplierState?: number
}

export interface SalesmanFilter extends Period {
  businessUid?: ChosenStaff
}

function lastMonth(): Period {
  const { begin, end } = lastDays(29)
  return { businessTimeBegin: begin, businessTimeEnd: end }
}

export const noLineFilter = (): LineFilter => ({
  materialSearchKey: '',
  materialRemark: '',
  materialState: 1,
  ...lastMonth(),
})
export const noSupplierFilter = (): SupplierFilter => ({
  supplierLevelIds: [],
  ...lastMonth(),
})
export const noSalesmanFilter = (): SalesmanFilter => lastMonth()
/** Whoever chooses other days of business wants all their purchases, whenever they were entered. */
export const noOrderFilter = (): OrderFilter => ({
  purchaseOrdersSn: '',
  ...lastMonth(),
  createTimeBegin: '',
  createTimeEnd: '',
})

/** Why a filter cannot be confirmed. */
export const missingPeriod = ({ businessTimeBegin, businessTimeEnd }: Period) =>
  businessTimeBegin === '' || businessTimeEnd === '' ? '请选择业务日期！' : undefined

const idOf = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(idOf)
  return value && typeof value === 'object' && 'id' in value ? value.id : value
}

/** The conditions that hold before anybody has set a filter. */
const USUAL = ['materialState', 'businessTimeBegin', 'businessTimeEnd']

/** A 0 is a condition like any other, and so is an empty list. */
export function reportConditions(filter: object, isSet: boolean): PurchaseReportQuery {
  const conditions = Object.entries(filter).map(([name, value]) => [name, idOf(value)] as const)
  return Object.fromEntries(
    conditions.filter(
      ([name, value]) => value !== '' && value !== undefined && (isSet || USUAL.includes(name)),
    ),
  )
}
