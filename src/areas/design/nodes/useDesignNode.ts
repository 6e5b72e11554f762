/*
 * Holds a design order, its nodes and the records of one chosen node for a view. `load` fetches
 * order and nodes together and then the records; `choose` switches the node and fetches only
 * records.
 */
import { computed, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'
import { orderOfDetail, type DesignOrder } from '../orders/designOrder'
import { getDesignOrder } from '../orders/designOrders.api'
import type { DesignNode } from './designNode'
import { queryDesignOrderReportList, selectDesignNodeList, type DesignNodeRecords } from './designNodes.api'

/** A design order with its nodes, and all that was recorded on one of them. */
export function useDesignNode(designOrderId: number, designOrderNodeId: number) {
  const order = shallowRef<DesignOrder>()
  const nodes = shallowRef<DesignNode[]>([])
  const nodeId = shallowRef(designOrderNodeId)
  const node = computed(() => nodes.value.find(({ id }) => id === nodeId.value))
  const records = shallowRef<DesignNodeRecords>({})

  const readRecords = latestOnly(
    (id: number) => queryDesignOrderReportList({ query: { designOrderNodeId: id } }),
    ({ data }) => (records.value = data),
  )

  async function load() {
    const query = { designOrderId }
    const [detail, list] = await Promise.all([getDesignOrder({ query }), selectDesignNodeList({ query })])
    order.value = orderOfDetail(detail.data)
    // Must be set before the check below: `node` is looked up in this list, so on a first load it
    // would be undefined and no records would be read.
    nodes.value = list.data
    // A task may lead to a node that is gone.
    if (node.value) await readRecords(nodeId.value)
  }

  return {
    order,
    nodes,
    node,
    reports: computed(() => records.value.designOrderReportDTOList ?? []),
    rejects: computed(() => records.value.designOrderDesignNodeRejectList ?? []),
    load,
    choose({ id }: DesignNode) {
      nodeId.value = id
      // Emptied before the request, so that the previous node's records don't stand under the new
      // one while the reply is on its way or if it fails.
      records.value = {}
      return readRecords(id)
    },
  }
}
