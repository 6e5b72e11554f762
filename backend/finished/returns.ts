/*
 * Handles finished goods that clients send back after a store-out. A return lives twice: as a
 * document in `returns`, holding what was entered, and as a goods record under the document's
 * ordersSn, holding how far the pieces have got. Submitting saves the document, submits the goods
 * record and may post it at once; revoking withdraws the record first and marks the document last.
 * The quantity limit, the lists and the detail view combine both sources.
 */
import {
  deleteReturnDraft,
  getReturn,
  listReturnable,
  listReturns,
  revokeReturn,
  saveReturnDraft,
  storeInReturn,
  submitReturn,
  type ReturnOrder,
  type ReturnSave,
} from '@/areas/finished/returns/shipmentReturns.api'
import type { AttachmentRecord } from '@/common/attachments'
import { accSub } from '@/common/decimals'
import { goodsRecords } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { countsOf, sumOf, Tally, type Line } from '../books/lines'
import { oneWayState } from '../books/progress'
import { between, fits, newestFirst, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { goodsFacts, styleNames } from '../goods/facts'
import { storeOuts } from './storeOuts'

interface Return extends Document {
  businessSn?: string
  inStorehouseId: number
  clientId?: number
  businessTime: number
  remark: string
  lines: Line[]
  attachmentList: AttachmentRecord[]
}

/** As records call it. */
const KIND = 76
export const returns = new Documents<Return>('出库退货单')

/** Of a store-out, or of all: what has left and has not come back. */
function returnable(businessSn?: string) {
  // Given a store-out number, that one document is taken whatever its state; without a number, all
  // submitted store-outs count.
  const sent = storeOuts.where(businessSn ? { ordersSn: businessSn } : { state: SUBMITTED })
  const left = new Tally<number>()
  for (const { ordersSn } of sent)
    for (const { skuId, number } of goodsRecords.progress(ordersSn).out) left.add(skuId, number)
  // Drafts claim nothing and revoked returns free their pieces again, because submitted returns
  // alone are deducted. Without a businessSn the spread adds no condition, so all submitted
  // returns are set against all store-outs.
  for (const { ordersSn } of returns.where({ state: SUBMITTED, ...(businessSn && { businessSn }) })) {
    // What was given up on the way is still with the client.
    const { in: arrived, waitIn } = goodsRecords.progress(ordersSn)
    // Pieces still waiting to come in count like arrived ones, so a second return cannot claim
    // them. With 57 sent, 1 arrived and 2 waiting, 54 are left.
    for (const { skuId, number } of [...arrived, ...waitIn]) left.add(skuId, -number)
  }
  return (skuId: number) => Math.max(0, left.of(skuId))
}

function keep({ order, goodss, attachments }: ReturnSave, state: number) {
  return returns.save('CPTH', state, {
    ...order,
    businessTime: Number(new Date(order.businessTime)),
    lines: goodss.map(({ skuId, rejectNumber: number }) => ({ skuId, number })),
    attachmentList: attachments,
  })
}

export function submit(save: ReturnSave) {
  // The limit is taken before keep saves this return as submitted, so its own pieces are not yet
  // deducted.
  const left = returnable(save.order.businessSn)
  if (save.goodss.some(({ skuId, rejectNumber }) => accSub(rejectNumber, left(skuId)) > 0))
    refuse('不得超过可退货数量')
  const { ordersSn: businessSn, inStorehouseId: into, lines, businessTime, remark } = keep(save, SUBMITTED)
  if (!lines.length) refuse('请填写退货数量！')
  // Submit comes before post, which finds the record by this businessSn. Without isDirectStoreIn
  // the pieces stay waiting until storeInReturn posts them.
  goodsRecords.submit({ businessSn, businessItem: KIND, into, lines, businessTime, remark })
  if (save.isDirectStoreIn) goodsRecords.post('in', businessSn, { businessTime })
  return businessSn
}

export function revoke(sn: string) {
  returns.mustBe(sn, SUBMITTED)
  // The state changes last: if the check or the withdrawal throws, the document stays submitted.
  goodsRecords.revokeSource(sn)
  returns.change(sn, { state: REVOKED })
}

/** What has come back would else lie in the warehouse twice. */
goodsRecords.onRevoke(sn => {
  // The callback gets the number of a posted record, while returns refer to the store-out
  // document, hence the step through businessSn. Draft and revoked returns do not block.
  const { side, businessSn } = goodsRecords.posted(sn)
  const [returned] = side === 'out' ? returns.where({ businessSn, state: SUBMITTED }) : []
  if (returned) refuse(`已有出库退货单${returned.ordersSn}，请先撤销退货单`)
})

/**
 * The stored state stays SUBMITTED while goods move; the one shown is worked out from their
 * progress. It must follow the spread, which would otherwise put the stored value back.
 */
function row(one: Return): ReturnOrder {
  const isRevoked = one.state === REVOKED
  return {
    ...one,
    state: one.state === SUBMITTED ? oneWayState(4, 5)(goodsRecords.progress(one.ordersSn)) : one.state,
    clientName: clients.find(one.clientId)?.clientName,
    inStorehouseName: storehouses.get(one.inStorehouseId).name,
    sumRejectNumber: sumOf(one.lines),
    handlerName: staffName(one.handlerId),
    destroyerName: isRevoked ? staffName(one.lastHandlerId) : undefined,
    destroyTime: isRevoked ? one.updateTime : undefined,
  }
}
/** What printing tells of it. */
export const returnFigures = (sn: string) => row(returns.bySn(sn))

serve(listReturns, ({ body, query }) => {
  const { state, goodsId, remark = '', businessTimeBegin, businessTimeEnd } = body
  // State is filtered after row because the requested value is compared with the derived state,
  // not the stored one.
  const found = returns
    .all()
    .filter(
      one =>
        fits(one, body, 'inStorehouseId', 'clientId', 'handlerId') &&
        (!goodsId || one.lines.some(({ skuId }) => goodsFacts(skuId).goodsId === goodsId)) &&
        one.remark.includes(remark) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd),
    )
    .map(one => ({ ...row(one), names: styleNames(one.lines.map(({ skuId }) => skuId)) }))
    .filter(one => state === undefined || state === one.state)
    .toSorted(newestFirst)
  return page(search(found, body.searchKey, 'ordersSn', 'inStorehouseName', 'names'), query)
})

serve(getReturn, ({ query: { ordersSn } }) => {
  const one = returns.bySn(ordersSn)
  const progress = goodsRecords.progress(ordersSn)
  const [waiting, arrived] = [countsOf(progress.waitIn), countsOf(progress.in)]
  // For a submitted return its own pieces are already deducted here, so canRejectNumber is what
  // could come back besides them.
  const left = returnable(one.businessSn)
  return {
    order: row(one),
    goodss: one.lines.map(({ skuId, number: rejectNumber }) => ({
      ...goodsFacts(skuId),
      rejectNumber,
      winNumber: waiting.of(skuId),
      inNumber: arrived.of(skuId),
      canRejectNumber: left(skuId),
    })),
    attachments: one.attachmentList,
  }
})
serve(listReturnable, ({ body }) => {
  const businessSn = 'businessSn' in body ? body.businessSn : undefined
  // SKUs are either named in the request or read from the store-out's lines. Named SKUs without a
  // store-out number get their limit across all submitted store-outs.
  const skuIds =
    'skuIds' in body ? body.skuIds : storeOuts.bySn(body.businessSn).lines.map(({ skuId }) => skuId)
  const left = returnable(businessSn)
  return skuIds.map(skuId => ({ skuId, canRejectNumber: left(skuId) }))
})

serve(saveReturnDraft, ({ body }) => keep(body, DRAFT).ordersSn, { right: 'goodsRejectOrderDraft' })
serve(submitReturn, ({ body }) => submit(body), { right: 'goodsRejectOrderSubmit' })
serve(deleteReturnDraft, ({ query }) => returns.deleteDraft(query.ordersSn), {
  right: 'goodsRejectOrderDeleteDraft',
})
serve(revokeReturn, ({ query }) => revoke(query.ordersSn), { right: 'goodsRejectOrderDestroy' })
serve(storeInReturn, ({ query }) => void goodsRecords.post('in', query.ordersSn), {
  right: 'produceStoreInOrderSubmit',
})
