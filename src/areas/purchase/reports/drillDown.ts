import { navigate } from '@/navigation/router'
import { noLineFilter, type LineFilter } from './purchaseReportFilter'
import type { MaterialRow, SalesmanRow, SupplierRow } from './purchaseReports.api'

/** A row of a summary, and which summary it is. */
export type RowInfo =
  | ({ source: 'materialSummary' } & MaterialRow)
  | ({ source: 'supplierSummary' } & SupplierRow)
  | ({ source: 'salesmanSummary' } & SalesmanRow)

/** Opens the purchase lines behind a row. */
export const openLines = (rowInfo: RowInfo) => navigate('PurchaseDetail', { params: { rowInfo } })

function conditionsOf(row: RowInfo): Partial<LineFilter> {
  if (row.source === 'materialSummary') return { materialSearchKey: row.materialSn || row.materialName }
  if (row.source === 'supplierSummary')
    return { supplierId: { id: row.supplierId, name: row.supplierName ?? '' } }
  return { businessUid: { id: row.businessUid, name: row.businessUname ?? '' } }
}

/** The filter of the lines for a new visit: with the row that it comes from, and without that of the last one. */
export function drillDown(visit: { rowInfo?: RowInfo }) {
  let former: Partial<LineFilter> = {}
  return (filter: LineFilter): LineFilter => {
    const { rowInfo } = visit
    const wanted = rowInfo ? conditionsOf(rowInfo) : {}
    const usual = noLineFilter()
    const cleared = Object.keys(former).map(field => [field, usual[field as keyof LineFilter]])
    if (!rowInfo && !cleared.length) return filter
    former = wanted
    return { ...filter, ...Object.fromEntries(cleared), ...wanted }
  }
}
