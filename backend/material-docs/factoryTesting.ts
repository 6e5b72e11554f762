/*
 * Offers factory orders in the common shape of a document kind, with its records, a submit and a
 * revoke, so that shared tests can drive them. Submitting saves a draft and then lets it take
 * effect, without passing through the audit or the stock check of submitIssue.
 */
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import type { DocumentKind } from '../books/testing'
import { DRAFT } from '../books/Documents'
import { factoryOrders, revoke, save, takeEffect } from './factoryOrders'

const FACTORY = 9

/**
 * One flag steers isOut, isRecycle and isPick together, so a kind has either all three steps or
 * none.
 */
const moving = (kind: number, outStorehouseId: number, inStorehouseId: number, isOut = 0): DocumentKind => ({
  records: materialRecords,
  submit(lines) {
    const { ordersSn } = save(kind, DRAFT, {
      order: {
        businessSn: 'SC260306',
        outStorehouseId,
        inStorehouseId,
        businessTime: new Date(0),
        remark: '',
        isOut,
        isRecycle: isOut,
        isPick: isOut,
      },
      orderMaterialList: lines.map(({ skuId, number }) => ({ materialId: 0, materialSkuId: skuId, number })),
      orderDeliveryInfo: { deliveryType: 1 },
      attachmentList: [],
    })
    // Works on the order as stored, read again by the number that save gave it.
    takeEffect(factoryOrders.bySn(ordersSn))
    return ordersSn
  },
  revoke,
})

/**
 * An issue without the extra steps, one with them, and a recovery in the opposite direction.
 */
export const FACTORY_KINDS = [
  moving(SOURCE.ISSUE, 1, FACTORY),
  moving(SOURCE.ISSUE, 1, FACTORY, 1),
  moving(SOURCE.RECOVERY, FACTORY, 1),
]
