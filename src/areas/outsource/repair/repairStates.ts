/*
 * Lists the states of a repair order with label and colour, and finds one by its value.
 */
import type { StateOption } from '@/common/states/documentStates'
import { OUTWARD_REPAIR_STATE } from './outwardRepair'

export const outwardRepairStates: StateOption[] = [
  { val: OUTWARD_REPAIR_STATE.WAITING, text: '待修复', color: 'lightRed', sumCountField: 'waitOrderCount' },
  { val: OUTWARD_REPAIR_STATE.FINISHED, text: '已完成', color: 'green' },
  { val: OUTWARD_REPAIR_STATE.REVOKED, text: '撤销', color: 'gray' },
]
/**
 * Gives undefined for a missing or unknown state.
 */
export const outwardRepairState = (state?: number) => outwardRepairStates.find(({ val }) => val === state)
