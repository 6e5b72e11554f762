import { expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { getOrderType, openOrderBySn } from './openOrderBySn'
import { openOrderEditor } from './openOrderEditor'
import { ORDER_SN_PREFIXES } from './orderSnPrefixes'
import type { RouteName } from './routes'
import { arrival, logIn, useEmptyScreens } from './testing'

useEmptyScreens()

const SN = '240815001'
const HOME = { name: 'home', query: {}, params: {} }

type Fields = Record<string, unknown>
type Key = 'ordersSn' | 'businessSn' | 'backOrdersSn'

/** Where the number arrives, and what else the query holds. */
const documents: [string, string, RouteName, right: string, query: Key | '', params?: Key, more?: Fields][] =
  [
    ['YSJZ', '应收记账', 'AccountOrder', 'supplierRecordGet', 'businessSn'],
    ['YFJZ', '应付记账', 'AccountOrder', 'supplierRecordGet', 'businessSn'],
    ['JZ', '收入记账', 'KeepAccounts', 'accountRecordGet', 'businessSn'],
    ['FK', '付款单', 'PaymentOrder', 'supplierRecordGet', 'businessSn', undefined, { supplierId: 5 }],
    ['SK', '收款单', 'PaymentOrder', 'supplierRecordGet', 'businessSn', undefined, { supplierId: 5 }],
    ['SC', '生产单', 'productionDetail', 'produceOrderGetByPmc', '', 'ordersSn'],
    ['SCCK', '生产出库', 'AddOutboundOrder', '', 'ordersSn'],
    ['SCRK', '生产入库', 'inBoundOrderDetail', '', 'ordersSn'],
    [
      'CPDCK',
      '成品待出库',
      'FinishedOutOrderDetail',
      'goodsStoreOutOrderGet',
      'ordersSn',
      undefined,
      { orderType: '0' },
    ],
    [
      'CPCK',
      '成品出库',
      'FinishedOutOrderDetail',
      'goodsStoreOutOrderGet',
      'ordersSn',
      undefined,
      { orderType: '1' },
    ],
    [
      'CPDRK',
      '成品待入库',
      'FinishedInOrderDetail',
      'goodsStoreInOrderGet',
      'ordersSn',
      undefined,
      { orderType: '0' },
    ],
    [
      'CPRK',
      '成品入库',
      'FinishedInOrderDetail',
      'goodsStoreInOrderGet',
      'ordersSn',
      undefined,
      { orderType: '1' },
    ],
    ['CPDB', '成品调拨', 'AddFinishTransferOrder', 'goodsStoreTransferOrderGet', 'ordersSn'],
    ['CPPD', '成品盘点', 'AddFinishCheckedOrder', 'goodsStoreOrderGet', 'ordersSn'],
    ['WLPD', '物料盘点', 'InventoryOrder', 'materialStoreOrderGet', 'ordersSn'],
    ['WLFL', '物料发料', 'AddMaterialIssueOrder', '', 'ordersSn'],
    ['WLHL', '物料回料', 'AddMaterialRecoveryOrder', '', 'ordersSn'],
    ['LL', '物料领料', 'PickingReturnOrder', '', 'ordersSn'],
    ['TL', '领料退料', 'PickingReturnOrder', '', 'ordersSn'],
    ['WLCG', '物料采购', 'SubPurchaseOrderDetail', 'materialPurchaseOrderGet', 'ordersSn'],
    ['WLRK', '物料入库', 'MaterialStoreInOrder', 'materialStoreInOrderGet', 'ordersSn'],
    ['WLDRK', '物料入库', 'MaterialStoreInOrder', 'materialStoreInOrderGet', 'ordersSn'],
    ['WLCK', '物料出库', 'MaterialStoreOutOrder', 'materialStoreOutOrderGet', 'ordersSn'],
    ['WLDCK', '物料出库', 'MaterialStoreOutOrder', 'materialStoreOutOrderGet', 'ordersSn'],
    ['WLCGTH', '物料采购退货', 'PurchaseRetailOrder', 'materialPurchaseRefundOrderGet', 'ordersSn'],
    ['WLDB', '物料调拨', 'TransferOrder', 'materialStoreTransferOrderGet', 'ordersSn'],
    ['WF', '工序外发', 'outsourceDetail', 'outwardOrderGet', '', 'ordersSn'],
    ['CPFC', '次品返厂', 'GoodsReworkDetails', '', 'ordersSn'],
    ['CPTH', '出库退货', 'ShipmentReturnDetail', 'goodsRejectOrderGet', 'ordersSn', 'ordersSn'],
    ['HX', '工序外发返修', 'OutsourceRepairDetail', '', 'ordersSn', 'ordersSn'],
    ['ZJ', '工序外发次品', 'finishedInspectionDetail', '', 'ordersSn', 'ordersSn'],
    ['SJKJH', '样衣借还', 'NewBorrowOrder', '', 'ordersSn'],
    ['SJKGH', '样衣归还', 'NewBorrowOrder', '', 'backOrdersSn'],
    [
      'BX',
      '费用报销',
      'ExpenseDetail',
      'feeReimbursementGetByPayee',
      '',
      undefined,
      { feeReimbursementOrderId: 9 },
    ],
  ]

it('knows every kind of document', () => {
  expect(documents.map(([prefix]) => prefix).toSorted()).toEqual(Object.keys(ORDER_SN_PREFIXES).toSorted())
})

it.each(documents)(
  '%s is %s and opens %s with the right "%s"',
  async (prefix, text, name, right, ...rest) => {
    const [queryKey, paramKey, more] = rest
    const sn = prefix + SN
    const record = { businessSn: sn, state: 3, inAmount: 20, supplierId: 5, feeReimbursementOrderId: 9 }
    expect(getOrderType(record)).toBe(text)

    logIn([])
    useUserStore().sysConfigList = [{ configKey: 'isOpenMaterialIssue', configValue: '1' }]
    if (right) {
      openOrderBySn(sn, record)
      expect(await arrival()).toEqual(HOME)
      expect(document.body.textContent).toContain('权限不足')
    }
    logIn([right])
    openOrderBySn(sn, record)
    expect(await arrival()).toEqual({
      name,
      query: { ...(queryKey && { [queryKey]: sn }), ...more },
      params: paramKey ? { [paramKey]: sn } : {},
    })
  },
)
