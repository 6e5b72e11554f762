import type { SettlementAccount, Storehouse } from '@/api/defaults.api'
import type { Recipient } from '@/areas/delivery'
import type { ChosenSupplier } from '@/areas/partner'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { copiedRow } from '@/common/copies'
import { keepDateWithNowTime } from '@/common/dates'
import { createUniqueId, named } from '@/common/lists'
import type { ProduceRelation, PurchaseOrder, SubPurchaseSave } from '../purchases.api'
import { takenOver } from '../takenOver'
import { savedLine, savedRow, type PurchaseRow } from './purchaseRow'

/** What is bought from one supplier, as it is written. */
export interface Purchase {
  /** Tells those of a group apart before they have a number. */
  key: string
  /** Of a draft. */
  ordersSn?: string
  supplier?: ChosenSupplier
  /** Gets the material. */
  store?: Storehouse
  account?: SettlementAccount
  expectTime: number | ''
  /** Paid with the order, and let off. */
  payment: number | ''
  totalWipeZero: number | ''
  recipient?: Recipient
  businessTime: number | ''
  remark: string
  files: UploadItem[]
  /** The production orders. */
  relations: ProduceRelation[]
  rows: PurchaseRow[]
}

export const newPurchase = (fields: Partial<Purchase> = {}): Purchase => ({
  key: createUniqueId(),
  expectTime: '',
  payment: '',
  totalWipeZero: '',
  businessTime: Date.now(),
  remark: '',
  files: [],
  relations: [],
  rows: [],
  ...fields,
})

/** The lines of a purchase. What is fabric in its production order counts as such here. */
export function savedRows(order: PurchaseOrder) {
  const [relation] = order.materialPurchaseProduceRelationDTOList ?? []
  const typeOf = (id: number) => relation?.goodsMaterialDTOList?.find(({ materialId }) => materialId === id)
  return (order.materialPurchaseDetailDTOList ?? []).map(line => {
    const row = savedRow(line)
    return { ...row, materialTypeName: typeOf(line.materialId)?.materialTypeName ?? row.materialTypeName }
  })
}

/** A draft, or a copy: that has a number and files of its own. */
export function openedPurchase(order: PurchaseOrder, isCopy = false): Purchase {
  return newPurchase({
    ordersSn: isCopy ? undefined : order.ordersSn,
    supplier: named(order.supplierId, order.supplierName),
    store: named(order.storehouseId, order.storehouseName),
    account: named(order.accountId, order.accountName),
    expectTime: order.expectTime ?? '',
    payment: isCopy ? takenOver(order.payment) : order.payment,
    totalWipeZero: isCopy ? takenOver(order.totalWipeZero) : order.totalWipeZero,
    recipient: isCopy ? copiedRow(order.orderDeliveryInfo ?? {}) : order.orderDeliveryInfo,
    businessTime: order.businessTime,
    remark: order.remark,
    files: isCopy ? copiedFiles(order.attachmentList) : (order.attachmentList ?? []),
    relations: order.materialPurchaseProduceRelationDTOList ?? [],
    rows: inOrder(savedRows(order)),
  })
}

/** Lines of one material stand together. */
export const inOrder = (rows: readonly PurchaseRow[]) =>
  rows.toSorted((a, b) => a.materialId - b.materialId || a.materialSkuId - b.materialSkuId)

export const purchaseBody = (purchase: Purchase, rows: readonly PurchaseRow[]): SubPurchaseSave => ({
  ...(purchase.ordersSn && { ordersSn: purchase.ordersSn }),
  expectTime: purchase.expectTime || null,
  remark: purchase.remark,
  supplierId: purchase.supplier?.id ?? 0,
  supplierName: purchase.supplier?.name ?? '',
  storehouseId: purchase.store?.id ?? 0,
  accountId: purchase.account?.id ?? 0,
  payment: purchase.payment,
  totalWipeZero: purchase.totalWipeZero,
  // An empty one takes the place of what the draft holds.
  orderDeliveryInfo: purchase.recipient ?? {},
  attachmentList: toFileRecords(purchase.files),
  businessTime: keepDateWithNowTime(purchase.businessTime),
  materialPurchaseProduceRelationDTOList: purchase.relations.map(({ produceOrdersSn }) => ({
    produceOrdersSn,
  })),
  materialPurchaseDetailDTOList: rows.filter(({ purchaseNumber }) => purchaseNumber).map(savedLine),
})
