import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { ExcessRefusal } from '@/areas/nodes'
import type { OrderSku, ProduceOrderHead } from '@/areas/production'
import type {
  CutBed,
  CutDetail,
  CutSave,
  ListedTicket,
  OrderCut,
  ScannedTicket,
  TicketAdjustment,
} from './tickets'

interface ById {
  id: number
}
interface ByTicket {
  ticketSn: string
}

export const getLastTicketInfo = endpoint<{ bundleSn?: number; bedNumber?: string }, void, object>(
  'order/workTicket/getLastTicketInfo',
  { optional: true },
)
export const bedNumberIsDuplicate = endpoint<{ duplicate: boolean }, void, { bedNumber: string | number }>(
  'order/workTicket/bedNumberIsDuplicate',
)
/** Every reply comes back: the id of the new cut, or with status 400 how far it goes beyond the limit. */
export const saveCut = endpoint<number | ExcessRefusal, CutSave>('order/workTicket/save', {
  changes: true,
  optional: true,
  always: { noErrorPop: true },
})

export const getCut = endpoint<CutDetail, void, ById>('order/workTicket/getWorkTicketInfo')
/** An order with its cuts. */
export const getOrderCuts = endpoint<
  { order: ProduceOrderHead; orderGoodsList: OrderSku[]; workTicketList: OrderCut[] },
  void,
  { ordersSn: string }
>('order/produce/getWorkTicketInfo')
export const deleteCut = command<void, ById>('order/workTicket/delete')
/** 1 when pieces were scanned on the cut. */
export const checkTicketDelete = endpoint<number, void, { ticketId: number }>(
  'order/workTicket/checkTicketDelete',
  { optional: true, always: { hideLoading: true } },
)

export const queryCutBedList = endpoint<PagedList<CutBed>, { searchKey?: string }, Paging>(
  'order/workTicket/queryCutBedList',
)
export const queryTicketGoodsList = endpoint<
  PagedList<ListedTicket>,
  {
    /** Of the cut. */
    id: number
    bedNumber: string
    produceOrdersSn: string
    bundleSn?: string
    workProcessId?: number
  },
  Paging
>('order/workTicket/queryTicketGoodsList')
export const getGoodsSkuInfo = listEndpoint<
  { colorId: number; colorName: string; sizeId: number; sizeName: string },
  void,
  { goodsId: number }
>('goods/getGoodsSkuInfo')

/** Nothing of a ticket that there is not, such as that of a deleted cut. */
export const scanTicketSn = endpoint<ScannedTicket, void, ByTicket>('order/workTicket/scanTicketSn', {
  optional: true,
})
export const reportOnTicket = command<
  ByTicket & { workProcessId: number; number: number; businessUid: number }
>('order/workTicket/workProcessReport')
/** All that is left of the bundle. */
export const finishTicket = command<void, ByTicket & { workProcessId: number; businessUid: number }>(
  'order/workTicket/workProcessFinish',
)
/** Several bundles, or with `isSelectAllTicket` the whole cut. */
export const finishBundles = command<{
  workProcessId: number
  businessUid: number
  ticketSnList: string[]
  ticketIdList?: number[]
  bedNumber?: string
  produceOrdersSn?: string
  totalReportNumber?: number
  totalReport?: boolean
  isSelectAllTicket?: boolean
}>('order/workTicket/workProcessFinishForBundles')
export const queryRetainNumber = endpoint<
  { totalBundleNumber: number; reportedNumber: number; notReportedNumber: number },
  void,
  { workProcessId: number; bedNumber: string; produceOrdersSn: string }
>('order/workTicket/queryRetainNumber')
/** Every reply comes back; 411 says that the worker is responsible for no process. */
export const scanTicketSnAutoCheckIn = endpoint<
  { bundleSn: number; number: number },
  void,
  ByTicket & { businessUid: number }
>('order/workTicket/scanTicketSnAutoCheckIn', { changes: true, optional: true, always: { noErrorPop: true } })
/** Takes back what was registered on a process of the ticket. */
export const clearTicketReports = command<ByTicket & { workProcessId: number }>(
  'order/workTicket/deleteWorkProcessReport',
  { form: true },
)

export const adjustTicketNumber = command<
  ByTicket & { type: '1' | '2'; number: number | string; remark: string }
>('order/workTicket/adjustTicketNumber')
export const listTicketAdjustments = endpoint<PagedList<TicketAdjustment>, { tag: string }, Paging>(
  'log/listForAdjustTicketNumber',
)

export const lendPackage = command<void, ByTicket>('order/workTicket/lendPackage')
export const cancelLendPackage = command<void, ByTicket>('order/workTicket/cancelLendPackage')
export const lendPackageAllocation = command<void, ByTicket & { lendPackageUserId: number }>(
  'order/workTicket/lendPackageAllocation',
)
