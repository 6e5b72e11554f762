/*
 * Declares the requests around wages: wage items and remarks by month, settlements, payments, and
 * the registrations of pieces behind them. Each is built from a path and its types, so nothing is
 * sent until a caller uses one, and no state is kept here. Reading goes through `endpoint` or
 * `listEndpoint` and writing through `command`, except for settling, which writes and also returns
 * data. Several tasks come in variants by month, by order or by settlement, and the caller has to
 * stay with one of them.
 */
import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { WorkTicketReport } from './registration'
import type {
  CutBedSummary,
  OwnWages,
  PieceworkDaySummary,
  PieceworkOrderSummary,
  RegistrationQuery,
  RemunerationItem,
  SalaryItem,
  SalaryPayment,
  SettleOrder,
  WageList,
  WageQuery,
} from './wages'

/**
 * The items of one month, for whoever `Whose` names: one `userId` or a `userIdList`. Items are
 * partial, so the types do not notice a field that was left out.
 */
type ItemsOf<Whose> = Whose & { month: string; remunerationItemList: Partial<SalaryItem>[] }

export const queryBasicRemunerationItemList = listEndpoint<SalaryItem>(
  'remuneration/item/queryBasicRemunerationItemList',
)
/**
 * The fields of the answer may be missing, so callers need a fallback for them.
 */
export const queryRemunerationItemList = endpoint<
  Partial<RemunerationItem> & { remark?: string },
  { userId: number; month: string }
>('remuneration/item/queryRemunerationItemList')
export const saveRemunerationItem = command<ItemsOf<{ userId: number }>>(
  'remuneration/item/saveRemunerationItem',
)
export const updateRemunerationItem = command<ItemsOf<{ userId: number }>>(
  'remuneration/item/updateRemunerationItem',
)
/**
 * Takes the same body as saving: the person, the month and the items, not an id alone.
 */
export const deleteRemunerationItem = command<ItemsOf<{ userId: number }>>(
  'remuneration/item/deleteRemunerationItem',
)
/**
 * Shared by the two commands for several workers, so that inserting and updating treat errors
 * alike.
 */
const everyReply = { always: { noErrorPop: true } }
export const insertForSeveral = command<ItemsOf<{ userIdList: number[] }>>(
  'remuneration/item/userRemunerationItemInsertList',
  everyReply,
)
export const updateForSeveral = command<ItemsOf<{ userIdList: number[] }>>(
  'remuneration/item/userRemunerationItemUpdateList',
  everyReply,
)
export const saveSalaryRemark = command<{ userId: number; month: string; remark: string }>(
  'remuneration/item/remark/saveRemark',
)
export const saveSalaryRemarks = command<{ userIdList: number[]; month: string; remark: string }>(
  'remuneration/item/remark/saveRemarkList',
)

/**
 * Takes the same query and gives the same reply type as its counterpart by order, so only the
 * choice of function decides the grouping.
 */
export const querySettlementListByMonth = endpoint<WageList, WageQuery>(
  'remuneration/settlement/querySettlementListByMonth',
)
export const querySettlementListByOrder = endpoint<WageList, WageQuery>(
  'remuneration/settlement/querySettlementListByOrder',
)
/** `type` 0 gives days, 1 months. */
export const getSettlementDetailByUser = endpoint<
  { remunerationItemDTO?: OwnWages; pieceworkDetailDTOList?: PieceworkDaySummary[] },
  WageQuery & { userId: number; type: number }
>('remuneration/settlement/getSettlementDetailByUser')
/** `statisticType` 1 by cut, 0 by order. */
export const queryPieceworkDetailList = endpoint<
  { businessTime: string; totalPredictAmount?: number; pieceworkDetailDTOList?: PieceworkOrderSummary[] },
  object
>('remuneration/settlement/queryPieceworkDetailList')
/**
 * Starts from one worker and a `businessSn` instead of a `WageQuery`, so no period is given.
 */
export const queryPieceworkDetailListByUser = endpoint<
  { pieceworkDetailDTOList?: PieceworkDaySummary[]; pieceworkAmount?: number },
  { userId: number; businessSn: string }
>('remuneration/pay/queryPieceworkDetailListByUser')

interface Settled {
  businessSn: string
}
/**
 * An `endpoint`, because the caller gets a `businessSn` back; `changes` marks it as one that
 * writes all the same.
 */
export const settleByMonth = endpoint<Settled, WageQuery>('order/settle/approvalConfirmSettleOrder', {
  changes: true,
})
export const settleByOrder = endpoint<Settled, WageQuery>('order/settle/approvalConfirmSettleOrderByOrder', {
  changes: true,
})
/**
 * Each filter may be left out, and the two times also accept null, so an emptied period need not
 * be removed from the body.
 */
export const querySettleOrderList = endpoint<
  PagedList<SettleOrder>,
  {
    businessBeginTime?: Date | number | null
    businessEndTime?: Date | number | null
    workTicketReportId?: number
    businessType?: number
    reportIds?: number[]
    businessKey?: string
  },
  Paging
>('order/settle/querySettleOrderList')
/**
 * The body is `void`: the order number travels in the query, while the commands above send a body.
 */
export const cancelSettle = command<void, { ordersSn: string }>('order/settle/cancelSettle')

interface Total {
  totalAmount: number
}
export const getSalaryTotalAmount = endpoint<Total, WageQuery>('remuneration/pay/getSalaryTotalAmount')
export const getSalaryTotalAmountByProduce = endpoint<Total, WageQuery>(
  'remuneration/pay/getSalaryTotalAmountByProduce',
)
/**
 * Needs only the number of a settlement, where the two totals above take a whole `WageQuery`.
 */
export const getSalaryTotalAmountByOrder = endpoint<Total, { settleOrderSn: string }>(
  'remuneration/pay/getSalaryTotalAmountByOrder',
)
/**
 * The three payments take the same body type, so the compiler does not notice if the wrong one is
 * called.
 */
export const paySalaryByMonth = command<SalaryPayment>('remuneration/pay/paySalaryByMonth')
export const paySalaryByProduceOrder = command<SalaryPayment>('remuneration/pay/paySalaryByProduceOrder')
export const paySalaryBySettleOrder = command<SalaryPayment>('remuneration/pay/paySalaryBySettleOrder')

/**
 * A page of registrations with a sum beside it; the sum is optional and must not be counted on.
 */
type RegistrationList = PagedList<WorkTicketReport, { totalAmount?: number }>
export const queryTicketReport = endpoint<
  RegistrationList,
  { workProcessId: number; ticketSn: string },
  Paging
>('order/workTicket/queryTicketReport')
export const queryTicketReportByProduceSn = endpoint<RegistrationList, RegistrationQuery, Paging>(
  'order/workTicket/queryTicketReportByProduceSn',
)
export const queryTicketReportByOrder = endpoint<RegistrationList, WageQuery & { userId: number }, Paging>(
  'order/workTicket/queryTicketReportByOrder',
)
/**
 * Takes the same filter type as `queryTicketReportByProduceSn` but no paging, so what it covers is
 * not limited to the page a user has before him.
 */
export const clearRegistrations = command<RegistrationQuery>(
  'order/workTicket/deleteWorkProcessReportProduce',
)
/**
 * The counterpart of `queryTicketReportByOrder`, with the same filter and again without paging.
 */
export const clearRegistrationsByOrder = command<WageQuery & { userId: number }>(
  'order/workTicket/deleteWorkProcessReportByOrder',
)
export const queryWorkTicketProduceList = listEndpoint<CutBedSummary, { searchKey?: string }>(
  'order/workTicket/queryWorkTicketProduceList',
)
