/*
 * Converts a factory order between the server's form and the one that an editor holds, without
 * sending requests itself. `newOrder` or `openedOrder` gives the order to edit, `orderBody` turns
 * it into what is saved, and `copyOf` picks what another order may begin with. The lines are kept
 * apart from the order and are handed in where they are needed. An empty `ordersSn` marks an order
 * that has no number yet.
 */
import type { Storehouse } from '@/api/defaults.api'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { copiedRow } from '@/common/copies'
import { keepDateWithNowTime } from '@/common/dates'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { LinkedDocument } from '../picking/pickingOrder'
import type {
  FactoryOrderDetail,
  FactoryOrderHead,
  FactoryOrderSave,
  FactorySteps,
} from './factoryOrders.api'
import type { FactoryLine } from './factoryLine'

/** What a copy begins with. */
export interface CopiedFactoryOrder<Line = FactoryLine> {
  from?: Storehouse
  into?: Storehouse
  /** The production order. */
  link?: LinkedDocument
  /**
   * An empty string means that no date is chosen; being falsy, it fails the editor's check for a
   * business time.
   */
  businessTime: number | ''
  remark: string
  files: UploadItem[]
  /** Of what comes back, only who gets it. */
  delivery: OrderDeliveryInfo
  lines: Line[]
}

export interface FactoryOrder extends Omit<CopiedFactoryOrder, 'lines'> {
  /** 0 as long as it has not been saved. */
  state: number
  ordersSn: string
  /** As the server keeps it. */
  saved?: FactoryOrderDetail['order']
}

export const newOrder = (delivery: OrderDeliveryInfo): FactoryOrder => ({
  state: 0,
  ordersSn: '',
  businessTime: Date.now(),
  remark: '',
  files: [],
  delivery,
})

/**
 * `businessSn` alone decides: without it there is no link, even if a batch or goods number is
 * there.
 */
export const linkOf = ({ businessSn, produceBatchSn, goodsSn }: FactoryOrderHead) =>
  businessSn ? { ordersSn: businessSn, produceBatchSn, goodsSn } : undefined

export function openedOrder(
  { order, orderDeliveryInfo, attachmentList }: FactoryOrderDetail,
  usualDelivery: OrderDeliveryInfo,
): FactoryOrder {
  const { state, ordersSn, businessTime, remark = '' } = order
  // A type of 0 is dropped below, so the editor sees it as not chosen; `orderBody` does the
  // reverse and sends 0 where there is none.
  const { deliveryType, ...recipient } = orderDeliveryInfo ?? usualDelivery
  return {
    state,
    ordersSn,
    businessTime,
    remark,
    from: { id: order.outStorehouseId, name: order.outStorehouseName },
    into: { id: order.inStorehouseId, name: order.inStorehouseName },
    link: linkOf(order),
    files: attachmentList ?? [],
    delivery: deliveryType ? { ...recipient, deliveryType } : recipient,
    saved: order,
  }
}

/** Nothing of it is taken from the order that it was copied from: neither number nor attachments. */
export const copyOf = <Line>(order: FactoryOrder, lines: Line[]): CopiedFactoryOrder<Line> => {
  // State, number and `saved` stay behind, so assigning the copy to a new order leaves it at state
  // 0 and without a number.
  const { from, into, link, businessTime, remark } = order
  const files = copiedFiles(order.files)
  return { from, into, link, businessTime, remark, delivery: copiedRow(order.delivery), files, lines }
}

/**
 * A warehouse that is missing goes out as id 0, and lines without a quantity are left out, so
 * callers check both before they submit.
 */
export function orderBody(
  { ordersSn, link, from, into, businessTime, remark, files, delivery }: FactoryOrder,
  steps: FactorySteps,
  lines: readonly FactoryLine[],
): FactoryOrderSave {
  // Used for the head and the files alike. A new order leaves the property out instead of sending
  // an empty number.
  const own = ordersSn ? { ordersSn } : {}
  const { deliveryType, ...recipient } = delivery
  return {
    order: {
      ...own,
      ...(link && { businessSn: link.ordersSn }),
      outStorehouseId: from?.id ?? 0,
      inStorehouseId: into?.id ?? 0,
      businessTime: keepDateWithNowTime(businessTime),
      remark,
      ...steps,
    },
    orderMaterialList: lines
      .filter(({ number }) => number > 0)
      .map(({ materialId, materialSkuId, number }) => ({ materialId, materialSkuId, number })),
    orderDeliveryInfo: deliveryType ? { ...recipient, deliveryType } : { ...recipient, deliveryType: 0 },
    attachmentList: toFileRecords(files, own),
  }
}

const { DRAFT, AUDIT } = ORDERSTATE

/** Drafts are open to all, and what waits for an auditor to him. */
export const isOpen = (state: number, mayAudit: boolean) =>
  state === 0 || state === DRAFT || (state === AUDIT && mayAudit)
