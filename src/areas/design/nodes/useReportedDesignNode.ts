/*
 * Keeps the node being reported on together with its own reports and those of the node before it,
 * and derives from them the quantities a form can fill in. `load` fetches order lines and nodes,
 * then passes the wanted node to `choose`, which swaps node and reports in one step. The typed
 * numbers stay with the caller and are read through `numbers` when they are needed.
 */
import { computed, shallowRef } from 'vue'
import { REPORT_TYPE, type SkuTarget } from '@/areas/nodes'
import { latestOnly } from '@/common/requests/latestOnly'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { DesignOrderLine } from '../orders/designOrder'
import { getDesignOrder } from '../orders/designOrders.api'
import type { DesignNode, DesignNodeReportRecord } from './designNode'
import { queryDesignOrderReportList, selectDesignNodeList } from './designNodes.api'
import { left, reportedSkus } from './reportedSkus'

async function reportsOn(node: DesignNode | undefined) {
  if (!node) return []
  const { data } = await queryDesignOrderReportList({ query: { designOrderNodeId: node.id } })
  return data.designOrderReportDTOList ?? []
}

/** The node to report on, with what was reported there and on the one before. */
export function useReportedDesignNode(designOrderId: number, numbers: () => Quantities) {
  const lines = shallowRef<DesignOrderLine[]>([])
  const nodes = shallowRef<DesignNode[]>([])
  const node = shallowRef<DesignNode>()
  const reports = shallowRef<{ own: DesignNodeReportRecord[]; before: DesignNodeReportRecord[] }>({
    own: [],
    before: [],
  })

  // Relies on the list being in working order. The first node gives index -1 and an unknown one
  // -2, so both have no node before them.
  const before = (of: DesignNode | undefined) =>
    nodes.value[nodes.value.findIndex(({ id }) => id === of?.id) - 1]
  const nodeBefore = computed(() => before(node.value))
  /** The node comes with its reports: without them, all that was ordered would seem to be left. */
  const choose = latestOnly(
    async (chosen: DesignNode | undefined) => {
      const [own, handedOn] = await Promise.all([reportsOn(chosen), reportsOn(before(chosen))])
      return { chosen, own, before: handedOn }
    },
    ({ chosen, ...found }) => {
      node.value = chosen
      reports.value = found
    },
  )

  const reportedLines = computed(() => reportedSkus(reports.value.own))
  const target: SkuTarget = {
    lines,
    reportedLines,
    isFirst: computed(() => !nodeBefore.value),
    // Counts from what was ordered, whereas `handedOn` counts from what the node before has
    // reported.
    toDo: () => left(lines.value, reportedLines.value),
    handedOn() {
      // Undefined means that the node before doesn't count by SKU or doesn't exist; an empty map
      // means that it does but has reported nothing. With 4 handed on and 1 reported here, 3 are
      // filled in over whatever was typed for that SKU.
      if (nodeBefore.value?.reportType !== REPORT_TYPE.BY_SKU) return undefined
      const handedOn = reportedSkus(reports.value.before)
      // What has not come yet stays as it was typed.
      return handedOn.length
        ? new Map([...numbers(), ...left(handedOn, reportedLines.value)])
        : new Map<number, number>()
    },
  }

  return {
    nodes,
    node,
    lines,
    target,
    choose,
    async load(nodeId?: number) {
      const query = { designOrderId }
      const [order, list] = await Promise.all([getDesignOrder({ query }), selectDesignNodeList({ query })])
      lines.value = order.data.designOrderDtList ?? []
      nodes.value = list.data
      // Comes after `nodes` is set, because `choose` looks up the node before in it. Without a
      // matching id the node becomes undefined and both report lists empty.
      await choose(list.data.find(({ id }) => id === nodeId))
    },
    /** As far as the node was said to be last. */
    progress: computed(() => reports.value.own[0]?.totalReportProgress ?? 0),
  }
}
