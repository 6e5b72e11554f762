import { getWorkProcessInfo, queryNodeAudits } from '@/areas/nodes'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { openOrderBySn } from '@/navigation/openOrderBySn'
import { navigate, whileHere } from '@/navigation/router'

const PRODUCE_ORDER = 1033

/** The screens of documents that no number names, by business type. */
const OPENERS: Record<number, (key: string) => unknown> = {
  17: ordersSn => navigate('RequestOrderDetail', { query: { ordersSn } }),
  19: ordersSn => navigate('PlanOrderDetail', { query: { ordersSn } }),
  33: feeReimbursementOrderId => openOrderBySn('BX', { feeReimbursementOrderId }),
  1030: () => undefined,
  1031: id => navigate('goodsDetail', { query: { id } }),
  1032: () => undefined,
  async 1034(key) {
    const isHere = whileHere()
    const workProcessId = Number(key)
    const { data } = await getWorkProcessInfo({ query: { workProcessId } })
    const { ordersSn } = data.produceOrder
    if (ordersSn && isHere()) await navigate('nodeDetail', { params: { ordersSn, workProcessId } })
  },
  1035: ordersSn => navigate('SubPurchaseOrderDetail', { query: { ordersSn } }),
  async 1052(id) {
    const isHere = whileHere()
    const { data } = await queryNodeAudits({
      body: { id: Number(id) },
      query: { page: 1, limit: 1 },
      hideLoading: true,
    })
    const [audit] = data.list
    if (audit && isHere()) await navigate('ProcessAudit', { query: { state: audit.state, id } })
  },
  1053: ordersSn => navigate('PurchaseOrderDetail', { query: { ordersSn, mode: 0 } }),
  1054(key) {
    const [id, designOrderNodeId] = key.split(':')
    return navigate('DesignOrderNodeDetail', { query: { id, designOrderNodeId } })
  },
  1055: sn => openOrderBySn(sn, { state: ORDER_STATUS.DRAFT }),
  1056: id => navigate('designDetail', { query: { id } }),
  1058: key => navigate('SingleGoodRepairDetail', { query: { dtId: key.split('-')[0] } }),
}

interface TodoSource {
  /** Business type of the document. */
  item: number
  key: string
  /** The kind of task, where it leads to a part of the document. */
  taskName?: string
}

/** Opens the document that a task came from, or on which it is completed. */
export function openTodoSource({ item, key, taskName }: TodoSource) {
  if (item === PRODUCE_ORDER && taskName === '加工费审核')
    return navigate('productionDetail', { params: { ordersSn: key, toProcess: true } })
  const open = OPENERS[item] ?? openOrderBySn
  return open(key)
}

/** Some sources have no screen, and some are gone with their task. */
export function hasTodoSource({
  item,
  taskItem,
  isInvalid,
}: {
  item: number
  taskItem: number
  isInvalid: 0 | 1
}) {
  return item !== 1030 && item !== 1032 && !(isInvalid && (taskItem === 54 || taskItem === 55))
}
