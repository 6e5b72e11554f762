/*
 * Writes the period as two days, or "-" when either end is missing or 0, so half a period is never
 * shown.
 */
import { formatTime } from '@/common/dates'
import type { QuotationOffer } from '../quotations/quotationAudit.api'

/** From when to when a quotation holds. */
export function validityText({ validTimeBegin, validTimeEnd }: Partial<QuotationOffer>) {
  return validTimeBegin && validTimeEnd
    ? [validTimeBegin, validTimeEnd].map(day => formatTime(day, 'YYYY-MM-DD')).join(' - ')
    : '-'
}
