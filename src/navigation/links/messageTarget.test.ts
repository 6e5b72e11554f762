/*
 * Hands message records to openMessageTarget and compares the visit that follows, or the text
 * shown when nothing opens. A record names its screen or gives a path, and path records have their
 * params reshaped for the screen.
 */
import { expect, it } from 'vitest'
import { openMessageTarget } from './messageTarget'
import { arrival, logIn, useEmptyScreens } from '../testing'

useEmptyScreens()

/**
 * A time without an offset is read as local time, while a bare date would mean midnight in UTC.
 */
const time = (text: string) => new Date(text).getTime()

// Without a dropdownVal the order search gets state 2. With 'OutsourceListContent' the same path
// leads to outsourceList, and recoverState '3' becomes 3.
it.each([
  [
    { name: 'InquiryOrderDetails', query: { id: 4 } },
    { name: 'PriceInquiryDetail', query: { inquiryOrderId: 4 }, params: {} },
  ],
  [
    { name: 'PurchaseRetailOrder', query: { ordersSn: 'WLCGTH1' }, params: { from: 'message' } },
    { name: 'PurchaseRetailOrder', query: { ordersSn: 'WLCGTH1' }, params: { from: 'message' } },
  ],
  [
    {
      path: '/production/orderList',
      params: { deliveryTimeBegin: '2027-03-01', deliveryTimeEnd: '2027-03-05' },
    },
    {
      name: 'orderList',
      query: {},
      params: {
        searchParams: {
          state: 2,
          deliveryTimeBegin: time('2027-03-01T00:00'),
          deliveryTimeEnd: time('2027-03-05T23:59:59.999'),
        },
      },
    },
  ],
  [
    { path: '/production/orderList', params: { dropdownVal: 'OutsourceListContent', recoverState: '3' } },
    {
      name: 'outsourceList',
      query: {},
      params: { searchParams: { dropdownVal: 'OutsourceListContent', recoverState: 3 } },
    },
  ],
  [
    { path: '/managementAndaccount', params: { id: 12 } },
    { name: 'ManagementAndAccount', query: { dropdownKey: 'SupplierManagement' }, params: { id: 12 } },
  ],
  [
    { path: '/material/purchaseOrder/subDetail', params: { ordersSn: 'WLCG1', mode: 1 } },
    { name: 'SubPurchaseOrderDetail', query: { ordersSn: 'WLCG1', mode: 1 }, params: {} },
  ],
  [
    { path: '/production/nodeDetail', params: { ordersSn: 'SC1', workProcessId: '8' } },
    { name: 'nodeDetail', query: {}, params: { ordersSn: 'SC1', workProcessId: 8 } },
  ],
  [
    { path: '/production/detail/:ordersSn', params: { ordersSn: 'SC1' } },
    { name: 'productionDetail', query: {}, params: { ordersSn: 'SC1' } },
  ],
])('%o opens its screen', async (target, visit) => {
  // No rights are needed here: SubPurchaseOrderDetail asks for one when a message names it, but
  // not when it is found by path.
  logIn([])
  openMessageTarget(target)
  // toEqual passes over undefined keys, such as the delivery times that the outsource search has
  // without a value.
  expect(await arrival()).toEqual(visit)
})

// A missing right and an unknown name are told to the user; an unknown path or no record at all is
// passed over in silence.
it.each([
  [{ name: 'PurchaseOrderDetail' }, '权限不足，请联系管理员设置「materialPurchaseOrderGet」权限'],
  [{ name: 'NoticeBoard' }, '此消息类型暂不支持显示详情'],
  [{ path: '/noticeBoard' }, ''],
  [null, ''],
])('%o opens nothing and shows "%s"', async (target, shown) => {
  logIn([])
  openMessageTarget(target)
  expect(await arrival()).toMatchObject({ name: 'home' })
  expect(document.body.textContent).toBe(shown)
})
