/*
 * Answers the requests for transfers of finished goods between warehouses through one shared
 * `Transfers` instance. Drafts, submitting, deleting and revoking go to that instance, while
 * storing out and in are posted straight to `goodsRecords` under the transfer's number.
 */
import {
  deleteGoodsTransferDraft,
  getGoodsTransfer,
  listGoodsTransfers,
  revokeGoodsTransfer,
  saveGoodsTransferDraft,
  storeInGoodsTransfer,
  storeOutGoodsTransfer,
  submitGoodsTransfer,
  type GoodsTransferSave,
} from '@/areas/finished/transfer/goodsTransfers.api'
import { goodsRecords } from '../books/books'
import { serve } from '../serve'
import { Transfers } from '../warehouses/Transfers'
import { goodsFacts, styleNames } from '../goods/facts'

/**
 * `styleNames` takes a list, so the single SKU is wrapped in one.
 */
export const goodsTransfers = new Transfers<GoodsTransferSave['orderGoodsList'][number]>(
  'CPDB',
  goodsRecords,
  skuId => styleNames([skuId]),
)

/**
 * The order of this tuple is that of the parameters of `saveDraft` and `submit`, into which it is
 * spread.
 */
const asKept = ({ order, orderGoodsList, attachmentList }: GoodsTransferSave) =>
  [order, orderGoodsList, attachmentList] as const

serve(listGoodsTransfers, ({ body, query }) => goodsTransfers.list(body, query))
serve(getGoodsTransfer, ({ query }) => {
  const { order, lines, left, arrived, attachmentList } = goodsTransfers.detail(query.ordersSn)
  // Both figures are looked up by SKU, so two lines of the same SKU would show the same numbers.
  const orderGoodsList = lines.map(line => ({
    ...line,
    ...goodsFacts(line.skuId),
    outNumber: left.of(line.skuId),
    inNumber: arrived.of(line.skuId),
  }))
  return { order, orderGoodsList, attachmentList }
})
serve(saveGoodsTransferDraft, ({ body }) => goodsTransfers.saveDraft(...asKept(body)), {
  right: 'goodsStoreTransferOrderDraft',
})
serve(submitGoodsTransfer, ({ body }) => ({ order: { ordersSn: goodsTransfers.submit(...asKept(body)) } }), {
  right: 'goodsStoreTransferOrderSubmit',
})
serve(deleteGoodsTransferDraft, ({ query }) => goodsTransfers.deleteDraft(query.ordersSn), {
  right: 'goodsStoreTransferOrderDeleteDraft',
})
serve(revokeGoodsTransfer, ({ query }) => goodsTransfers.revokeTransfer(query.ordersSn), {
  right: 'goodsStoreTransferOrderDestroy',
})
// `void` drops what `post` returns, so the handler itself returns nothing.
serve(storeOutGoodsTransfer, ({ query }) => void goodsRecords.post('out', query.ordersSn), {
  right: 'goodsStoreOutOrderSubmit',
})
serve(storeInGoodsTransfer, ({ query }) => void goodsRecords.post('in', query.ordersSn))
