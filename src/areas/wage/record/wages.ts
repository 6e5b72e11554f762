import type { NewBookkeeping } from '@/areas/finance'

/** What the lists of wages ask for; the same is then settled and paid. */
export interface WageQuery {
  /** Of the wages that are no piece wages: 202705. */
  month: string
  businessBeginTime: number
  businessEndTime: number
  /** 0 not settled, 1 in part, 2 all. */
  settleState?: number
  /** 1 enabled, 0 disabled. */
  userState?: number
  departmentIdList?: number[]
  positionIdList?: number[]
  userIds?: number[]
  /** Names, not ids. */
  workProcessNameList?: string[]
  /** Orders or cuts, where wages are settled by these. */
  workTicketVOList?: WageOrder[]
  /** 0 basic wages, 1 settled piece wages. */
  payScopeList?: number[]
}

/** Of the pieces that one worker did on a day or in a month. */
export interface PieceworkQuery extends Partial<WageQuery> {
  userId?: number | string
  /** 1 for a whole month. */
  type?: number | string
  day?: string
  dayString?: string
  /** The bookkeeping entry that paid them. */
  businessSn?: string
}

/** A production order, or with a bed one of its cuts. */
export interface WageOrder {
  produceOrdersSn: string
  orderState?: number
  sumCutBedNumber?: number
  id?: number
  produceBatchSn?: string
  bedNumber?: string
  /** The server wants to hear it of a chosen cut. */
  isCheck?: true
}

/** A cut as it is chosen for wages. */
export type CutBedSummary = WageOrder & { id: number; bedNumber: string }

/** A part of somebody's wages in a month. */
export interface SalaryItem {
  id?: number
  name: string
  /** None where nobody has set it. */
  amount?: number
  userId?: number
  month: string
  /** 1 of the user's own, 0 basic. */
  type: number
  showOrder: number
  payState?: number
  remark?: string
}

export const PIECE_WAGE = '计件工资'

export interface RemunerationItem {
  userDepartmentDTO: { userId: number; userName: string; departmentName?: string }
  totalAmount: number
  settledAmount: number
  unsettledAmount: number
  unpaidAmount: number
  /** None of somebody for whom nothing was set. */
  remunerationItemList?: SalaryItem[]
}

/** Of one worker, who was asked for: not every reply names him. */
export type OwnWages = Omit<RemunerationItem, 'userDepartmentDTO'> & Partial<RemunerationItem>

export interface RemunerationItemSum {
  totalAmount: number
  reckonAmount: number
  settledAmount: number
  unpaidAmount: number
}

export interface WageList {
  remunerationItemDTOList?: RemunerationItem[]
  remunerationItemSumDTO?: RemunerationItemSum
}

/** What somebody earned on a day, or in a month. */
export interface PieceworkDaySummary {
  /** 2027-05-02 or 2027-05. */
  businessTime: string
  number?: number
  bundleNumber?: number
  totalAmount: number
  settledAmount: number
  unpaidAmount: number
}

/** The same for one order or one cut. */
export interface PieceworkOrderSummary {
  produceOrderSn: string
  produceBatchSn?: string
  goodsSn?: string
  goodsName?: string
  /** 0 for what was reported by hand. */
  bedNumber?: string | number
  /** 1 is a production order; others are known by `businessKey`. */
  businessItem: number
  businessKey?: string
  /** Pieces scanned, and reported by hand. */
  workTicketNumber: number
  workProcessNumber: number
  number: number
  bundleNumber: number
  predictAmount: number
  settledAmount: number
  unpaidAmount: number
}

/** A settlement of piece wages. */
export interface SettleOrder {
  settleOrderVO: {
    ordersSn: string
    /** 0 not paid, 1 paid, 2 in part. */
    payState: number
    settleScope: string
    amount: number
    businessTime: number
  }
  handlerName: string
  settleOrderDtList?: {
    goodsSn: string
    produceOrdersSn: string
    produceBatchSn?: string
    bedNumber?: string
    businessTime: number
  }[]
}

export interface SalaryPayment {
  settlementQueryVO: WageQuery | { settleOrderSn: string }
  accountRecordCompanyQueryVO: NewBookkeeping
}

/** Registrations behind one figure. */
export interface RegistrationQuery {
  produceOrdersSn?: string
  businessBeginTime?: number
  businessEndTime?: number
  userId?: number
  workProcessNameList?: string[]
  bedNumber?: string | number
  businessKey?: string
  businessItem?: number
  businessDtId?: number
}
