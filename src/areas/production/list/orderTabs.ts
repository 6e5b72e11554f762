/*
 * Builds the tabs above the order list, each with the conditions it adds to a request and the
 * field that holds its count. State tabs are made once from constants; knownTabs picks those that
 * suit the company's switches, and loadTabs adds what has to be fetched. useOrderList shows the
 * known tabs first, replaces them with the loaded ones, and passes them with the latest counts
 * through shownTabs for display.
 */
import { listCustomFields } from '@/api/customFields.api'
import { startOfDay } from '@/common/dates'
import {
  ISSUE_TABS,
  ORDER_STATUS,
  PROCESS_FEE_AUDIT_TABS,
  PRODUCE_ORDER_STATE_TABS,
} from '@/common/states/productionStates'
import type { ListTab } from '@/kit/list/listTab'
import { useUserStore } from '@/store/user'
import type { OrderListQuery } from '../record/orders.api'
import { getProduceOrderTypeList } from '../types/orderTypes.api'

export interface OrderTab {
  value: number | string
  title: string
  /** What the list asks for while it is chosen. */
  query: () => OrderListQuery
  /** Its number in the reply with the counts; without one it shows none. */
  countField?: string
  color?: string
  /** Shows a 0 too. */
  always?: boolean
}

const { DRAFT, WAITACCEPT, REJECTACCEPT, WAITPROCESS, PROCESSING, COMPLETE, WITHDRAW } = ORDER_STATUS
const { OVERDUE, CUTBED, NOCUTBED } = ORDER_STATUS
export const FIRST_TAB = '0'
/** All but those that were revoked or not accepted. */
export const NORMAL = 8888
const ORANGE = '#FA8C16'
const OPEN = [PROCESSING, WAITPROCESS]

/**
 * States without an entry get neither a count nor a color.
 */
const COUNTS: Record<number, [field: string, color: string]> = {
  [OVERDUE]: ['timeoutOrderCount', 'var(--danger)'],
  [WAITACCEPT]: ['waitAcceptCount', '#F37C64'],
  [REJECTACCEPT]: ['rejectAcceptCount', '#F37C64'],
  [WAITPROCESS]: ['produceWaitOrderCount', '#F37C64'],
  [PROCESSING]: ['produceInOrderCount', '#FB9400'],
  [CUTBED]: ['cutBedOrderCount', '#43B085'],
  [NOCUTBED]: ['waitCutBedOrderCount', ORANGE],
}

/**
 * Turns a state tab into conditions. Some tabs are no real state and need conditions of their own;
 * any other code is sent as the state itself.
 */
function stateQuery(code: number | string): OrderListQuery {
  if (code === FIRST_TAB) return { stateList: OPEN }
  // Only orders due before the day began count, so one that is due today is not yet overdue.
  if (code === OVERDUE) return { timeOutDeliveryTime: startOfDay(), stateList: OPEN }
  if (code === CUTBED || code === NOCUTBED) return { isCutBed: code === CUTBED ? 1 : 0 }
  return { state: Number(code) }
}

/**
 * The query stays a function so that the start of the day is worked out at each request, not once
 * when the module loads.
 */
const stateTabs = PRODUCE_ORDER_STATE_TABS.map(({ name, code }): OrderTab => {
  const [countField, color] = COUNTS[Number(code)] ?? []
  return { value: code, title: name, query: () => stateQuery(code), countField, color }
})

/** A tab that the company has beyond the states, which always tells its number. */
const ownTab = (
  value: number | string,
  title: string,
  countField: string | undefined,
  query: OrderListQuery,
): OrderTab => ({ value, title, query: () => query, countField, color: ORANGE, always: true })

/**
 * The last digit of the code is the audit state: a code that ends in 5 asks for
 * processFeeAuditState 5.
 */
const auditTabs = PROCESS_FEE_AUDIT_TABS.map(({ name, code, orderCountField }) =>
  ownTab(code, name, orderCountField, { processFeeAuditState: Number(String(code).slice(-1)) }),
)
const issueTabs = ISSUE_TABS.map(({ name, code, orderCountField }) =>
  ownTab(code, name, orderCountField, code === 'isWaitIssue1' ? { isWaitIssue: 1 } : { isAbleIssue: 1 }),
)

async function typeTabs(): Promise<OrderTab[]> {
  // Asks for one very long page instead of paging, as the tabs are needed together.
  const { data } = await getProduceOrderTypeList({
    body: { category: 1 },
    query: { page: 1, limit: 9999 },
    hideLoading: true,
  })
  return (data.list ?? []).map(({ id, name }) => {
    // Serves as the tab's value and as its key in the counts: id 12 gives 12orderTypeOrderCount.
    const code = `${id}orderTypeOrderCount`
    return ownTab(code, name, code, { orderType: id, stateList: OPEN })
  })
}

/** The states alone, until the company's own tabs are there. */
export function knownTabs(isForSync = false): OrderTab[] {
  const { factoryAffirmProduce } = useUserStore().switches
  const normal = {
    value: NORMAL,
    title: '正常订单',
    query: () => ({ stateList: [DRAFT, ...OPEN, COMPLETE] }),
  }
  // Compared strictly with the tab values, so a code must match in type as well.
  const without: (number | string)[] = [
    ...(factoryAffirmProduce ? [] : [WAITACCEPT, REJECTACCEPT]),
    ...(isForSync ? [DRAFT, COMPLETE, WITHDRAW] : []),
  ]
  // The first state tab stays in front, and the normal orders come right after it.
  const [first, ...others] = stateTabs
  return [...(first ? [first] : []), normal, ...others].filter(({ value }) => !without.includes(value))
}

/** With the tabs of order types, audits, issues, and of the nodes that the company watches. */
export async function loadTabs(isForSync?: boolean): Promise<OrderTab[]> {
  const { processFeeAudit, isOpenMaterialIssue } = useUserStore().switches
  // If either request fails the whole call rejects, and useOrderList keeps the tabs it has.
  const [types, { data }] = await Promise.all([
    typeTabs(),
    listCustomFields({ query: { configKey: 'produceOrderListTab' }, hideLoading: true }),
  ])
  // A new array at each call, so the insertions below leave the shared state tabs alone.
  const tabs = knownTabs(isForSync)
  // Before the states that follow the draft.
  const place = tabs.findIndex(({ value }) => value === DRAFT) + 1 || 2
  tabs.splice(
    place,
    0,
    ...(isOpenMaterialIssue ? issueTabs : []),
    ...(processFeeAudit ? auditTabs : []),
    ...types,
  )
  // showOrder is an index into the list as it stands at that moment, so each insertion moves the
  // later tabs along and the order of the reply matters.
  for (const { id, fieldName, showOrder } of data.customFields ?? []) {
    const query = { currentWorkProcessName: fieldName }
    // The count is found under the bare id: id 7 makes the tab 7custom, counted by the field 7.
    tabs.splice(showOrder, 0, ownTab(`${id}custom`, fieldName, String(id), query))
  }
  return tabs
}

export const shownTabs = (tabs: readonly OrderTab[], counts: Partial<Record<string, number>> = {}) =>
  tabs.map(({ value, title, countField, color, always }): ListTab => {
    // A field that the reply lacks counts as 0, as does every field before the counts arrive.
    const count = countField === undefined ? 0 : Number(counts[countField] ?? 0)
    // A count of 0 is hidden by undefined, except on tabs marked always.
    return { value, title, color, count: count || always ? count : undefined }
  })
