interface PurchaseTab {
  /** Of `PURCHASE_STATE`; below 0 it goes by what was sent. */
  state: number | ''
  deliverState?: number
  title: string
}

/** The tabs by which other screens open the list of purchases. */
export const PURCHASE_LIST_TABS: readonly PurchaseTab[] = [
  { state: '', title: '全部' },
  { state: 1, title: '草稿' },
  { state: -1, deliverState: 1, title: '待发货' },
  { state: -2, deliverState: 2, title: '已发货' },
  { state: 2, title: '待入库' },
  { state: 3, title: '部分入库' },
  { state: 4, title: '已采购' },
  { state: 9, title: '撤销' },
]
