/*
 * Lists the tabs over the purchases and translates a chosen tab into query conditions. Tabs for a
 * state carry its value; those for delivery or dates carry numbers below 0, which tabConditions
 * tells apart by sign. Counts beside a tab come from the reply field that sumCountField names.
 */
import { endOfDay, startOfDay } from '@/common/dates'
import type { StateOption } from '@/common/states/documentStates'
import { DELIVERY_STATE, PURCHASE_STATE, purchaseStates } from '../states'
import type { PurchaseQuery } from './purchaseList.api'

/** Tabs that show no state of their own. */
const TAB = { TO_SEND: -1, SENT: -2, TODAY: -3, OVERDUE: -4 } as const
const { DRAFT, WAITING, PART, DONE, REVOKED, IN_APPROVAL, REFUSED } = PURCHASE_STATE

/**
 * A list rather than one option, so that it can be spread or flat-mapped and a state that is not
 * found adds no tab.
 */
const ofState = (state: number): StateOption[] => purchaseStates.filter(({ val }) => val === state)

/** After the tab for all. */
export const PURCHASE_TABS: readonly StateOption[] = [
  ...ofState(DRAFT),
  ...ofState(IN_APPROVAL).map(state => ({ ...state, sumCountField: 'waitAuditCount' })),
  ...ofState(REFUSED),
  { val: TAB.TODAY, text: '今天到', color: 'orange', sumCountField: 'todayOrderCount' },
  { val: TAB.OVERDUE, text: '逾期', color: 'red', sumCountField: 'timeoutOrderCount' },
  { val: TAB.TO_SEND, text: '待发货' },
  { val: TAB.SENT, text: '已发货' },
  ...[WAITING, PART, DONE, REVOKED].flatMap(ofState),
]

/** What a tab asks for: its state, or what is expected or sent on the day of the question. */
export function tabConditions(
  tab: number,
): Pick<PurchaseQuery, 'state' | 'deliverStateSet'> & Partial<PurchaseQuery> {
  const { NOTHING, PART: SOME, ALL } = DELIVERY_STATE
  // Sets no limit; each tab below overrides only what it needs.
  const any = { state: '', deliverStateSet: [] } as const
  if (tab > 0) return { ...any, state: tab }
  if (tab === TAB.TO_SEND) return { ...any, deliverStateSet: [NOTHING, SOME] }
  if (tab === TAB.SENT) return { ...any, deliverStateSet: [ALL] }
  // Worked out at each call, so a page left open past midnight asks for the new day. At 14:05 on
  // 12 March, overdue is measured from 0:00 that day.
  const today = startOfDay(Date.now())
  if (tab === TAB.OVERDUE) return { ...any, timeoutExpectTime: today }
  // Catches 0 and unknown numbers too, which then ask for everything.
  if (tab !== TAB.TODAY) return any
  return { ...any, todayExpectTimeBegin: today, todayExpectTimeEnd: endOfDay(today) }
}
