/*
 * Runs the rules for lists of nodes on their forms: what a choice of core or reporting way does to
 * other fields, how a node keeps hold of the one it is measured by, and what nodeFault objects to.
 * The rules change the forms in place, so the steps within a test build on each other.
 */
import { expect, it } from 'vitest'
import { newNode, nodesBody, readNodes, type NodeForm } from '../record/nodeForm'
import { NODE_CORE, REPORT_TYPE, type WorkProcessNode } from '../record/workProcessNode'
import { chooseCore, chooseReportType, isStatisticsLocked, nodeFault, updateAppointments } from './nodeRules'

const { CUTTING, WORKSHOP, NONE } = NODE_CORE
const { WHOLE, BY_SKU, PERCENT } = REPORT_TYPE

const node = (workProcessName: string, fields: Partial<WorkProcessNode> = {}): WorkProcessNode => ({
  workProcessName,
  reportType: BY_SKU,
  core: NONE,
  ...fields,
})
const measuredBy = (excessWorkProcessName: string, excessWorkProcessId?: number) =>
  ({ excessType: 'appointWorkProcess', excessWorkProcessName, excessWorkProcessId }) as const

it.each<[what: string, change: (node: NodeForm) => void, expected: Partial<NodeForm>, isLocked: boolean]>([
  [
    'cutting is not held against cut pieces',
    form => chooseCore(form, CUTTING),
    { excessType: 'produceNumber', isShowStatistics: 1, workTicketState: 1 },
    true,
  ],
  [
    'percent has no quantities to show or to scan',
    form => (chooseCore(form, WORKSHOP), chooseReportType(form, PERCENT)),
    { isShowStatistics: 0, workTicketState: 0 },
    true,
  ],
  [
    'a counted node shows them again',
    form => (chooseReportType(form, PERCENT), chooseCore(form, WORKSHOP), chooseReportType(form, WHOLE)),
    { isShowStatistics: 1, workTicketState: 0 },
    true,
  ],
  [
    'any other is up to the user',
    form => (chooseCore(form, WORKSHOP), chooseCore(form, NONE)),
    { isShowStatistics: 0, excessType: 'produceNumber' },
    false,
  ],
])('%s', (_, change, expected, isLocked) => {
  // Starts by SKU, with workTicketState on and the cut quantity as basis. In the last case the
  // basis stays produceNumber, since going back to no core doesn't restore it.
  const [form] = readNodes([node('车缝', { workTicketState: 1, excessType: 'cutBedNumber' })]) as [NodeForm]
  change(form)
  expect(form).toMatchObject(expected)
  expect(isStatisticsLocked(form)).toBe(isLocked)
})

it('follows the node that another one is measured by', () => {
  const nodes = readNodes([
    node('裁床', { id: 1 }),
    node('锁边', { id: 2 }),
    node('车缝', measuredBy('裁床', 1)),
  ])
  const [cutting, edging, sewing] = nodes as [NodeForm, NodeForm, NodeForm]
  cutting.workProcessName = '自动裁床'
  // The link is held by key, so a new name is taken over instead of being reported as a loss.
  expect(updateAppointments(nodes)).toEqual([])
  expect(sewing.appointed?.name).toBe('自动裁床')
  expect(nodesBody(nodes)[2]).toMatchObject({ excessWorkProcessId: 1, excessWorkProcessName: '自动裁床' })

  // Cutting now comes after sewing and can't be its measure any more. The appointment is cleared
  // on the form itself, so nodeFault then complains even about the old order.
  expect(updateAppointments([edging, sewing, cutting])).toEqual(['车缝'])
  expect(nodeFault(nodes)).toBe('请选择工序节点“车缝” 超量处理的指定节点!')
})

it('finds an imported node by its name, and sends the name alone until it is saved', () => {
  const nodes = readNodes([
    node('裁床'),
    node('裁床'),
    node('车缝', measuredBy('裁床')),
    node('包装', measuredBy('整烫')),
  ])
  // Of two nodes with the same name the first is taken. 整烫 is not in the list, but a name that
  // never got a key is kept and not reported.
  expect(updateAppointments(nodes)).toEqual([])
  expect(nodes.map(({ appointed }) => appointed?.key)).toEqual([
    undefined,
    undefined,
    nodes[0]?.key,
    undefined,
  ])
  expect(nodeFault(nodes)).toBeUndefined()
  const [, , sewing, packing] = nodesBody(nodes)
  expect(sewing).toMatchObject({ excessWorkProcessId: undefined, excessWorkProcessName: '裁床' })
  expect(packing).toMatchObject({ excessWorkProcessId: undefined, excessWorkProcessName: '整烫' })
})

it('lets a node that was added and emptied again pass, and no other without a name', () => {
  const added = newNode('template', true)
  expect(nodeFault([added])).toBe('工序节点名称不能为空！')
  // Only with price and limit both empty does a nameless node count as blank and get left out.
  expect(nodeFault([{ ...added, price: '', excessLimit: '' }])).toBeUndefined()
  expect(nodeFault([{ ...added, workProcessName: '裁床' }])).toBe('请选择工序汇报方式！')
})
