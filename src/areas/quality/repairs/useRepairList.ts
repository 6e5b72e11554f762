/*
 * Feeds one paged, searched list from two queries, by process or by order, and wraps both kinds of
 * record in rows with a common key. The remembered view decides which query runs, which tabs are
 * offered and which tab comes first, so a change of view has to move the tab or reload. Starting
 * anew goes through begin, which takes the wanted text and returns to the first tab.
 */
import { computed, watch } from 'vue'
import { defaultOrderState } from '@/common/states/documentStates'
import { stateTabs } from '@/kit/list/listTab'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { useRemembered } from '@/kit/useRemembered'
import {
  REPAIR_ORDER_STATUS,
  REPAIR_PROCESS_STATUS,
  repairOrderStates,
  repairTicketStates,
  type RepairOrder,
  type RepairProcessRow,
} from './repair'
import { noRepairFilter, repairConditions, type RepairChoices } from './repairFilter'
import { queryRepairList, queryRepairProcesses, type RepairCounts } from './repairs.api'

/** What there is to do, or the documents that ask for it. */
export const REPAIR_VIEWS = [
  { value: 'process', title: '工序视图' },
  { value: 'order', title: '单据视图' },
] as const
type RepairView = (typeof REPAIR_VIEWS)[number]['value']

/**
 * Either process or order is set, depending on the view that loaded the row.
 */
interface Row {
  key: string
  process?: RepairProcessRow
  order?: RepairOrder
}

export function useRepairList(wanted: () => string | undefined) {
  /** The scan screen counts repairs in the same way. */
  const remembered = useRemembered<{ text: string; value: RepairView }>('GOODS_REPAIR_VIEW_MODE', {
    text: REPAIR_VIEWS[0].title,
    value: REPAIR_VIEWS[0].value,
  })
  const isByOrder = computed(() => remembered.value.value === 'order')
  const firstTab = () => (isByOrder.value ? 0 : REPAIR_PROCESS_STATUS.WAITFINISH)

  const searched = useSearchedList<Row, RepairChoices, RepairCounts, 'key'>(
    noRepairFilter,
    async ({ page, searchKey = '', tab }, choices) => {
      const query = { page, limit: 20 }
      const body = { searchKey, ...repairConditions(choices) }
      if (!isByOrder.value) {
        // The process query goes out without businessItem, whatever the conditions hold for it.
        const { businessItem: _, ...conditions } = body
        const { data } = await queryRepairProcesses({
          body: { ...conditions, workProcessTabState: Number(tab) },
          query,
          hideLoading: true,
        })
        return { data: { ...data, list: data.list.map(process => ({ key: String(process.id), process })) } }
      }
      const { DRAFT, REPAIRING } = REPAIR_ORDER_STATUS
      // Tab 0 is falsy, so it asks for drafts and orders under repair together; another tab asks
      // for its own state alone.
      const states = tab ? [Number(tab)] : [DRAFT, REPAIRING]
      const { data } = await queryRepairList({ body: { ...body, states }, query, hideLoading: true })
      return { data: { ...data, list: data.list.map(order => ({ key: order.ordersSn, order })) } }
    },
    { rowKey: 'key', tab: firstTab() },
  )
  const { tab, list, restart } = searched

  const view = computed({
    get: () => remembered.value.value,
    set(value: RepairView) {
      const text = REPAIR_VIEWS.find(one => one.value === value)?.title ?? ''
      remembered.value = { text, value }
    },
  })
  // By now firstTab answers for the new view. If the tab already has that value, assigning it
  // would change nothing, hence the explicit reload.
  watch(view, () => {
    if (tab.value === firstTab()) void list.reload()
    else tab.value = firstTab()
  })

  const tabs = computed(() =>
    isByOrder.value
      ? stateTabs([...defaultOrderState, ...repairOrderStates], list.extra)
      : stateTabs(repairTicketStates, list.extra),
  )

  function begin() {
    restart(wanted())
    tab.value = firstTab()
  }
  return { ...searched, isByOrder, view, tabs, begin }
}
