import type { NodeForm } from '../record/nodeForm'
import { NODE_CORE, REPORT_TYPE } from '../record/workProcessNode'

const { CUTTING, WORKSHOP, TAIL } = NODE_CORE
const { BY_SKU, PERCENT } = REPORT_TYPE

/** The quantities of these nodes are statistics of their own. */
const isCounted = ({ core }: NodeForm) => core === CUTTING || core === WORKSHOP || core === TAIL

/** The user has no say in whether its quantities are shown. */
export const isStatisticsLocked = (node: NodeForm) =>
  isCounted(node) || node.reportType === PERCENT || !node.reportType

export function chooseReportType(node: NodeForm, reportType: number) {
  node.reportType = reportType
  if (reportType !== BY_SKU) node.workTicketState = 0
  if (reportType === PERCENT) node.isShowStatistics = 0
  else if (isCounted(node)) node.isShowStatistics = 1
}

export function chooseCore(node: NodeForm, core: number) {
  node.core = core
  node.isShowStatistics = isCounted(node) && node.reportType !== PERCENT ? 1 : 0
  if (isCounted(node) && node.excessType === 'cutBedNumber') node.excessType = 'produceNumber'
}

/** The nodes above that its quantities can be held against. */
export const appointable = (nodes: readonly NodeForm[], { key }: NodeForm) =>
  nodes
    .slice(
      0,
      nodes.findIndex(node => node.key === key),
    )
    .filter(({ workProcessName, reportType }) => workProcessName && reportType !== PERCENT)

/** Follows new names and orders; gives the names of the nodes that have lost what they were measured by. */
export function updateAppointments(nodes: readonly NodeForm[]) {
  return nodes.flatMap(node => {
    if (!node.appointed) return []
    const { key, name } = node.appointed
    const found = appointable(nodes, node).find(other =>
      key === undefined ? other.workProcessName === name : other.key === key,
    )
    if (found) Object.assign(node.appointed, { key: found.key, name: found.workProcessName })
    if (found || key === undefined || node.excessType !== 'appointWorkProcess') return []
    node.appointed = undefined
    return node.workProcessName
  })
}

/** Held against the node before, the first one would have no limit at all. */
export function releaseFirst(node: NodeForm | undefined) {
  if (node?.excessType === 'lastWorkProcessNumber') node.excessType = 'produceNumber'
}

/** Why the list cannot begin with this node. */
export function firstPlaceFault(node: NodeForm | undefined) {
  const bases: Partial<Record<NodeForm['excessType'], string>> = {
    lastWorkProcessNumber: '上一节点数',
    appointWorkProcess: '其他节点',
  }
  const basis = node && bases[node.excessType]
  return basis && `该节点超量限制类型为‘${basis}’，不能将该节点移动到第一个节点`
}

/** A node that was added and left as it was. */
const isBlank = ({ workProcessName, price, excessLimit }: NodeForm) =>
  !workProcessName && (price === '' || price === undefined) && excessLimit === ''

/** What keeps nodes of an order or a template from being saved. */
export function nodeFault(nodes: readonly NodeForm[]) {
  const filled = nodes.filter(node => !isBlank(node))
  if (filled.some(({ workProcessName }) => !workProcessName.trim())) return '工序节点名称不能为空！'
  if (filled.some(({ reportType }) => !reportType)) return '请选择工序汇报方式！'
  return appointmentFault(filled)
}

/** The same for those of a style. */
export function styleNodeFault(nodes: readonly NodeForm[]) {
  if (nodes.some(({ workProcessName }) => !workProcessName)) return '生产节点名称不能为空!'
  if (nodes.some(({ reportType }) => !reportType)) return '生产节点汇报方式不能为空!'
  return appointmentFault(nodes)
}

function appointmentFault(nodes: readonly NodeForm[]) {
  const lacking = nodes.findLast(node => {
    const { key, name } = node.appointed ?? {}
    const isThere = key === undefined || appointable(nodes, node).some(other => other.key === key)
    return node.excessType === 'appointWorkProcess' && !(name && isThere)
  })
  return lacking && `请选择工序节点“${lacking.workProcessName}” 超量处理的指定节点!`
}
