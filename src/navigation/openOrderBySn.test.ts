/*
 * Runs document numbers through openOrderBySn and compares the screen reached with the prefix
 * table. The first table walks through the prefixes with a full record, once without the needed
 * right and once with it; the second varies the record and adds query and params from the caller.
 * Screens are compared as one string built by opened(), so a failure shows name, query and params
 * together. The last two tables check the names that getOrderType gives and the query that
 * openOrderEditor derives from its mode.
 */
import { expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { getOrderType, openOrderBySn } from './openOrderBySn'
import { openOrderEditor } from './openOrderEditor'
import { ORDER_SN_PREFIXES } from './orderSnPrefixes'
import { arrival, logIn, useEmptyScreens } from './testing'

useEmptyScreens()

/**
 * WLFL and WLHL are gated by this setting: with '1' they open in the first table, with '0' WLFL1
 * stays at home in the second.
 */
function openMaterialIssue(configValue: string) {
  useUserStore().sysConfigList = [{ configKey: 'isOpenMaterialIssue', configValue }]
}

/** As `screen?query#params`. */
async function opened() {
  const { name, query, params } = await arrival()
  // Entries keep their insertion order, so the expected strings also pin the order in which open()
  // merges: number first, then the caller's query, then the type's own.
  const text = (fields: object) => Object.entries(fields).map(([key, value]) => `${key}=${value}`)
  // Both separators are written even when nothing follows, which is why a user who has not moved
  // reads as 'home?#'.
  return `${name}?${text(query).join('&')}#${text(params).join('&')}`
}

/**
 * Number, name, needed right, and the screen as opened() prints it. An empty right means that the
 * type asks for none. Where a type accepts several rights, one of them stands here.
 */
const documents = [
  ['YSJZ1', '应收记账', 'supplierRecordGet', 'AccountOrder?businessSn=YSJZ1#'],
  ['YFJZ1', '应付记账', 'supplierRecordGet', 'AccountOrder?businessSn=YFJZ1#'],
  ['JZ1', '收入记账', 'accountRecordGet', 'KeepAccounts?businessSn=JZ1#'],
  ['FK1', '付款单', 'supplierRecordGet', 'PaymentOrder?businessSn=FK1&supplierId=5#'],
  ['SK1', '收款单', 'supplierRecordGet', 'PaymentOrder?businessSn=SK1&supplierId=5#'],
  ['SC1', '生产单', 'produceOrderGetByPmc', 'productionDetail?#ordersSn=SC1'],
  ['SCCK1', '生产出库', '', 'AddOutboundOrder?ordersSn=SCCK1#'],
  ['SCRK1', '生产入库', '', 'inBoundOrderDetail?ordersSn=SCRK1#'],
  ['CPDCK1', '成品待出库', 'goodsStoreOutOrderGet', 'FinishedOutOrderDetail?ordersSn=CPDCK1&orderType=0#'],
  ['CPCK1', '成品出库', 'goodsStoreOutOrderGet', 'FinishedOutOrderDetail?ordersSn=CPCK1&orderType=1#'],
  ['CPDRK1', '成品待入库', 'goodsStoreInOrderGet', 'FinishedInOrderDetail?ordersSn=CPDRK1&orderType=0#'],
  ['CPRK1', '成品入库', 'goodsStoreInOrderGet', 'FinishedInOrderDetail?ordersSn=CPRK1&orderType=1#'],
  ['CPDB1', '成品调拨', 'goodsStoreTransferOrderGet', 'AddFinishTransferOrder?ordersSn=CPDB1#'],
  ['CPPD1', '成品盘点', 'goodsStoreOrderGet', 'AddFinishCheckedOrder?ordersSn=CPPD1#'],
  ['WLPD1', '物料盘点', 'materialStoreOrderGet', 'InventoryOrder?ordersSn=WLPD1#'],
  ['WLFL1', '物料发料', '', 'AddMaterialIssueOrder?ordersSn=WLFL1#'],
  ['WLHL1', '物料回料', '', 'AddMaterialRecoveryOrder?ordersSn=WLHL1#'],
  ['LL1', '物料领料', '', 'PickingReturnOrder?ordersSn=LL1#'],
  ['TL1', '领料退料', '', 'PickingReturnOrder?ordersSn=TL1#'],
  ['WLCG1', '物料采购', 'materialPurchaseOrderGet', 'SubPurchaseOrderDetail?ordersSn=WLCG1#'],
  ['WLRK1', '物料入库', 'materialStoreInOrderGet', 'MaterialStoreInOrder?ordersSn=WLRK1#'],
  ['WLDRK1', '物料入库', 'materialStoreInOrderGet', 'MaterialStoreInOrder?ordersSn=WLDRK1#'],
  ['WLCK1', '物料出库', 'materialStoreOutOrderGet', 'MaterialStoreOutOrder?ordersSn=WLCK1#'],
  ['WLDCK1', '物料出库', 'materialStoreOutOrderGet', 'MaterialStoreOutOrder?ordersSn=WLDCK1#'],
  ['WLCGTH1', '物料采购退货', 'materialPurchaseRefundOrderGet', 'PurchaseRetailOrder?ordersSn=WLCGTH1#'],
  ['WLDB1', '物料调拨', 'materialStoreTransferOrderGet', 'TransferOrder?ordersSn=WLDB1#'],
  ['WF1', '工序外发', 'outwardOrderGet', 'outsourceDetail?#ordersSn=WF1'],
  ['CPFC1', '次品返厂', '', 'GoodsReworkDetails?ordersSn=CPFC1#'],
  ['CPTH1', '出库退货', 'goodsRejectOrderGet', 'ShipmentReturnDetail?ordersSn=CPTH1#ordersSn=CPTH1'],
  ['HX1', '工序外发返修', '', 'OutsourceRepairDetail?ordersSn=HX1#ordersSn=HX1'],
  ['ZJ1', '工序外发次品', '', 'finishedInspectionDetail?ordersSn=ZJ1#ordersSn=ZJ1'],
  ['SJKJH1', '样衣借还', '', 'NewBorrowOrder?ordersSn=SJKJH1#'],
  ['SJKGH1', '样衣归还', '', 'NewBorrowOrder?backOrdersSn=SJKGH1#'],
  ['BX1', '费用报销', 'feeReimbursementGetByPayee', 'ExpenseDetail?feeReimbursementOrderId=9#'],
] as const

it('has a case for every kind of document', () => {
  // Cuts off the last character, so the numbers above must end in exactly one digit: 'WLCGTH1'
  // gives 'WLCGTH'.
  const prefixes = documents.map(([sn]) => sn.slice(0, -1))
  // Comparing sets works both ways: a new prefix without a row fails, and so does a row whose
  // prefix is not in the table.
  expect(new Set(prefixes)).toEqual(new Set(Object.keys(ORDER_SN_PREFIXES)))
})

it.each(documents)('%s, %s, needs "%s" and opens %s', async (businessSn, text, right, screen) => {
  // One record serves all rows. State 3 is neither an expense draft (2) nor a production draft
  // (1), so BX and SC open their detail screens; inAmount 20 makes JZ income; 5 and 9 turn up in
  // the queries of FK, SK and BX.
  const record = { businessSn, state: 3, inAmount: 20, supplierId: 5, feeReimbursementOrderId: 9 }
  openMaterialIssue('1')
  expect(getOrderType(record)).toBe(text)

  logIn([])
  // Types without a right cannot be refused, so this half is skipped for them. The others must
  // leave the user at home and name the right in the message.
  if (right) {
    openOrderBySn(businessSn, record)
    expect(await opened()).toBe('home?#')
    expect(document.body.textContent).toContain(right)
  }
  logIn([right])
  // The call returns the name at once while the right is still being checked, so the screen has to
  // be awaited through opened().
  openOrderBySn(businessSn, record)
  expect(await opened()).toBe(screen)
})

// The caller passes isFromTL as query and fromPage as param. SC takes its number as a param only,
// so isFromTL is dropped there. JZ1 with item 10 is a transfer and adds accountId=4; with item 1
// it has no route. 'BX' needs no digits, and its number stays out of the query. 'XX1' has an
// unknown prefix, and '1SC' does not begin with a capital, so neither finds a type.
it.each([
  ['SC1', { state: 1 }, 'addPro?#fromPage=audit&ordersSn=SC1'],
  ['SC1', null, 'productionDetail?#fromPage=audit&ordersSn=SC1'],
  ['TL1', {}, 'PickingReturnOrder?ordersSn=TL1&isFromTL=true#fromPage=audit'],
  [
    'JZ1',
    { businessItem: 10, inAmount: 0, accountId: 4 },
    'KeepAccounts?businessSn=JZ1&isFromTL=true&accountId=4#fromPage=audit',
  ],
  ['JZ1', { businessItem: 1 }, 'home?#'],
  [
    'BX',
    { state: 2, feeReimbursementOrderId: 9 },
    'EditExpense?isFromTL=true&feeReimbursementOrderId=9#fromPage=audit',
  ],
  ['WLFL1', {}, 'home?#'],
  ['XX1', {}, 'home?#'],
  ['1SC', {}, 'home?#'],
  ['', {}, 'home?#'],
])('%s of %o, with more from the caller, opens %s', async (sn, record, screen) => {
  // For BX and SC these differ from the rights in the first table, which shows that either one is
  // enough.
  logIn(['produceOrderGet', 'accountRecordGet', 'feeReimbursementGetByCreate'])
  openMaterialIssue('0')
  openOrderBySn(sn, record, { isFromTL: true }, { fromPage: 'audit' })
  expect(await opened()).toBe(screen)
  // An unknown number, a type without a route and a closed gate end before the right is checked,
  // so no message appears.
  expect(document.body.textContent).toBe('')
})

// For JZ the opening balance is decided before the amount is looked at. The text '0.00' counts as
// zero and gives an expense. Unknown and null numbers have an empty name.
it.each([
  [{ businessSn: 'JZ1', businessItem: 1 }, '期初余额调整'],
  [{ businessSn: 'JZ1', businessItem: 10, inAmount: 8 }, '账户转入'],
  [{ businessSn: 'JZ1', businessItem: 10, inAmount: 0 }, '账户转出'],
  [{ businessSn: 'JZ1', inAmount: '0.00' }, '支出记账'],
  [{ businessSn: 'XX1' }, ''],
  [{ businessSn: null }, ''],
])('%o is called "%s"', (record, text) => {
  expect(getOrderType(record)).toBe(text)
})

// A purchase order turns its mode into a number, '1' into 1. The picking order reacts to the
// boolean true alone, so '1' adds nothing, and the inventory order ignores its mode.
it.each([
  ['AddPurchaseOrder', '1', { mode: 1 }],
  ['PickingReturnOrder', true, { isPick: true }],
  ['PickingReturnOrder', '1', {}],
  ['InventoryOrder', 1, {}],
] as const)('the editor %s in mode %s opens with %o', async (name, mode, query) => {
  const params = { material: { id: 6 } }
  openOrderEditor(name, mode, params)
  expect(await arrival()).toEqual({ name, query, params })
})
