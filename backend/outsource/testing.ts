/*
 * Gives tests short calls for sending pieces out, taking them back and auditing the return, all on
 * one production order. `sendOut` yields the number that `comeBack` needs, and `comeBack` yields
 * the id that `judge` needs. The document kind at the end chains the three.
 */
import { OUTWARD_TYPE, RECOVER_STATE } from '@/areas/outsource/outward'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import type { Line } from '../books/lines'
import type { DocumentKind } from '../books/testing'
import { nodesOf } from '../production/orders'
import { revokeSending, send } from './outwards'
import { audit, receive } from './recoveries'

const ORDER = 'SC260306'
const businessTime = new Date(0)

/**
 * Taken from the parameter of `audit`, so the two cannot drift apart.
 */
type Judged = Parameters<typeof audit>[0]['inspectionOrderDts']

/** Pieces whose collars are sewn on by supplier 1. */
export function sendOut(lines: Line[], price: number) {
  const sent = nodesOf(ORDER).filter(({ workProcessName }) => workProcessName === '上领')
  return send({
    order: {
      produceOrdersSn: ORDER,
      supplierId: 1,
      accountId: 1,
      outwardType: OUTWARD_TYPE.BY_SKU,
      materialOutStorehouseId: '',
      deliveryTime: 0,
      businessTime,
      remark: '',
    },
    orderDelivery: { deliveryType: 1 },
    workProcessList: sent.map(node => ({ ...node, workProcessId: node.id, price })),
    attachmentList: [],
    orderGoodsList: lines.map(line => ({ ...piecesOf(line), ordersSn: ORDER })),
  })
}
/**
 * Only the sku and the number come from the line; goods, colour and size are fixed.
 */
export const piecesOf = ({ skuId, number }: Line) => ({ skuId, goodsId: 1, colorId: 0, sizeId: 0, number })

export const comeBack = (ordersSn: string, lines: Line[]) =>
  receive({
    continueReport: true,
    recoverState: RECOVER_STATE.OPEN,
    recover: { ordersSn, businessTime, remark: '' },
    recoverGoodsList: lines.map(piecesOf),
    attachmentList: [],
  })

/**
 * Leaving out the last argument gives an empty list, and with it `isCreateInspectionOrder` false.
 */
export const judge = (recoverId: number, auditResult: number, inspectionOrderDts: Judged = []) =>
  audit({
    continueReport: true,
    recoverId,
    auditResult,
    recoverState: RECOVER_STATE.OPEN,
    remark: '',
    attachments: [],
    isCreateInspectionOrder: inspectionOrderDts.length > 0,
    inspectionOrderDts,
  })

/** The factory earns what has come back and passed. */
export const OUTSOURCE_KINDS: DocumentKind[] = [
  {
    money: { owed: 2 },
    // Everything is sent at price 2, but only the first line is both returned and passed; further
    // lines come back without an audit. The result is the number of the sending, not of a return.
    submit(lines) {
      const ordersSn = sendOut(lines, 2)
      judge(comeBack(ordersSn, lines.slice(0, 1)), RECOVER_AUDIT_STATE.PASS)
      if (lines.length > 1) comeBack(ordersSn, lines.slice(1))
      return ordersSn
    },
    revoke: revokeSending,
  },
]
