/*
 * Forecasts the approval of a document from the definition of its flow. The nodes on the way are
 * worked out first, since they decide which lists of people are needed; then each node is turned
 * into a step with its approvers filled in from those lists.
 */
import { getFlowDefinition, type FlowStep } from '@/api/flow.api'
import { QUIET } from '@/api/orNothing'
import { queryRoleList, queryStaffList } from '@/areas/account'
import { useUserStore } from '@/store/user'
import { ASSIGNEE, assignmentsOf, passedNodes, stepTypeOf, type Assignment } from './flowNodes'

/**
 * One page of 9999 stands for the whole list; an entry beyond it would be missing from the steps.
 */
const everybody = { body: {}, query: { page: 1, limit: 9999 }, ...QUIET }

/** The steps that a document will take in the flow, were it submitted now, with who approves at each. */
export async function loadComingSteps(flowCode: string): Promise<FlowStep[]> {
  const { data } = await getFlowDefinition({ query: { flowCode }, ...QUIET })
  const nodes = passedNodes(data?.defInfo?.nodeList ?? [])
  // A list is fetched only if some node on the way refers to it.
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
    // The definition may hold ids as 4 or '4', so both sides are compared as strings. Ids without
    // a match drop out.
    const ids = new Set(assignees.map(String))
    return (sources[type] ?? []).filter(person => ids.has(String(person.id)))
  }
  // For a role, `userId` and `userName` are those of the role, not of a person in it.
  return nodes.map(node => ({
    nodeCode: node.nodeCode,
    title: node.nodeName,
    type: stepTypeOf(node),
    users: assignmentsOf(node)
      .flatMap(peopleOf)
      .map(person => ({ userId: person.id, userName: person.name })),
  }))
}
