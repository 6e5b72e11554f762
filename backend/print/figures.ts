import type { PrintedFigures } from '@/areas/print/log/taskSummary'
import type { PrintRequest } from '@/areas/print/printing.api'
import type { PrintType } from '@/common/printTypes'
import { paymentFigures } from '../finance/payments'

/**
 * What previews and the log tell of a document, beside its number. Whoever prints something adds a line here:
 * `STORE_TRANSFER: ({ orderSn }) => transferFigures(orderSn)`.
 */
export const FIGURES: Partial<
  Record<PrintType, (asked: PrintRequest) => PrintedFigures & { remark?: string }>
> = {
  PAYMENT: ({ orderSn }) => paymentFigures(String(orderSn)),
}
