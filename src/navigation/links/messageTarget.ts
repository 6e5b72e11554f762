import { showToast } from 'vant'
import { endOfDay, startOfDay } from '@/common/dates'
import type { PermissionKey } from '@/common/permissions'
import { checkAuthorityWithToastSync } from '@/store/authority'
import { isOpenToOutside, outsideRecord } from './outsideInput'
import { openScreen, type Destination } from '../router'
import { ROUTES, type RouteName } from '../routes'

type Payload = Record<string, unknown>

/** Asked of messages that name their screen; those that give its path go without. */
const REQUIRED: Partial<Record<RouteName, PermissionKey>> = {
  SubPurchaseOrderDetail: 'materialPurchaseOrderGet',
  PurchaseOrderDetail: 'materialPurchaseOrderGet',
}

/** Messages call them all by the path of the production orders. */
const OTHER_LISTS = new Map<unknown, RouteName>([
  ['OutsourceListContent', 'outsourceList'],
  ['OutsourceRecoverContent', 'OutsourceRecover'],
])

const dayBound = (day: unknown, bound: typeof startOfDay) =>
  typeof day === 'string' && day ? bound(day) : day

/** The order lists take a search, with days as the times that bound them. */
function asSearch(params: Payload): Destination {
  const { dropdownVal, state, recoverState, deliveryTimeBegin, deliveryTimeEnd } = params
  const searchParams = {
    ...params,
    ...(dropdownVal === 'OutsourceListContent'
      ? { recoverState: Number(recoverState ?? 1) }
      : { state: Number(state ?? 2) }),
    deliveryTimeBegin: dayBound(deliveryTimeBegin, startOfDay),
    deliveryTimeEnd: dayBound(deliveryTimeEnd, endOfDay),
  }
  return { params: { searchParams } }
}

const asQuery = (params: Payload): Destination => ({ query: params })

/** Messages that name a path carry params alone; these screens want them in a form of their own. */
const BY_PATH: Partial<Record<RouteName, (params: Payload) => Destination>> = {
  orderList: asSearch,
  ManagementAndAccount: params => ({ query: { dropdownKey: 'SupplierManagement' }, params }),
  nodeDetail: params => ({ params: { ...params, workProcessId: Number(params.workProcessId) } }),
  ReceivingInfo: asQuery,
  DeliveryRecord: asQuery,
  SubPurchaseOrderDetail: asQuery,
  MaterialStoreInOrder: asQuery,
  inBoundOrderDetail: asQuery,
  addStaff: asQuery,
}

function routeAt(path: unknown) {
  return Object.keys(ROUTES)
    .filter(isOpenToOutside)
    .find(name => ROUTES[name].path === path)
}

/** Opens what a message points to: the record in its `msgKeyword`, which names a route or its path. */
export function openMessageTarget(target: unknown) {
  const { name, path, ...payload } = outsideRecord(target)
  const query = outsideRecord(payload.query)
  const params = outsideRecord(payload.params)

  if (name === 'InquiryOrderDetails') {
    void openScreen('PriceInquiryDetail', { query: { inquiryOrderId: query.id } })
  } else if (isOpenToOutside(name)) {
    if (checkAuthorityWithToastSync(REQUIRED[name])) void openScreen(name, { query, params })
  } else if (name) {
    showToast({ message: '此消息类型暂不支持显示详情', duration: 2000 })
  } else {
    const found = routeAt(path)
    const list = found === 'orderList' && OTHER_LISTS.get(params.dropdownVal)
    if (found) void openScreen(list || found, BY_PATH[found]?.(params) ?? { query, params })
  }
}
