/*
 * Connects the requests about material transfers to the generic Transfers class, which keeps the
 * documents and submits their movements to materialRecords. Requests are reshaped on the way in,
 * and material facts are added to the lines on the way out. Goods leave and arrive through
 * separate postings under the transfer's own number, after it has been submitted.
 */
import {
  deleteTransferDraft,
  getTransfer,
  getTransfers,
  revokeTransfer,
  saveTransferDraft,
  storeInTransfer,
  storeOutTransfer,
  submitTransfer,
  type TransferLineSave,
  type TransferSave,
} from '@/areas/warehouse-docs/transfer/materialTransfers.api'
import { materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import { serve } from '../serve'
import { Transfers } from '../warehouses/Transfers'
import { materialFacts } from './materialFacts'

const transfers = new Transfers<Line & TransferLineSave>(
  'WLDB',
  materialRecords,
  skuId => materialFacts(skuId).materialName,
)

/**
 * Transfers knows lines by skuId, so materialSkuId is copied to that name and also kept for the
 * reply. The result is a fixed tuple in the order of the parameters of saveDraft and submit, which
 * lets callers spread it.
 */
const asKept = ({ order, orderMaterialList, attachmentList }: TransferSave) =>
  [order, orderMaterialList.map(line => ({ ...line, skuId: line.materialSkuId })), attachmentList] as const

/**
 * Returns the bare document number; the handler of submitTransfer wraps it for the reply, and
 * other modules use it as it is.
 */
export const submit = (transfer: TransferSave) => transfers.submit(...asKept(transfer))
export const revoke = (sn: string) => transfers.revokeTransfer(sn)
/** What printing tells of it. */
export const transferFigures = (sn: string) => transfers.row(transfers.bySn(sn))

serve(getTransfers, ({ body, query }) => transfers.list(body, query))
serve(getTransfer, ({ query }) => {
  const { order, lines, left, arrived, attachmentList } = transfers.detail(query.ordersSn)
  // The inner skuId is taken off again, as each line still carries materialSkuId. The planned
  // number stays in the line, beside what has left and what has arrived so far.
  const orderMaterialList = lines.map(({ skuId, ...line }) => {
    const { materialName, materialSn, materialImgUrl, colorName, specs } = materialFacts(skuId)
    return {
      ...line,
      materialName,
      materialSn,
      imgUrl: materialImgUrl,
      colorName,
      materialSkuPropertyList: specs,
      outNumber: left.of(skuId),
      inNumber: arrived.of(skuId),
    }
  })
  return { order, orderMaterialList, attachmentList }
})
serve(saveTransferDraft, ({ body }) => transfers.saveDraft(...asKept(body)), {
  right: 'materialStoreTransferOrderDraft',
})
serve(submitTransfer, ({ body }) => ({ order: { ordersSn: submit(body) } }), {
  right: 'materialStoreTransferOrderSubmit',
})
serve(deleteTransferDraft, ({ query }) => transfers.deleteDraft(query.ordersSn), {
  right: 'materialStoreTransferOrderDeleteDraft',
})
serve(revokeTransfer, ({ query }) => revoke(query.ordersSn), { right: 'materialStoreTransferOrderDestroy' })
// Posts without details or lines of its own, and void discards the posted record so that the reply
// carries nothing.
serve(storeOutTransfer, ({ query }) => void materialRecords.post('out', query.ordersSn))
serve(storeInTransfer, ({ query }) => void materialRecords.post('in', query.ordersSn), {
  right: 'materialStoreInOrderSubmit',
})
