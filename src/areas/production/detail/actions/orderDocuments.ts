/*
 * Opens the pages for documents that follow an order, handing over what they need from it as query
 * or params. `buyMaterial` and `storeIn` check the order first and may end without navigating; the
 * others go straight on. The storehouse for a purchase travels through the default config store
 * instead, so it must be set before the page opens.
 */
import { ORDER_STATUS, PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { navigate, whileHere } from '@/navigation/router'
import { alert, confirm } from '@/platform/dialogs'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'
import { loadProduceOrder } from '../../record/loadProduceOrder'
import type { ProduceOrderHead } from '../../record/orderParts'
import { PRODUCE_TYPE } from '../../record/produceOrder'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'

/** What documents of other areas take over from an order. */
const sourceOf = ({ ordersSn, produceBatchSn, goodsSn, ...order }: ProduceOrderHead) => ({
  businessSn: ordersSn,
  produceBatchSn,
  goodsSn,
  materialStorehouseId: order.materialStorehouseId,
  materialStorehouseName: order.materialStorehouseName,
})

export const issueMaterial = (order: ProduceOrderHead) =>
  navigate('AddMaterialIssueOrder', { query: sourceOf(order) })
export const recoverMaterial = (order: ProduceOrderHead) =>
  navigate('AddMaterialRecoveryOrder', { query: sourceOf(order) })
export const pickMaterial = (order: ProduceOrderHead) =>
  navigate('PickingReturnOrder', { query: { isPick: true, ...sourceOf(order) } })

export async function buyMaterial(order: ProduceOrderHead) {
  // Nothing new can follow a revoked order.
  if (order.state === ORDER_STATUS.WITHDRAW) return
  const { ordersSn, produceBatchSn, materialStorehouseId, materialStorehouseName } = order
  // A missing or zero `bomState` counts as not locked. With the switch off, or the BOM locked, the
  // purchase goes on without a question.
  const isOpen = useUserStore().switches.bomLockRemindBypurchase && !order.bomState
  const question = {
    message: '该物料BOM需求未锁定，是否继续采购？',
    confirmButtonText: '继续采购',
    cancelButtonText: '关闭',
  }
  if (isOpen && !(await confirm(question))) return
  // Set after the question, so that declining leaves the earlier storehouse in place.
  useDefaultConfigStore().prodStoreHouse = {
    storehouseId: materialStorehouseId,
    storehouseName: materialStorehouseName,
  }
  const orders = { ordersSnList: [ordersSn], produceBatchSnList: [{ ordersSn, produceBatchSn }] }
  await navigate('AddPurchaseOrder', { query: { isProAdd: true, mode: 0, ...orders } })
}

/** A single process of the order goes to a factory. */
export const sendOut = ({ ordersSn }: ProduceOrderHead) =>
  navigate('outsourceProcess', { params: { ordersSn, workProcessId: 0 } })

/** Orders that are older than the audit of fees have none. */
const isAgreed = ({ processFeeAuditInfo: fee }: ProduceOrderRecord) =>
  !fee || fee.state === PROCESS_FEE_AUDIT_STATE.PASS

export async function storeIn(record: ProduceOrderRecord) {
  const { order } = record
  // Orders of other types skip the check and are not loaded again. An outsourced one without fee
  // information counts as agreed.
  const isWaiting = order.type === PRODUCE_TYPE.OUTSOURCED && !isAgreed(record)
  // Has to be taken before the load is awaited: it refers to the page where storing in began, and
  // is asked afterwards so that a user who has since left is not pulled away.
  const isHere = whileHere()
  // Somebody may have agreed to it since the page was loaded.
  if (isWaiting && !isAgreed(await loadProduceOrder(order.ordersSn)))
    return alert({ title: '无法入库', message: '加工费未审核通过，无法入库' })
  if (isHere()) await navigate('inBoundOrderEdit', { params: { selectedOrdersSn: order.ordersSn } })
}

export const openStoreIns = (order: ProduceOrderHead) =>
  navigate('InBoundOrderList', { params: { selectedOrdersSn: getProduceOrdersSn(order) } })

/** The lists in which a sum is explained, by its field. */
export function documentsOf(order: ProduceOrderHead): Record<string, () => unknown> {
  const query = { searchKey: getProduceOrdersSn(order), fromPage: 'ProductDetail' }
  // A field without a list here yields undefined, which the `Record<string, …>` type does not
  // reveal, so check before calling.
  return {
    storeInNumber: () => openStoreIns(order),
    outNumber: () => navigate('OutboundOrder', { query }),
    reworkNumber: () => navigate('GoodsRework', { query }),
  }
}
