import type { StateOption } from '@/common/states/documentStates'
import type { StoreRecordRow } from './storeRecord'

/** Out of a warehouse, or into one. */
export type Side = 'out' | 'in'

/** The kinds of documents that move material, as records name them. */
export const SOURCE = {
  PURCHASE: 1,
  TRANSFER: 2,
  PICKING: 3,
  PURCHASE_RETURN: 5,
  PICKING_RETURN: 7,
  ISSUE: 22,
  RECOVERY: 27,
} as const

interface SourceKind {
  text: string
  /** Before its number, in lists and in the record. */
  snLabel: string
  label: string
  /** Before the warehouse that a record of it is about. */
  place: string
}

const between = (text: string, noun: string, place: string) => ({
  text,
  snLabel: `${noun}号`,
  label: noun,
  place,
})

export const SOURCE_KINDS: Record<Side, Partial<Record<number, SourceKind>>> = {
  in: {
    [SOURCE.PURCHASE]: between('物料采购', '采购单', '供应商'),
    [SOURCE.TRANSFER]: between('物料调拨', '调拨单', '调拨入库仓'),
    [SOURCE.PICKING_RETURN]: between('领料退料', '退料单', '退料入库仓'),
    [SOURCE.ISSUE]: between('物料发料', '发料单', '收料仓'),
    [SOURCE.RECOVERY]: between('物料回料', '回料单', '收料仓'),
  },
  out: {
    [SOURCE.TRANSFER]: between('物料调拨', '调拨单', '调拨出库仓'),
    [SOURCE.PICKING]: between('领料单', '领料单', '领料出库仓'),
    [SOURCE.PURCHASE_RETURN]: { ...between('采购退货', '退货单', '供应商'), label: '采购退货单' },
    [SOURCE.ISSUE]: { ...between('物料发料', '发料单', '发料仓'), label: '关联单据' },
    [SOURCE.RECOVERY]: { ...between('物料回料', '回料单', '发料仓'), label: '关联单据' },
  },
}

/** These are counted in the unit in which the supplier sells. */
export const isBySupplier = (businessItem: number) =>
  businessItem === SOURCE.PURCHASE || businessItem === SOURCE.PURCHASE_RETURN

/** These travel between our own warehouses and those of factories. */
export const isIssue = (businessItem: number) =>
  businessItem === SOURCE.ISSUE || businessItem === SOURCE.RECOVERY

export const VERB: Record<Side, string> = { in: '入库', out: '出库' }

/** Of pending records: waiting, stored in part, given up, revoked. */
export const PENDING_STATE = { WAITING: 1, PART: 2, ALL: 3, GIVEN_UP: 4, REVOKED: 9 } as const
const POSTED = 2

export const recordStates = (side: Side, done = false): StateOption[] =>
  done
    ? [
        { val: POSTED, text: `已${VERB[side]}`, color: 'green' },
        { val: PENDING_STATE.REVOKED, text: '撤销', color: 'gray' },
      ]
    : [
        { val: PENDING_STATE.WAITING, text: `待${VERB[side]}`, color: 'lightRed' },
        { val: PENDING_STATE.PART, text: `部分${VERB[side]}`, color: 'orange' },
        { val: PENDING_STATE.GIVEN_UP, text: `放弃${VERB[side]}`, color: 'red' },
        { val: PENDING_STATE.REVOKED, text: '撤销', color: 'gray' },
      ]

/** What is posted and stands is there without a tab of its own. */
export const recordTabs = (side: Side, done = false): StateOption[] =>
  recordStates(side, done)
    .filter(({ val }) => !done || val !== POSTED)
    .map(state => ({ ...state, text: state.text.replace(/^(放弃).*/, '$1') }))

/** Which records a tab asks for. What was revoked shows only under its own. */
export function stateOfTab(tab: number, done = false) {
  if (tab) return { state: tab }
  const { WAITING, PART, GIVEN_UP } = PENDING_STATE
  return done ? { state: POSTED } : { stateSet: [WAITING, PART, GIVEN_UP] }
}

/** Of what waits and of what is posted: in base units, and in those of the supplier. */
export const SUM_FIELDS = {
  in: [
    ['sumStoreWinNumber', 'sumPurchaseStoreWinNumber'],
    ['sumStoreInNumber', 'sumPurchaseStoreInNumber'],
  ],
  out: [
    ['sumStoreWoutNumber', 'sumPurchaseStoreWoutNumber'],
    ['sumStoreOutNumber', 'sumPurchaseStoreOutNumber'],
  ],
} as const

/** How much a record in a list is about, and what has become of that. */
export function quantityOf(row: StoreRecordRow, side: Side, done = false) {
  const [base, purchase] = SUM_FIELDS[side][done ? 1 : 0]
  const verb = VERB[side]
  const label = done ? `${verb}数量` : row.state === PENDING_STATE.GIVEN_UP ? `放弃${verb}` : `待${verb}数`
  return { label, number: row[isBySupplier(row.businessItem) ? purchase : base] }
}

/** Who or where a record in a list is about. */
export function placeOf(row: StoreRecordRow, side: Side, mayKnowSuppliers: boolean) {
  const place = SOURCE_KINDS[side][row.businessItem]?.place ?? ''
  if (!isBySupplier(row.businessItem)) return `${place}：${row.storehouseName ?? ''}`
  return mayKnowSuppliers ? `${place}：${row.supplierName ?? ''}` : place
}
