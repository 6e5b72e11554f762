/*
 * Tells, for each kind of printed document, how to look up the facts shown about it. The print log
 * and the preview both call FIGURES with the whole print request and split the remark from the
 * rest. The map is partial, so a caller has to allow for a type without an entry; both fall back
 * to an empty object. Apart from SALARY, the entries find their document by orderSn, turned into a
 * string.
 */
import type { PrintedFigures } from '@/areas/print/log/taskSummary'
import type { PrintRequest } from '@/areas/print/printing.api'
import type { PrintType } from '@/common/printTypes'
import { designLendings, styleLendings } from '../design/lendings'
import { paymentFigures } from '../finance/payments'
import { finishedFigures } from '../finished/records'
import { returnFigures } from '../finished/returns'
import { storeInFigures } from '../finished/storeIns'
import { storeOutFigures } from '../finished/storeOuts'
import { goodsTransfers } from '../finished/transfers'
import { pickingFigures } from '../material-docs/pickingRows'
import { staffName } from '../organisation/staff'
import { outwards } from '../outsource/outwards'
import { origin, outwardRow } from '../outsource/rows'
import { orders, sumNumber } from '../production/orders'
import { returnFigures as purchaseReturnFigures } from '../purchase/returnAnswers'
import { purchaseFigures } from '../purchase/rows'
import { recordFigures } from '../warehouse-docs/records'
import { transferFigures } from '../warehouse-docs/transfers'

const producedFigures = (sn: string) => ({ ...origin(sn), sumNumber: sumNumber(orders.bySn(sn)) })

function outwardFigures(sn: string) {
  // Within this function sumNumber is the outward document's own figure and hides the imported
  // function of that name.
  const { produceOrdersSn, supplierName, sumNumber, remark } = outwardRow(outwards.bySn(sn))
  // `origin` is asked with the production order's number, not the outward one. It is spread first,
  // so the outward document's supplier, number and remark win where names coincide.
  return { ...origin(produceOrdersSn), supplierName, sumNumber, remark }
}

/**
 * What previews and the log tell of a document, beside its number. Whoever prints something adds a line here:
 * `STORE_TRANSFER: ({ orderSn }) => transferFigures(orderSn)`.
 */
export const FIGURES: Partial<
  Record<PrintType, (asked: PrintRequest) => PrintedFigures & { remark?: string }>
> = {
  PRODUCE: ({ orderSn }) => producedFigures(String(orderSn)),
  // A cutting print shows the facts of its production order, so orderSn must be that order's
  // number here too.
  CUTTING: ({ orderSn }) => producedFigures(String(orderSn)),
  OUTWARD: ({ orderSn }) => outwardFigures(String(orderSn)),
  // Belongs to a worker and a month instead of a numbered document, so both are taken from the
  // request.
  SALARY: ({ userId, month }) => ({ userName: staffName(Number(userId)), month: Number(month) }),
  // In and out share one lookup, as do picking and return below; the number alone has to identify
  // the document.
  MATERIAL_IN: ({ orderSn }) => recordFigures(String(orderSn)),
  MATERIAL_OUT: ({ orderSn }) => recordFigures(String(orderSn)),
  MATERIAL_PICK: ({ orderSn }) => pickingFigures(String(orderSn)),
  MATERIAL_RETURN: ({ orderSn }) => pickingFigures(String(orderSn)),
  STORE_TRANSFER: ({ orderSn }) => transferFigures(String(orderSn)),
  STORE_IN: ({ orderSn }) => storeInFigures(String(orderSn)),
  STORE_OUT: ({ orderSn }) => storeOutFigures(String(orderSn)),
  // Finished goods need the direction as well, so it is passed along with the number.
  FINISHED_IN: ({ orderSn }) => finishedFigures('in', String(orderSn)),
  FINISHED_OUT: ({ orderSn }) => finishedFigures('out', String(orderSn)),
  SHIPMENT_RETURN: ({ orderSn }) => returnFigures(String(orderSn)),
  // Hands over the whole transfer row, so all its fields except the remark also end up in the
  // logged task's queryParam.
  FINISH_TRANSFER: ({ orderSn }) => goodsTransfers.row(goodsTransfers.bySn(String(orderSn))),
  // A loan contributes its remark alone. The log drops remarks, so there it adds no figures, while
  // the preview prints it below the table.
  BORROW_SAM: ({ orderSn }) => ({ remark: styleLendings.loans.bySn(String(orderSn)).remark }),
  NEW_BORROW_SAM: ({ orderSn }) => ({ remark: designLendings.loans.bySn(String(orderSn)).remark }),
  PURCHASE: ({ orderSn }) => purchaseFigures(String(orderSn)),
  PURCHASE_COM: ({ orderSn }) => purchaseFigures(String(orderSn)),
  // Uses the renamed import; SHIPMENT_RETURN above calls the other returnFigures, which comes from
  // finished goods.
  PURCHASE_RETAIL: ({ orderSn }) => purchaseReturnFigures(String(orderSn)),
  PAYMENT: ({ orderSn }) => paymentFigures(String(orderSn)),
}
