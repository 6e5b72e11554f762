export const PRODUCE_TYPE = { OWN: 1, SINGLE_PROCESS: 2, OUTSOURCED: 3, BOUGHT: 4 } as const

type Reference =
  | 'storehouse'
  | 'materialStorehouse'
  | 'supplier'
  | 'department'
  | 'manager'
  | 'patternDesigner'
  | 'pmcUser'
  | 'purchaseUser'
  | 'client'

/** What an order points to. The names come with the record and are not sent. */
type References = { [Name in Reference as `${Name}Id`]?: number } & {
  [Name in Reference as `${Name}Name`]?: string
}

/** Milliseconds as it is loaded, a picked day as it is sent, empty for none. */
export type OrderTime = number | Date | ''

/** The head of an order, as it is saved. */
export interface ProduceOrderHeader extends References {
  /** Absent on a new order. */
  ordersSn?: string
  produceBatchSn?: string
  /** Who makes it: see `PRODUCE_TYPE`. */
  type: number
  /** One of the company's own kinds of orders. */
  orderType?: number
  /** The merchandiser; his name is `follower`. */
  followerId?: number
  /** The client's number for the style. */
  customDesignSn?: string
  deliveryTime?: OrderTime
  contractTime?: OrderTime
  /** When an online order was paid. */
  payTime?: OrderTime
  businessTime: OrderTime
  /** What was done to the cloth before. */
  lastProcess?: string
  remark?: string
  onlineSn?: string
  /** Of an order that is bought ready-made. */
  purchasePrice?: number | ''
}

/** The same as it is loaded. */
export interface ProduceOrder extends Omit<
  ProduceOrderHeader,
  'deliveryTime' | 'contractTime' | 'payTime' | 'businessTime'
> {
  id: number
  ordersSn: string
  /** See `ORDER_STATUS`. */
  state: number
  goodsId: number
  goodsSn: string
  goodsName: string
  goodsImgUrl?: string
  orderTypeName?: string
  storehouseType?: number
  follower?: string
  deliveryTime?: number | ''
  contractTime?: number | ''
  payTime?: number | ''
  businessTime: number
  createTime: number
  updateTime: number
  handlerId: number
  handlerName?: string
  /** Of the order that it came from in another system. */
  outerOrdersSn?: string
  /** 1 while nobody may change the bill of material. */
  bomState?: number
  purchaseDescription?: string
  produceDescription?: string
  /** 1 as long as nothing is stored in. */
  storeInState?: number
  /** The linked purchase order in the trade system. */
  isPurchaseOrderSn?: string
}

/** How far one node of an order is. */
export interface NodeProgress {
  id: number
  workProcessName: string
  /** In percent. */
  progress?: number
  /** 2 once it is finished. */
  state?: number
  /** See `NODE_PROGRESS_STATE`. */
  progressState?: number
}

/** An order in lists and pickers, with what its documents add up to. */
export interface ProduceOrderRow extends ProduceOrder {
  sumNumber: number
  sumCutBedNumber: number
  sumStoreInNumber: number
  isCutBed?: boolean
  bedNumbers?: { bedNumber: string }[]
  /** How many purchase orders are linked. */
  purchaseOrderNumber?: number
  /** Faulty pieces that may still go back to the factory. */
  reworkNumber?: number
  /** Of the whole order, in percent. */
  produceProgress?: number
  workProcessList?: NodeProgress[]
}

/** A whole row when it was picked; a document may know no more than the number. */
export type ChosenOrder = Pick<ProduceOrderRow, 'ordersSn'> & Partial<ProduceOrderRow>
