/*
 * Holds the state of an order while it is entered, and translates a stored record into that state.
 * `newForm` gives the empty form; `copiedOrder` and `savedOrder` give partial ones to lay over it.
 * `savedOrder` builds on `copiedOrder` and then adds or overrides what belongs to this one order,
 * such as its number, client, materials and counted fees. A field added to the form therefore
 * needs a decision whether a copy may take it over or just the draft itself.
 */
import { shallowReactive } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import type { ChosenDepartment, ChosenStaff } from '@/areas/account'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenClient, ChosenSupplier } from '@/areas/partner'
import type { UploadItem } from '@/common/attachments'
import { named } from '@/common/lists'
import type { Quantities } from '@/kit/table/skuQuantities'
import { PRODUCE_TYPE } from '../record/produceOrder'
import type { ProduceOrderRecord } from '../record/produceOrderRecord'
import type { ProcessFeeInfo, ProcessFeeItem } from '../record/produceOrderSave'
import { savedValues, type OrderBom } from './bom/orderBom'
import { entrySkus, type EntrySku } from './entrySkus'
import { heldStore, heldStyle } from './heldRows'

interface Named {
  id: number
  name: string
}

/** An order as it is typed in. Every part is replaced as a whole. */
export interface OrderForm {
  /** Absent until it is saved. */
  ordersSn?: string
  produceBatchSn: string
  onlineSn: string
  /**
   * Milliseconds, or '' for no date; the other time fields of the form follow the same rule.
   */
  payTime: number | ''
  goods?: ChosenGoods
  /** See `PRODUCE_TYPE`. */
  type: number
  /** The processing factory, or who sells it ready-made. */
  supplier?: ChosenSupplier
  /** That help with an order of our own. */
  factories: ChosenSupplier[]
  department?: ChosenDepartment
  manager?: ChosenStaff
  /**
   * May stay filled when the type changes: `orderBody` sends it just for an order that is bought
   * ready-made.
   */
  purchasePrice: number | ''
  storehouse?: Storehouse
  materialStorehouse?: Storehouse
  deliveryTime: number | ''
  contractTime: number | ''
  businessTime: number | ''
  orderType?: Named
  client?: ChosenClient
  customDesignSn: string
  follower?: ChosenStaff
  patternDesigner?: ChosenStaff
  pmcUser?: ChosenStaff
  purchaseUser?: ChosenStaff
  lastProcess: string
  remark: string
  attachments: UploadItem[]

  /**
   * Belongs together with `quantities`, which is keyed by `skuId`; `entrySkus` returns both so
   * that they can be assigned in one go.
   */
  skus: readonly EntrySku[]
  quantities: Quantities
  bom: OrderBom
  /**
   * True for a stored draft whose `bomState` is 1; a copy does not set it.
   */
  isBomLocked: boolean
  fees: ProcessFeeItem[]
  /** Where the fees come from, if a factory has quoted them. */
  feeInfo?: ProcessFeeInfo
  /**
   * Sent together with `feeInfo`, and just for an outsourced order where a quotation is needed.
   */
  feeAttachments: UploadItem[]
}

/**
 * Reactivity is shallow: assigning `form.fees` is noticed, but `form.fees.push(...)` or
 * `form.quantities.set(...)` is not. The lists and maps are created anew on each call, so two open
 * forms share none of them. Optional fields are missing here and are still tracked once they are
 * assigned, since the proxy also sees new keys.
 */
export const newForm = (): OrderForm =>
  shallowReactive({
    produceBatchSn: '',
    onlineSn: '',
    payTime: '',
    type: PRODUCE_TYPE.OUTSOURCED,
    factories: [],
    purchasePrice: '',
    deliveryTime: '',
    contractTime: '',
    businessTime: Date.now(),
    customDesignSn: '',
    lastProcess: '',
    remark: '',
    attachments: [],
    skus: [],
    quantities: new Map(),
    bom: { links: [], values: new Map() },
    isBomLocked: false,
    fees: [],
    feeAttachments: [],
  })

/** What a copy takes over of an order. */
export function copiedOrder({ order, ...record }: ProduceOrderRecord): Partial<OrderForm> {
  // The style is read from the first goods line, so an order without lines gives no `goods`. Fees
  // keep name and price but start again at `number` 0: one of 2.50 for 300 pieces is copied as
  // 2.50 for 0. The attachment list is a new array, so adding to it leaves the record alone.
  const [line] = record.orderGoodsList
  return {
    onlineSn: order.onlineSn ?? '',
    payTime: order.payTime ?? '',
    goods: line && heldStyle(line),
    type: order.type,
    supplier: named(order.supplierId, order.supplierName),
    factories: (record.produceOrderFactories ?? []).map(({ factoryId: id, factoryName: name = '' }) => ({
      id,
      name,
    })),
    department: named(order.departmentId, order.departmentName),
    manager: named(order.managerId, order.managerName),
    purchasePrice: order.purchasePrice ?? '',
    storehouse: heldStore(order),
    deliveryTime: order.deliveryTime ?? '',
    orderType: named(order.orderType, order.orderTypeName),
    follower: named(order.followerId, order.follower),
    patternDesigner: named(order.patternDesignerId, order.patternDesignerName),
    pmcUser: named(order.pmcUserId, order.pmcUserName),
    purchaseUser: named(order.purchaseUserId, order.purchaseUserName),
    lastProcess: order.lastProcess ?? '',
    remark: order.remark ?? '',
    attachments: [...(record.attachmentList ?? [])],
    ...entrySkus(record.orderGoodsList, record.goodsColorImgList),
    fees: (record.processList ?? []).map(({ name, price }) => ({ name, price, number: 0 })),
  }
}

/** A draft as it was left. */
export function savedOrder(record: ProduceOrderRecord): Partial<OrderForm> {
  // The copy is spread first so that the keys after it win: `fees` here keep the stored `number`
  // that the copy has set to 0. Material links of a style other than the order's own are dropped.
  const { order, produceOrderGoodsMaterialList: links } = record
  return {
    ...copiedOrder(record),
    ordersSn: order.ordersSn,
    produceBatchSn: order.produceBatchSn ?? '',
    materialStorehouse: named(order.materialStorehouseId, order.materialStorehouseName),
    contractTime: order.contractTime ?? '',
    businessTime: order.businessTime,
    client: named(order.clientId, order.clientName),
    customDesignSn: order.customDesignSn ?? '',
    bom: {
      links: links.filter(({ goodsId }) => goodsId === order.goodsId),
      values: savedValues(record.materialList),
    },
    isBomLocked: order.bomState === 1,
    fees: record.processList ?? [],
    feeInfo: record.processFeeInfo,
    feeAttachments: [...(record.processFeeAttachments ?? [])],
  }
}
