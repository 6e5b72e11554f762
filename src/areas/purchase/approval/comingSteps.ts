import { FLOW_STEP, getFlowDefinition, type FlowNode, type FlowStep } from '@/api/flow.api'
import { queryRoleList, queryStaffList } from '@/areas/account'
import { parseJson } from '@/common/requests/parseJson'
import { useUserStore } from '@/store/user'

const ASSIGNEE = { SELF: 2, STAFF: 3, ROLE: 4 } as const

/** Who approves at a node: whoever submits, or those with these ids. */
interface Assignment {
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

/** The nodes that a document passes when everybody agrees, each once. */
export function passedNodes(nodes: readonly FlowNode[]) {
  const passed: FlowNode[] = []
  let next = nodes.find(node => kindOf(node) === 'start')
  while (next && !passed.includes(next)) {
    passed.push(next)
    const code = next.skipList?.find(({ skipType }) => skipType === 'PASS')?.nextNodeCode
    next = nodes.find(({ nodeCode }) => nodeCode === code)
  }
  return passed
}

function assignmentsOf(node: FlowNode): Assignment[] {
  if (['start', 'end'].includes(kindOf(node))) return []
  const { assign } = Object(parseJson(node.ext)) as { assign?: unknown }
  return Array.isArray(assign) ? assign : []
}

const everybody = { body: {}, query: { page: 1, limit: 9999 }, hideLoading: true }

/** The steps that a document will take in the flow, were it submitted now, with who approves at each. */
export async function loadComingSteps(flowCode: string): Promise<FlowStep[]> {
  const { data } = await getFlowDefinition({ query: { flowCode }, hideLoading: true })
  const nodes = passedNodes(data?.defInfo?.nodeList ?? [])
  const names = (type: number) => nodes.flatMap(assignmentsOf).some(assignment => assignment.type === type)
  const [roles, staff] = await Promise.all([
    names(ASSIGNEE.ROLE) ? queryRoleList(everybody) : undefined,
    names(ASSIGNEE.STAFF) ? queryStaffList(everybody) : undefined,
  ])

  const { id = 0, name = '' } = useUserStore().userLoginInfo
  const sources: Record<number, { id: number; name: string }[] | undefined> = {
    [ASSIGNEE.ROLE]: roles?.data.list,
    [ASSIGNEE.STAFF]: staff?.data.list,
  }
  function peopleOf({ type = 0, assignees = [] }: Assignment) {
    if (type === ASSIGNEE.SELF) return [{ id, name }]
    const ids = new Set(assignees.map(String))
    return (sources[type] ?? []).filter(person => ids.has(String(person.id)))
  }
  return nodes.map(node => ({
    nodeCode: node.nodeCode,
    title: node.nodeName,
    type: STEP_TYPES[kindOf(node)] ?? 0,
    users: assignmentsOf(node)
      .flatMap(peopleOf)
      .map(person => ({ userId: person.id, userName: person.name })),
  }))
}
