/*
 * Loads an order and, for a workProcessId other than 0, the records of that node, and keeps both
 * in one shallow ref from which the returned values are computed. The caller has to start the
 * first load; after that, each return to the kept-alive page loads again.
 */
import { computed, onActivated, onDeactivated, shallowRef } from 'vue'
import { getProduceOrder, type ProduceOrderHead } from '@/areas/production'
import { latestOnly } from '@/common/requests/latestOnly'
import type { OrderNode } from '../record/workProcessNode'
import { getWorkProcessInfo, type NodeRecords } from './nodeDetail.api'
import { reportRecords } from './reportRecords'

interface Shown {
  order: ProduceOrderHead
  node?: OrderNode
  records?: NodeRecords
}

/** What the page of a node shows; whoever comes back to it sees what has changed. */
export function useNodeRecords(ordersSn: string, workProcessId: number) {
  const shown = shallowRef<Shown>()
  const load = latestOnly(
    () =>
      Promise.all([
        getProduceOrder({ query: { ordersSn } }),
        workProcessId ? getWorkProcessInfo({ query: { workProcessId } }) : undefined,
      ]),
    ([{ data: record }, info]) => {
      const node = record.workProcessList.find(({ id }) => id === workProcessId)
      shown.value = { order: record.order, node, records: info?.data }
    },
  )
  // Vue also calls onActivated at the first mount, so without this flag a load would start here
  // besides the caller's own. It stays true after the first departure.
  let hasLeft = false
  onDeactivated(() => (hasLeft = true))
  onActivated(() => (hasLeft ? load() : undefined))

  return {
    load,
    order: computed(() => shown.value?.order),
    node: computed(() => shown.value?.node),
    outwards: computed(() => shown.value?.records?.outWardOrderList ?? []),
    reports: computed(() => {
      const { node, records } = shown.value ?? {}
      return node && records ? reportRecords(records, node.reportType) : []
    }),
    auditorIds: computed(() => shown.value?.records?.auditorIds ?? []),
  }
}
