/*
 * Sends a supplier his bills of a period, as a card for the mini program or as a PDF that the
 * server makes. Both ways start from the same `Statement`.
 */
import { showToast } from 'vant'
import { getSignature } from '@/api/account.api'
import { RequestError } from '@/api/client'
import { endOfDay, startOfDay } from '@/common/dates'
import { blockTaps } from '@/platform/blockTaps'
import { shareDocument } from '@/platform/share/miniProgramCard'
import { sharePdf } from '@/platform/share/sharePdf'
import { useUserStore } from '@/store/user'
import { exportSupplierRecordSharePdf } from './statement.api'

export interface BilledSupplier {
  id: number
  name: string
  balance?: number | ''
  /** "0" sells material, "1" is a processing factory, "0,1" both. */
  type?: string
}

/** What a supplier is sent: his bills of these days. */
export interface Statement {
  supplier: BilledSupplier
  days: readonly [Date, Date]
}

/**
 * Only "0" by itself gives 供应商; "1", "0,1" and a missing type give 加工厂.
 */
export const untitled = ({ type }: BilledSupplier) => (type === '0' ? '供应商' : '加工厂')

/** As a card that opens in the mini program; `sheet` is its picture. */
export function shareStatementCard({ supplier, days }: Statement, sheet: HTMLElement | null) {
  const { id: supplierId, type: supplierType, name: supplierName } = supplier
  return shareDocument({
    document: { formPage: 'statement', statement: { supplierId, supplierType, supplierName, date: days } },
    title: '这是您的对账单',
    sid: supplierId,
    sheet,
    // Passed as a function, so `shareDocument` decides when the signature is asked for.
    sign: () => getSignature({ query: { paramStr: JSON.stringify({ supplierId }) } }),
  })
}

/**
 * Gives undefined after a failed request, which the user has then been told of.
 */
async function loadPdf({ supplier, days: [first, last] }: Statement) {
  try {
    const pdf = await blockTaps('下载中...', () =>
      exportSupplierRecordSharePdf({
        body: { supplierId: supplier.id, createTimeBegin: startOfDay(first), createTimeEnd: endOfDay(last) },
        hideLoading: true,
        noErrorToast: true,
      }),
    )
    return new Blob([pdf], { type: 'application/pdf' })
  } catch (error) {
    showToast('pdf下载失败')
    // A failed request is settled by the toast; other errors are thrown on, so that they don't
    // pass for a failed download.
    if (!(error instanceof RequestError)) throw error
    return undefined
  }
}

export async function shareStatementPdf(statement: Statement) {
  const pdf = await loadPdf(statement)
  const { supplier } = statement
  const company = useUserStore().companyInfo.name ?? ''
  // Without a PDF nothing is shared. A supplier without a name is called by his kind in the file
  // name.
  if (pdf) await sharePdf(`${supplier.name || untitled(supplier)}的对账单-${company}.pdf`, pdf)
}
