/*
 * Types the calls for plan orders: a list of rows with totals, one plan in detail, and the saving
 * of one or several. `savePlanDraft` and `submitPlan` take the same body, so a form can go either
 * way without being rebuilt. The two batch calls wrap a list of such bodies and report on each
 * plan separately. The remaining commands need only the number of the plan.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { ProduceOrderRow } from '@/areas/production'
import type { AttachmentRecord } from '@/common/attachments'
import type { BaseOrderLine } from '../conversion/baseOrders.api'

export interface PlanOrderQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  /**
   * Takes several states, where `state` takes one.
   */
  stateList?: number[]
  outerOrdersSn?: string
  orderType?: number
  storehouseId?: number
  clientId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
  deliveryTimeBegin?: number
  deliveryTimeEnd?: number
}

/** How many pieces of a style are planned, before anybody orders them. */
export interface PlanOrder {
  ordersSn: string
  /** See `PLAN_STATE`. */
  state: number
  stateName?: string
  goodsId: number
  goodsName?: string
  goodsSn?: string
  goodsImgUrl?: string
  /** The request that it was made of. */
  businessSn?: string
  outerOrdersSn?: string
  orderType?: number
  orderTypeName?: string
  /**
   * Always there on a stored plan, though `PlanOrderSave` may leave it out.
   */
  storehouseId: number
  storehouseName?: string
  /** The processing factory. */
  supplierId?: number
  supplierName?: string
  clientId?: number
  clientName?: string
  /**
   * No date can come as undefined or as empty text; `loadedPlan` makes both the same.
   */
  deliveryTime?: number | ''
  contractTime?: number | ''
  businessTime: number
  remark?: string
  handlerName?: string
  createTime: number
  updateTime: number
  destroyHandler?: string
  destroyTime?: number
}

/** Planned, ordered and cut pieces. */
export interface PlanOrderRow extends PlanOrder {
  number: number
  orderNumber: number
  cutBedNumber: number
}

/**
 * Makes `skuId` and `number` certain, which `BaseOrderLine` leaves open, so the lines of a plan
 * need no other field to fall back on.
 */
export interface PlanOrderLine extends BaseOrderLine {
  skuId: number
  number: number
  orderNumber: number
  cutBedNumber: number
  inNumber?: number
  outNumber?: number
}

/**
 * Only the plan and its lines are certain. The other lists may be missing, and `loadedPlan` puts
 * an empty list for absent attachments.
 */
export interface PlanOrderDetail {
  order: PlanOrder
  orderGoodsList: PlanOrderLine[]
  attachmentList?: AttachmentRecord[]
  /** Made from it. */
  produceOrderGoodsList?: ProduceOrderRow[]
  goodsColorImgList?: { colorId: number; url: string }[]
}

/** Empty dates are sent as empty text. */
type SentDate = Date | ''

/**
 * Body of a single plan and also one entry of a batch. With `ordersSn` it goes on with that draft,
 * without it a new plan is begun.
 */
export interface PlanOrderSave {
  order: {
    /** Of a draft. */
    ordersSn?: string
    /**
     * The request that this plan answers; in a batch it tells apart plans of the same style.
     */
    businessSn?: string
    orderType?: number
    storehouseId?: number
    supplierId?: number
    clientId?: number
    remark: string
    deliveryTime: SentDate
    contractTime: SentDate
    businessTime: SentDate
  }
  /**
   * Ids and pieces only: names, colours and sizes are for display and are not sent back.
   */
  orderGoodsList: { skuId: number; goodsId: number; number: number }[]
  attachmentList: AttachmentRecord[]
}

/**
 * `businessSource` is typed as the literal 17, so a batch with any other number does not compile.
 */
interface PlanBatch {
  context: { businessSource: 17 }
  producePlanOrderSaveList: PlanOrderSave[]
}
/** How one plan of a batch fared. */
interface PlanMessage {
  /** 1 once it is saved. */
  state: number
  /**
   * Why this plan was not saved, as "仓库已停用" in the test of the entry.
   */
  message?: string
  ordersSn?: string
  orderState?: number
}

interface BySn {
  ordersSn: string
}
/**
 * The number sits one level down: it is read as `data.order.ordersSn`.
 */
interface Saved {
  order: BySn & { state: number }
}

export const listPlanOrders = endpoint<PagedList<PlanOrderRow>, PlanOrderQuery, Paging>(
  'order/producePlan/queryList',
)
export const getPlanOrder = endpoint<PlanOrderDetail, void, BySn>('order/producePlan/safeGetOrder')
/** The warehouse of the last plan. */
export const getLastPlan = endpoint<{ storehouseId?: number; storehouseName?: string }>(
  'order/producePlan/getLastOrderInfo',
  { method: 'get', optional: true },
)
/**
 * The reply brings the number under which the draft can be loaded again.
 */
export const savePlanDraft = endpoint<Saved, PlanOrderSave>('order/producePlan/saveDraft', { changes: true })
export const submitPlan = endpoint<Saved, PlanOrderSave>('order/producePlan/approvalConfirm', {
  changes: true,
})
/** Several at once, from requests. */
export const savePlanDrafts = endpoint<{ messages?: PlanMessage[] }, PlanBatch>(
  'order/producePlan/batchSaveDraftV2',
  { changes: true },
)
/**
 * A batch can succeed in part: one plan may be saved and the next refused in the same reply, so
 * the state of each message has to be looked at.
 */
export const submitPlans = endpoint<{ messages?: PlanMessage[] }, PlanBatch>(
  'order/producePlan/batchCreatePlanOrderV2',
  { changes: true },
)
/**
 * Has no body, like the commands after it; the number is passed beside it.
 */
export const deletePlanDraft = command<void, BySn>('order/producePlan/deleteDraft')
export const finishPlan = command<void, BySn>('order/producePlan/finish')
export const renewPlan = command<void, BySn>('order/producePlan/renew')
/** With the production orders that were made from it. */
export const revokePlan = command<void, BySn>('order/producePlan/destroy')
