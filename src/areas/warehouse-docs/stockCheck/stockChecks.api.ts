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
  businessTimeBegin?: Date | null
  businessTimeEnd?: Date | null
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

export interface BySn {
  ordersSn: string
}
/** Counts are kept under a record of their own until the stock check is saved. */
export interface Affiliated {
  affiliationId: number
}
export interface Counting extends Affiliated {
  order: BySn & { storehouseId: number }
}
interface StockCheckSave {
  order: BySn & { storehouseId: number; remark: string }
  affiliation: { id: number }
}
type UncountedQuery = BySn &
  Affiliated & { storehouseId: number } & Omit<MaterialQuery, 'id' | 'storehouseId' | 'storehouseName'>

const PATHS = { materials: 'material/order/store', goods: 'order/goodsStore' }

/** What the server is asked in the same words about stock checks of materials and of finished goods. */
export const stockCheckCalls = (of: keyof typeof PATHS) => ({
  list: endpoint<PagedList<StockCheckRow>, StockCheckQuery, Paging>(`${PATHS[of]}/queryList`),
  begin: endpoint<{ affiliation: { id: number; ordersSn: string } }, { order: { storehouseId: number } }>(
    `${PATHS[of]}/init`,
    { changes: true },
  ),
  get: endpoint<{ order: StockCheckOrder; affiliationList?: { id: number }[] }, void, BySn>(
    `${PATHS[of]}/getOrder`,
  ),
  /** Takes back what was counted since the stock check was last saved. */
  discard: command<void, BySn & Affiliated>(`${PATHS[of]}/deleteOrderDetailTmp`),
  /** Gives every SKU that was not counted the same number; its message is for the user. */
  countOthers: command<Counting & { batchStoreNumber: number }>(`${PATHS[of]}/batchSaveNotStoreSkus`),
  saveDraft: command<StockCheckSave>(`${PATHS[of]}/saveDraft`),
  submit: command<StockCheckSave>(`${PATHS[of]}/approvalConfirm`),
  deleteDraft: command<void, BySn>(`${PATHS[of]}/deleteDraft`),
  revoke: command<void, BySn>(`${PATHS[of]}/destory`),
  /** Gives the number of the copy. */
  copy: endpoint<string, void, BySn>(`${PATHS[of]}/copyStoreOrder`, { changes: true }),
})
export type StockCheckCalls = ReturnType<typeof stockCheckCalls>

export const materialCheckCalls = stockCheckCalls('materials')
export const getStockCheckLines = endpoint<PagedList<StockCheckLine, StockCheckSums>, BySn, Paging>(
  'material/order/store/queryOrderDetailList',
)
export const saveCounts = command<Counting & { orderMaterialList: StockCheckCount[] }>(
  'material/order/store/detailSave',
)
export const deleteCounts = command<(BySn & Affiliated & { materialId: number; materialSkuId: number })[]>(
  'material/order/store/detailDelete',
)
export const getUncountedNumber = endpoint<number, BySn & Affiliated>(
  'material/order/store/getNotStoreMaterialSkuCount',
  { optional: true },
)
export const getUncountedSkus = endpoint<PagedList<PickedMaterialSku>, UncountedQuery, Paging>(
  'material/order/store/queryNotStoreMaterialSkuList',
)
