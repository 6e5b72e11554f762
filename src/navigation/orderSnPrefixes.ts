/*
 * Describes each kind of document as data: its name, its screen, how its number travels and what
 * the user needs to see it. openOrderBySn reads all leading capitals of a number and looks them up
 * here as a whole, so WLCGTH1 finds WLCGTH and not WLCG. Text and route are either fixed or worked
 * out from the record, for kinds where the state or the booked item decides. A new kind needs one
 * entry here and one row in the test beside openOrderBySn.
 */
import { ACCOUNT_ITEM } from '@/common/accountItem'
import type { MenuGate } from './menuGate'
import { rolePermission, type PermissionKey } from '@/common/permissions'
import { ORDER_STATUS } from '@/common/states/productionStates'
import type { RouteName } from './routes'

/** What counts of the row or document that shows a number. */
export interface NumberedRecord {
  /**
   * Compared strictly with numbers for BX and SC: a state given as the text '2' would not count as
   * an expense draft.
   */
  state?: unknown
  /**
   * Compared strictly with the values of ACCOUNT_ITEM; decides name, route and query of JZ.
   */
  businessItem?: unknown
  /**
   * May be a number or numeric text, since bookkeepingText converts it.
   */
  inAmount?: unknown
  /**
   * Used for transfers alone.
   */
  accountId?: unknown
  supplierId?: unknown
  /**
   * Stands in the query of BX in place of the number.
   */
  feeReimbursementOrderId?: unknown
}

/**
 * Only text and route are required. open() fills in the rest: the number goes into the query as
 * `ordersSn`, no right is asked for and no gate applies.
 */
export interface DocumentType {
  /**
   * A function gets an empty record when the caller has none, so it must cope with absent fields.
   */
  text: string | ((record: NumberedRecord) => string)
  /** Without a route the document cannot be opened. */
  route: RouteName | ((record: NumberedRecord) => RouteName | undefined)
  /** Query key of the number, "ordersSn" unless said otherwise; null keeps it out of the query. */
  numberKey?: 'businessSn' | 'backOrdersSn' | null
  /** The number is the param `ordersSn`, beside the query or instead of any. */
  asParam?: 'also' | 'only'
  /**
   * Merged last, so its keys win over the number and over the caller's query. It is not called
   * when `asParam` is 'only'.
   */
  query?: (record: NumberedRecord) => Record<string, unknown>
  /** Any one of several is enough. */
  permission?: PermissionKey | PermissionKey[]
  /**
   * Checked before the permission, so a closed gate ends the opening before any right is asked
   * for.
   */
  gate?: MenuGate
}

const { OPENING_BALANCE, TRANSFER } = ACCOUNT_ITEM
/**
 * Applies to expenses alone; production orders have their own draft state in ORDER_STATUS.
 */
const EXPENSE_DRAFT = 2

/**
 * The opening balance comes first because its name does not depend on the amount. After that the
 * amount gives the direction: item TRANSFER with 8 is '账户转入', with 0 '账户转出'.
 */
function bookkeepingText({ businessItem, inAmount }: NumberedRecord) {
  if (businessItem === OPENING_BALANCE) return '期初余额调整'
  // Converted before the test because the text '0.00' would be truthy by itself. An absent amount
  // becomes NaN and counts as an expense.
  const income = Boolean(Number(inAmount))
  if (businessItem === TRANSFER) return income ? '账户转入' : '账户转出'
  return income ? '收入记账' : '支出记账'
}

const ofSupplier = ({ supplierId }: NumberedRecord) => ({ supplierId })
/**
 * Waiting and finished documents share a screen, and orderType tells it which one it gets: CPDCK1
 * opens with 0, CPCK1 with 1.
 */
const waiting = () => ({ orderType: '0' })
const done = () => ({ orderType: '1' })
/**
 * Shared by WLFL and WLHL, so issue and recovery of material are switched together.
 */
const materialIssue: MenuGate = { sysConfigKey: 'isOpenMaterialIssue', defaultValue: 0 }

/** Every kind of document, by the capital letters that its numbers begin with. */
export const ORDER_SN_PREFIXES: Readonly<Record<string, DocumentType>> = {
  YSJZ: { text: '应收记账', route: 'AccountOrder', numberKey: 'businessSn', permission: 'supplierRecordGet' },
  YFJZ: { text: '应付记账', route: 'AccountOrder', numberKey: 'businessSn', permission: 'supplierRecordGet' },
  JZ: {
    text: bookkeepingText,
    // An opening balance still gets its name, but without a route open() returns early and the
    // user stays where he is.
    route: ({ businessItem }) => (businessItem === OPENING_BALANCE ? undefined : 'KeepAccounts'),
    numberKey: 'businessSn',
    // The account is added for a transfer only; other bookings are opened by their number alone.
    query: ({ businessItem, accountId }) => (businessItem === TRANSFER ? { accountId } : {}),
    permission: 'accountRecordGet',
  },
  FK: {
    text: '付款单',
    route: 'PaymentOrder',
    numberKey: 'businessSn',
    query: ofSupplier,
    permission: 'supplierRecordGet',
  },
  SK: {
    text: '收款单',
    route: 'PaymentOrder',
    numberKey: 'businessSn',
    query: ofSupplier,
    permission: 'supplierRecordGet',
  },
  BX: {
    text: '费用报销',
    // State 2 leads to the editor; any other state, or none, leads to the detail screen.
    route: ({ state }) => (state === EXPENSE_DRAFT ? 'EditExpense' : 'ExpenseDetail'),
    numberKey: null,
    // With `numberKey` null this id is all that the type itself puts into the query, so a record
    // without it leaves the screen nothing to find the expense by.
    query: ({ feeReimbursementOrderId }) => ({ feeReimbursementOrderId }),
    permission: rolePermission.feeReimbursementOrderGet,
  },

  SC: {
    text: '生产单',
    // Both screens get the number as a param. The path of productionDetail has a place for it,
    // that of addPro has not, so there it travels beside the address.
    route: ({ state }) => (state === ORDER_STATUS.DRAFT ? 'addPro' : 'productionDetail'),
    asParam: 'only',
    permission: rolePermission.produceOrderGet,
  },
  SCCK: { text: '生产出库', route: 'AddOutboundOrder' },
  SCRK: { text: '生产入库', route: 'inBoundOrderDetail' },
  WF: {
    text: '工序外发',
    route: 'outsourceDetail',
    asParam: 'only',
    permission: 'outwardOrderGet',
  },
  HX: { text: '工序外发返修', route: 'OutsourceRepairDetail', asParam: 'also' },
  ZJ: { text: '工序外发次品', route: 'finishedInspectionDetail', asParam: 'also' },
  CPFC: { text: '次品返厂', route: 'GoodsReworkDetails' },

  CPDCK: {
    text: '成品待出库',
    route: 'FinishedOutOrderDetail',
    query: waiting,
    permission: 'goodsStoreOutOrderGet',
  },
  CPCK: {
    text: '成品出库',
    route: 'FinishedOutOrderDetail',
    query: done,
    permission: 'goodsStoreOutOrderGet',
  },
  CPDRK: {
    text: '成品待入库',
    route: 'FinishedInOrderDetail',
    query: waiting,
    permission: 'goodsStoreInOrderGet',
  },
  CPRK: { text: '成品入库', route: 'FinishedInOrderDetail', query: done, permission: 'goodsStoreInOrderGet' },
  CPDB: { text: '成品调拨', route: 'AddFinishTransferOrder', permission: 'goodsStoreTransferOrderGet' },
  CPPD: { text: '成品盘点', route: 'AddFinishCheckedOrder', permission: 'goodsStoreOrderGet' },
  CPTH: {
    text: '出库退货',
    route: 'ShipmentReturnDetail',
    asParam: 'also',
    permission: 'goodsRejectOrderGet',
  },

  WLFL: { text: '物料发料', route: 'AddMaterialIssueOrder', gate: materialIssue },
  WLHL: { text: '物料回料', route: 'AddMaterialRecoveryOrder', gate: materialIssue },
  LL: { text: '物料领料', route: 'PickingReturnOrder' },
  TL: { text: '领料退料', route: 'PickingReturnOrder' },
  WLCG: { text: '物料采购', route: 'SubPurchaseOrderDetail', permission: 'materialPurchaseOrderGet' },
  WLCGTH: {
    text: '物料采购退货',
    route: 'PurchaseRetailOrder',
    permission: 'materialPurchaseRefundOrderGet',
  },
  WLRK: { text: '物料入库', route: 'MaterialStoreInOrder', permission: 'materialStoreInOrderGet' },
  WLDRK: { text: '物料入库', route: 'MaterialStoreInOrder', permission: 'materialStoreInOrderGet' },
  WLCK: { text: '物料出库', route: 'MaterialStoreOutOrder', permission: 'materialStoreOutOrderGet' },
  WLDCK: { text: '物料出库', route: 'MaterialStoreOutOrder', permission: 'materialStoreOutOrderGet' },
  WLPD: { text: '物料盘点', route: 'InventoryOrder', permission: 'materialStoreOrderGet' },
  WLDB: { text: '物料调拨', route: 'TransferOrder', permission: 'materialStoreTransferOrderGet' },

  SJKJH: { text: '样衣借还', route: 'NewBorrowOrder' },
  SJKGH: { text: '样衣归还', route: 'NewBorrowOrder', numberKey: 'backOrdersSn' },
}
