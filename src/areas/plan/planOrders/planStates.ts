/*
 * Keeps the states of a plan with their texts and colours, and the rule for which of them still
 * allow production orders. A state added to `PLAN_STATE` needs its row in `planStates` too, or
 * `planState` finds nothing for it.
 */
import type { StateOption } from '@/common/states/documentStates'

export const PLAN_STATE = { DRAFT: 1, WAITING: 2, PRODUCING: 3, FINISHED: 4, REVOKED: 9 } as const

export const planStates: StateOption[] = [
  { val: PLAN_STATE.DRAFT, text: '草稿', color: 'blue' },
  { val: PLAN_STATE.WAITING, text: '待下单', color: 'lightRed' },
  { val: PLAN_STATE.PRODUCING, text: '生产中', color: 'orange' },
  { val: PLAN_STATE.FINISHED, text: '已结束', color: 'green' },
  { val: PLAN_STATE.REVOKED, text: '已撤销', color: 'gray' },
]
/**
 * Undefined when the state is missing or unknown.
 */
export const planState = (state?: number) => planStates.find(({ val }) => val === state)

/** Production orders can be made from it. */
export const isPlanOpen = ({ state }: { state: number }) =>
  state === PLAN_STATE.WAITING || state === PLAN_STATE.PRODUCING
