/** Pieces with which a worker is credited; piece wages are made of nothing else. */
export interface WorkTicketReport {
  id: number
  workProcessId: number
  workProcessName: string
  /** Where it comes from; 0 is a scanned ticket. */
  businessType: number
  /** 4 made with tickets, 7 scrap, 8 defects, 9 repair finished; else ordinary pieces. */
  reportType: number
  settleState: number
  payState: number
  price: number
  /** As registered, and as adjusted since. */
  beforeNumber: number
  number: number
  amount: number
  /** Who lacks `workProcessAllowLook` sees the price once it is settled or paid. */
  isHidePrice?: number
  ticketSn?: string
  bundleSn?: number
  colorName?: string
  sizeName?: string
  bedNumber?: string
  /** Lists of a ticket name the credited worker `businessUser` and who entered it `handler`; others `handler` and `trueHandler`. */
  businessUser?: string
  handler: string
  trueHandler?: string
  businessTime: number
  /** The bookkeeping entry that paid it. */
  businessSn?: string
}
