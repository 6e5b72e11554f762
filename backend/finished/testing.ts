/*
 * Builds the list of finished-goods document kinds, each pairing a `submit` that takes plain lines
 * with a `revoke` that takes a document number. Every `submit` wraps the lines in the shape its
 * own document module expects and fills the rest with fixed values. The customer return and the
 * stock check take two steps, so their order of calls matters.
 */
import { goodsRecords } from '../books/books'
import type { Line } from '../books/lines'
import type { DocumentKind } from '../books/testing'
import { goodsChecks } from '../goods/stockChecks'
import { returns, revoke as revokeReturn, submit as takeBack } from './returns'
import { revoke as revokeStoreIn, submit as storeIn } from './storeIns'
import { revoke as revokeStoreOut, submit as sendOut } from './storeOuts'
import { goodsTransfers } from './transfers'

const MAIN = 2
const counted = { storehouseId: MAIN }
const businessTime = new Date(0)
/**
 * Only `skuId` and `number` are carried over; `goodsId` is 0 on every line.
 */
const orderGoodsList = (lines: Line[]) => lines.map(({ skuId, number }) => ({ goodsId: 0, skuId, number }))
const orderOf = { businessTime, remark: '' }

const storeOut = (isDirectOut: number): DocumentKind => ({
  records: goodsRecords,
  submit: lines =>
    sendOut({
      order: { ...orderOf, storehouseId: MAIN },
      orderGoodsList: orderGoodsList(lines),
      attachmentList: [],
      produceOrdersSnList: ['SC260306', 'SC260318'],
      isDirectOut,
      isConvertOrderToIs: 0,
      isDirectStoreInToIs: 0,
      isStoreOutJst: 0,
      isStoreInJst: 0,
    }),
  revoke: revokeStoreOut,
})

export const FINISHED_KINDS: DocumentKind[] = [
  {
    records: goodsRecords,
    submit: lines =>
      storeIn({
        order: { ...orderOf, produceOrdersSn: 'SC260306', storehouseId: MAIN, accountId: 1 },
        isDirectStoreIn: 0,
        orderGoodsList: orderGoodsList(lines),
        attachmentList: [],
      }),
    revoke: revokeStoreIn,
  },
  storeOut(0),
  {
    // What comes back must have left.
    records: goodsRecords,
    submit(lines) {
      // The return refers to a store-out by number, so one is submitted first, for all lines;
      // below, only the first line comes back, in full.
      const businessSn = storeOut(1).submit(lines)
      return takeBack({
        order: { ...orderOf, businessSn, inStorehouseId: MAIN },
        goodss: orderGoodsList(lines.slice(0, 1)).map(line => ({ ...line, rejectNumber: line.number })),
        attachments: [],
        isDirectStoreIn: 0,
      })
    },
    revoke(sn) {
      // Read first, because the store-out's number is known only through the return. The two are
      // then undone in reverse order of their making.
      const { businessSn = '' } = returns.bySn(sn)
      revokeReturn(sn)
      revokeStoreOut(businessSn)
    },
  },
  {
    records: goodsRecords,
    submit: lines =>
      goodsTransfers.submit(
        { ...orderOf, outStorehouseId: MAIN, inStorehouseId: 6 },
        orderGoodsList(lines),
        [],
      ),
    revoke: sn => goodsTransfers.revokeTransfer(sn),
  },
  {
    submit(lines) {
      // Writing yields the number that submitting needs; both get the same head.
      const sn = goodsChecks.write(counted, lines)
      goodsChecks.submit(sn, counted)
      return sn
    },
    revoke: sn => goodsChecks.revoke(sn),
  },
]
