import { computed, shallowRef } from 'vue'
import { getProduceOrder, type ProduceOrderRecord } from '@/areas/production'
import { accSub, toNumberOrZero } from '@/common/decimals'
import { uniqueArray } from '@/common/lists'
import { latestOnly } from '@/common/requests/latestOnly'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { SubmittedLine } from '../excess/excess'
import { comparedNode, findExcess } from '../excess/findExcess'
import { selectWorkProcessList } from '../record/nodes.api'
import { NODE_CORE, REPORT_TYPE, type OrderNode } from '../record/workProcessNode'
import type { ProduceReport, ReportLine } from './progressReport'
import { queryProduceReportList } from './progressReports.api'
import { reportedBySku, reportedTotal } from './reported'

const skuOf = ({ skuId }: ReportLine) => skuId

/** A node of an order, with all that was reported on it and on the nodes that limit it. */
export function useReportedNode(ordersSn: string) {
  const order = shallowRef<ProduceOrderRecord>()
  const nodes = shallowRef<OrderNode[]>([])
  const node = shallowRef<OrderNode>()
  const reports = shallowRef(new Map<number, ProduceReport[]>())
  /** Stored reports that are being changed do not count beside their new version. */
  const changed = shallowRef<ProduceReport[]>([])

  const query = { ordersSn }
  const loadOrder = async () => void (order.value = (await getProduceOrder({ query })).data)
  const loadNodes = async () => void (nodes.value = (await selectWorkProcessList({ query })).data)

  const nodeBefore = (of: OrderNode) => nodes.value[nodes.value.findIndex(({ id }) => id === of.id) - 1]

  /**
   * Takes a node once all that was reported on it is there. Others report meanwhile: whatever depends on these figures
   * reads them first.
   */
  const read = latestOnly(
    async (of: OrderNode) => {
      const wanted = [of, nodeBefore(of), comparedNode(of, nodes.value)].flatMap(other => other?.id ?? [])
      const found = uniqueArray(wanted).map(async workProcessId => {
        const { data } = await queryProduceReportList({ body: { workProcessId } })
        return [workProcessId, data] as const
      })
      return { of, found: new Map(await Promise.all(found)) }
    },
    ({ of, found }) => {
      node.value = of
      reports.value = found
    },
  )
  const reportsOn = (of: OrderNode | undefined) => reports.value.get(of?.id ?? 0) ?? []

  const standing = computed(() => {
    const ids = changed.value.map(({ id }) => id)
    return reportsOn(node.value).filter(({ id }) => !ids.includes(id))
  })
  /** Of the order; a stored report keeps to those that it has. */
  const lines = computed(() => {
    const all = order.value?.orderGoodsList ?? []
    const stored = new Set(changed.value.flatMap(({ reportGoodsList = [] }) => reportGoodsList.map(skuOf)))
    return stored.size ? all.filter(line => stored.has(line.skuId)) : all
  })
  const reported = computed(() => reportedTotal(standing.value, node.value?.reportType))
  const reportedLines = computed(() => reportedBySku(standing.value))

  /** What remains of a basis; never less than nothing. */
  function remaining(basis: Quantities): Quantities {
    const done = new Map(reportedLines.value.map(({ skuId, number }) => [skuId, number]))
    const left = (skuId: number) => accSub(basis.get(skuId) ?? 0, done.get(skuId) ?? 0)
    return new Map(lines.value.map(({ skuId }) => [skuId, Math.max(0, left(skuId))]))
  }

  return {
    order,
    nodes,
    node,
    changed,
    lines,
    load: () => Promise.all([loadOrder(), loadNodes()]),
    loadOrder,
    loadNodes,
    read,
    reportsOn,
    standing,
    reported,
    reportedLines,
    rest: computed(() => Math.max(0, accSub(node.value?.produceNumber ?? 0, reported.value))),

    /** What is still to be done of each SKU: of the pieces that are cut, if these limit the node. */
    toDo() {
      const cutting = nodes.value.find(({ core }) => core === NODE_CORE.CUTTING)
      // Where cutting is reported as a whole, nobody knows which SKUs are cut.
      const isCutKnown =
        !cutting ||
        cutting.reportType === REPORT_TYPE.BY_SKU ||
        lines.value.some(({ cutBedNumber }) => toNumberOrZero(cutBedNumber))
      const isByCut =
        isCutKnown && node.value?.excessType === 'cutBedNumber' && node.value.core !== NODE_CORE.CUTTING
      const basis = lines.value.map(
        ({ skuId, number, cutBedNumber }) =>
          [skuId, isByCut ? toNumberOrZero(cutBedNumber) : number] as const,
      )
      return remaining(new Map(basis))
    },

    isFirst: computed(() => !node.value || !nodeBefore(node.value)),
    /** What the node before has handed on; nothing where it does not count SKUs. */
    handedOn() {
      const before = node.value && nodeBefore(node.value)
      if (before?.reportType !== REPORT_TYPE.BY_SKU) return undefined
      return remaining(new Map(reportedBySku(reportsOn(before)).map(({ skuId, number }) => [skuId, number])))
    },

    /** What is said against reporting so much more. */
    excess(submitted: readonly SubmittedLine[], total: number) {
      // Its limit may have been changed since it was chosen.
      const now = nodes.value.find(({ id }) => id === node.value?.id)
      if (!now) return undefined
      const { sumNumber = 0, sumCutBedNumber = 0 } = order.value?.order ?? {}
      return findExcess({
        node: now,
        nodes: nodes.value,
        order: { lines: lines.value, sumNumber, sumCutBedNumber },
        reports: standing.value,
        compared: reportsOn(comparedNode(now, nodes.value)),
        lines: submitted,
        total,
      })
    },
  }
}
