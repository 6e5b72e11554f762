import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { MaterialQuery, PickedMaterialSku } from '@/areas/material'
import type { SpecValue } from '../records/storeRecord'

export interface StockCheckQuery {
  searchKey?: string
  ordersSn?: string
  state?: number
  storehouseId?: number
  handlerId?: number
  remark?: string
  businessTimeBegin?: number
  businessTimeEnd?: number
}

/** A stock check of materials or of finished goods, as lists show it. */
export interface StockCheckRow {
  ordersSn: string
  /** 1 draft, 2 counted, 9 revoked. */
  state: number
  storehouseName: string
  /** What was found above the books, or below 0. */
  sumProfitNumber: number
  handler?: string
  businessTime: number
  remark?: string
}

export interface StockCheckOrder {
  ordersSn: string
  /** 0 as long as nobody has saved it. */
  state: number
  storehouseId: number
  storehouseName: string
  remark: string
  handler?: string
  createTime?: number
  /** Whoever has revoked it, if somebody has. */
  lastHandler?: string
  updateTime?: number
}

/** What was counted of one SKU. */
export interface StockCheckCount {
  materialId: number
  materialSkuId: number
  /** What the books said when it was counted. */
  beforeNumber: number
  number: number
}

export interface StockCheckLine extends StockCheckCount {
  materialName: string
  materialSn: string
  materialImgUrl?: string
  colorName?: string
  skuPropertyList: SpecValue[]
  /** Found above the books, or below 0; the amount only for those who may see costs. */
  profitNumber?: number
  profitAmount?: number
}

export interface StockCheckSums {
  sumNumber: number
  sumProfitNumber: number
  sumProfitAmount?: number
}

interface BySn {
  ordersSn: string
}
/** Counts are kept under a record of their own until the stock check is saved. */
interface Affiliated {
  affiliationId: number
}
interface Counting extends Affiliated {
  order: BySn & { storehouseId: number }
}
interface StockCheckSave {
  order: BySn & { storehouseId: number; remark: string }
  affiliation: { id: number }
}
type UncountedQuery = BySn &
  Affiliated & { storehouseId: number } & Omit<MaterialQuery, 'id' | 'storehouseId' | 'storehouseName'>

export const getStockChecks = endpoint<PagedList<StockCheckRow>, StockCheckQuery, Paging>(
  'material/order/store/queryList',
)
export const beginStockCheck = endpoint<
  { affiliation: { id: number; ordersSn: string } },
  { order: { storehouseId: number } }
>('material/order/store/init')
export const getStockCheck = endpoint<
  { order: StockCheckOrder; affiliationList: { id: number }[] },
  void,
  BySn
>('material/order/store/getOrder')
export const getStockCheckLines = endpoint<PagedList<StockCheckLine, StockCheckSums>, BySn, Paging>(
  'material/order/store/queryOrderDetailList',
)

export const saveCounts = command<Counting & { orderMaterialList: StockCheckCount[] }>(
  'material/order/store/detailSave',
)
export const deleteCounts = command<(BySn & Affiliated & { materialId: number; materialSkuId: number })[]>(
  'material/order/store/detailDelete',
)
/** Takes back what was counted since the stock check was last saved. */
export const discardCounts = command<void, BySn & Affiliated>('material/order/store/deleteOrderDetailTmp')

export const getUncountedNumber = endpoint<number, BySn & Affiliated>(
  'material/order/store/getNotStoreMaterialSkuCount',
)
export const getUncountedSkus = endpoint<PagedList<PickedMaterialSku>, UncountedQuery, Paging>(
  'material/order/store/queryNotStoreMaterialSkuList',
)
/** Gives every SKU that was not counted the same number; its message is for the user. */
export const countAllOthers = command<Counting & { batchStoreNumber: number }>(
  'material/order/store/batchSaveNotStoreSkus',
)

export const saveStockCheckDraft = command<StockCheckSave>('material/order/store/saveDraft')
export const submitStockCheck = command<StockCheckSave>('material/order/store/approvalConfirm')
export const deleteStockCheckDraft = command<void, BySn>('material/order/store/deleteDraft')
export const revokeStockCheck = command<void, BySn>('material/order/store/destory')
/** Gives the number of the copy. */
export const copyStockCheck = endpoint<string, void, BySn>('material/order/store/copyStoreOrder')
