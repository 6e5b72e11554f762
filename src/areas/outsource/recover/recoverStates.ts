/*
 * Names the two recovery states to choose from, and finds the option of an audit state, undefined
 * if none matches.
 */
import { RECOVER_AUDIT_STATE_OPTIONS } from '@/common/states/outwardStates'
import { RECOVER_STATE } from '../outward'

export const RECOVER_STATES = [
  { value: RECOVER_STATE.OPEN, name: '未结束' },
  { value: RECOVER_STATE.ENDED, name: '结束回收' },
]

export const auditState = (state?: number) => RECOVER_AUDIT_STATE_OPTIONS.find(({ val }) => val === state)
