/*
 * Describes pickings and returns as two kinds of document that shared tests can submit and revoke
 * alike. A return cannot stand alone, so its kind first enters a picking of the same lines and
 * names it as its source.
 */
import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import type { DocumentKind } from '../books/testing'
import { pickings, revoke, submit } from './pickings'

/** Fabric for an order, or what a picking has taken of it. */
const entered = (orderType: number, businessSn: string, lines: Line[], isDirectOutOrIn: 0 | 1) =>
  submit({
    pickOrder: { orderType, businessSn, storehouseId: 1, businessTime: new Date(0), remark: '' },
    pickOrderDtList: lines.map(({ skuId: materialSkuId, number }) => ({
      materialId: 0,
      materialSkuId,
      number,
    })),
    attachmentList: [],
    isDirectOutOrIn,
  })
const { PICK, RETURN } = PICK_ORDER_TYPE

export const MATERIAL_KINDS: DocumentKind[] = [
  { records: materialRecords, submit: lines => entered(PICK, 'SC260306', lines, 0), revoke },
  {
    records: materialRecords,
    submit: lines => entered(RETURN, entered(PICK, 'SC260306', lines, 1), lines, 0),
    revoke(sn) {
      // The picking's number is read while the return still stands; then the return is revoked
      // before the picking it rests on.
      const { businessSn = '' } = pickings.bySn(sn)
      revoke(sn)
      revoke(businessSn)
    },
  },
]
