import type { NodeLeader } from '@/areas/nodes'
import type { WorkTicketReport } from '@/areas/wage'

/** A bundle of one colour and size, with its printed ticket. */
export interface BundleTicket {
  id: number
  /** Text of up to 20 digits, too long for a number. */
  ticketSn: string
  bundleSn: number
  produceOrdersSn: string
  goodsId: number
  goodsName?: string
  goodsSn?: string
  goodsImgUrl?: string
  skuId: number
  colorId?: number
  colorName?: string
  sizeId?: number
  sizeName?: string
  sizeShowOrder?: number
  skuBarCode?: string
  number: number
  /** As it was adjusted; 0 or `number` when it never was. */
  afterNumber?: number
  lendPackageUserId?: number
  lendPackageUserName?: string
  /** Somebody has taken the bundle. */
  lendPackageState?: boolean
  /** Whether the user may report on it. */
  hasWorkProcessReportPermission?: boolean
}

/** One ticket where those of a cut are chosen for a process. */
export interface ListedTicket extends BundleTicket {
  /** Pieces to be registered, and those that are. */
  totalNumber: number
  workProcessTicketReportNumber?: number
}

/** One cut of a production order: a bed. */
export interface CutBed {
  id: number
  bedNumber: string
  produceOrdersSn: string
  produceBatchSn?: string
  businessTime: number
  /** Who entered it. */
  handler?: string
  /** Who cut it. */
  cutBedUserList?: string[]
  sumCutBedNumber: number
  /** Of the order: see `ORDER_STATUS`. */
  orderState?: number
  goodsSn?: string
}

/** Pieces of one colour and size in a cut. */
export interface CutSku {
  colorId: number
  colorName: string
  sizeId: number
  sizeName: string
  sizeShowOrder?: number
  totalNumber: number
}

export interface CutDetail extends CutBed {
  workTicketGoodsList: BundleTicket[]
}

/** A cut among those of its order; its pieces are told by its lines alone. */
export interface OrderCut extends Omit<CutBed, 'sumCutBedNumber'> {
  workTicketGoodsList: CutSku[]
}

/** A process of the order, as far as one ticket has come in it. */
export interface TicketWorkProcess {
  id: number
  workProcessName: string
  price?: number
  isHidePrice?: number
  leaders?: NodeLeader[]
  /** Pieces that are reported, and that there are to report. */
  ticketReportNumber: number
  ticketTotalReportNumber: number
  /** Pieces that wait for repair. */
  repairNoFinishNumber?: number
  workTicketReportList?: WorkTicketReport[]
  /** While there is one registration at most. */
  ticketReportBusinessUser?: string
  hasWorkProcessEditPermission?: boolean
}

export interface ScannedTicket {
  workTicket?: Pick<CutBed, 'id' | 'bedNumber' | 'sumCutBedNumber' | 'orderState'> & {
    sumProduceNumber: number
    produceOrderDeliveryTime?: number | ''
    /** The ticket alone, which also names the order. */
    workTicketGoodsList: BundleTicket[]
  }
  workProcessList?: TicketWorkProcess[]
  /** Payments that hold registrations of this ticket. */
  accountRecordBusinessSnList?: string[]
}

/** A ticket as it is made. */
export type NewTicket = Pick<
  BundleTicket,
  'ticketSn' | 'bundleSn' | 'produceOrdersSn' | 'goodsId' | 'skuId'
> &
  Partial<Pick<BundleTicket, 'colorId' | 'colorName' | 'sizeId' | 'sizeName'>> & {
    /** Some forms send it as it was typed. */
    number: number | string
    bundleNumber: 1
    /** Where it stood in the table of cuts. */
    field?: string
    sizeField?: string
    record?: number
  }

export interface CutSave {
  workTicket: {
    bedNumber: string | number
    produceOrdersSn: string
    businessTime: number
    handlerId?: number
  }
  workTicketGoodsList: NewTicket[]
  cutBedUserIds: number[]
  /** 1 finishes the cutting node. */
  isWorkProcessFinish: number
  /** The user has seen the warning that it is too much. */
  continueReport: boolean
}

/** How the number of a ticket was adjusted: 1 the finished pieces, 2 the cut ones. */
export interface TicketAdjustment {
  id: number
  type: number
  beforeNumber: number
  afterNumber: number
  remark?: string
  handlerName: string
  businessTime: number
}
