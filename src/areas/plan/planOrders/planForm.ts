/*
 * Holds the form of a plan and fills it from two sources: requests merged into one, or an existing
 * plan that is gone on with or copied. Both fillers return only a part of the form, in which
 * `entrySkus` turns the order lines into what the form keeps of them. Missing dates become empty
 * text, as the form's date fields expect.
 */
import { reactive } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenClient, ChosenSupplier } from '@/areas/partner'
import { entrySkus, heldStore, heldStyle, type EntrySku } from '@/areas/production'
import { copiedFiles, type UploadItem } from '@/common/attachments'
import { named } from '@/common/lists'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { BaseOrder } from '../conversion/baseOrders.api'
import type { PlanOrderDetail } from './planOrders.api'

export interface PlanForm {
  /** The draft that is changed. */
  ordersSn?: string
  orderType?: { id: number; name: string }
  goods?: ChosenGoods
  storehouse?: Storehouse
  supplier?: ChosenSupplier
  client?: Pick<ChosenClient, 'id' | 'name'>
  /**
   * Empty text stands for no date, here and in the two below.
   */
  businessTime: number | ''
  deliveryTime: number | ''
  contractTime: number | ''
  remark: string
  files: UploadItem[]
  skus: EntrySku[]
  /**
   * Pieces by SKU id: an entry of 512 and 20 means 20 pieces of SKU 512.
   */
  quantities: Quantities
}

/**
 * Every call builds its own arrays and its own map, so two forms never share what is entered.
 */
export const newPlanForm = () =>
  reactive<PlanForm>({
    businessTime: Date.now(),
    deliveryTime: '',
    contractTime: '',
    remark: '',
    files: [],
    skus: [],
    quantities: new Map(),
  })

/** What a request, or several as one, says of the plan for it. */
export function requestedPlan(
  { order, orderAttachmentList, goodsColorImgList }: BaseOrder,
  lines: readonly (EntrySku & { goodsSn?: string; number?: number })[],
): Partial<PlanForm> {
  // The style is read from the first line alone, so the lines have to be of one style. Without
  // lines `goods` stays undefined.
  const [first] = lines
  return {
    orderType: named(order.orderType, order.orderTypeName),
    goods: first && heldStyle(first),
    storehouse: heldStore(order),
    businessTime: order.businessTime || Date.now(),
    deliveryTime: order.wishDeliveryTime || '',
    contractTime: order.contractTime || '',
    remark: order.remark ?? '',
    files: copiedFiles(orderAttachmentList),
    ...entrySkus(lines, goodsColorImgList),
  }
}

/** A draft as it was left, or what a copy takes over of a plan. */
export function loadedPlan(
  { order, orderGoodsList, attachmentList = [], goodsColorImgList }: PlanOrderDetail,
  isDraft: boolean,
): Partial<PlanForm> {
  // A draft and a copy differ in three fields. The draft keeps its number, its supplier and its
  // attachments as they are; a copy gets neither number nor supplier, and its files pass through
  // `copiedFiles`. Without the number, saving a copy begins a new plan instead of changing the old
  // one.
  return {
    ordersSn: isDraft ? order.ordersSn : undefined,
    orderType: named(order.orderType, order.orderTypeName),
    goods: heldStyle(order),
    storehouse: heldStore(order),
    // Chosen for a request; a draft keeps it, though the form shows it no more.
    supplier: isDraft ? named(order.supplierId, order.supplierName) : undefined,
    client: named(order.clientId, order.clientName),
    businessTime: order.businessTime || '',
    deliveryTime: order.deliveryTime || '',
    contractTime: order.contractTime || '',
    remark: order.remark ?? '',
    files: isDraft ? [...attachmentList] : copiedFiles(attachmentList),
    ...entrySkus(orderGoodsList, goodsColorImgList),
  }
}
