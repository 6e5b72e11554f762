/*
 * Reads the nodes of a flow definition: which of them a document passes, what type of step each is
 * and who is assigned to it. All three rest on the prefix of `nodeCode`, so 'auditOr::2' is of the
 * kind 'auditOr'.
 */
import { FLOW_STEP, type FlowNode } from '@/api/flow.api'
import { parseJson } from '@/common/requests/parseJson'

export const ASSIGNEE = { SELF: 2, STAFF: 3, ROLE: 4 } as const

/** Who approves at a node: whoever submits, or those with these ids. */
export interface Assignment {
  type?: number
  assignees?: (number | string)[]
}

const STEP_TYPES: Record<string, number> = {
  start: FLOW_STEP.START,
  end: FLOW_STEP.END,
  auditOr: FLOW_STEP.AUDIT_OR,
  auditAnd: FLOW_STEP.AUDIT_AND,
  cc: FLOW_STEP.COPY,
}
const kindOf = ({ nodeCode }: FlowNode) => nodeCode.split('::')[0] ?? ''

/**
 * 0 stands for a kind that the table does not know.
 */
export const stepTypeOf = (node: FlowNode) => STEP_TYPES[kindOf(node)] ?? 0

/** The nodes that a document passes when everybody agrees, each once. */
export function passedNodes(nodes: readonly FlowNode[]) {
  const passed: FlowNode[] = []
  let next = nodes.find(node => kindOf(node) === 'start')
  // Ends at a node without a known successor, or at one already passed, without which a circle
  // would never end.
  while (next && !passed.includes(next)) {
    passed.push(next)
    const code = next.skipList?.find(({ skipType }) => skipType === 'PASS')?.nextNodeCode
    next = nodes.find(({ nodeCode }) => nodeCode === code)
  }
  return passed
}

export function assignmentsOf(node: FlowNode): Assignment[] {
  if (['start', 'end'].includes(kindOf(node))) return []
  // `Object` turns null or undefined into an empty object, which can be destructured.
  const { assign } = Object(parseJson(node.ext)) as { assign?: unknown }
  return Array.isArray(assign) ? assign : []
}
