/*
 * Checks the approval flow in three stages: the walk through the nodes, the people found for each
 * coming step, and the text that the mounted steps show. The first is pure and runs on small
 * hand-made graphs. The second goes through the test backend, whose list of flow nodes is swapped
 * for the time of one call.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { FLOW_RESULT, FLOW_STEP, PURCHASE_FLOW, type FlowNode } from '@/api/flow.api'
import { useUserStore } from '@/store/user'
import { flowNodes } from '#backend/purchase/approval'
import { useBackend } from '#backend/testing'
import ApprovalSteps from './ApprovalSteps.vue'
import { loadComingSteps } from './comingSteps'
import { passedNodes } from './flowNodes'

useBackend()

/**
 * Each further argument becomes a PASS way out, in the order given; without any, the node is a
 * dead end.
 */
const node = (nodeCode: string, ...next: string[]): FlowNode => ({
  nodeCode,
  nodeName: nodeCode,
  skipList: next.map(nextNodeCode => ({ skipType: 'PASS', nextNodeCode })),
})

// In the third case `cc::3` stands before `end::2` among the nodes, yet `end::2` is passed: the
// order of the ways counts, not that of the nodes.
it.each([
  ['nothing without a start', [node('auditOr::1', 'end::2'), node('end::2')], ''],
  [
    'as far as the nodes are known',
    [node('start::1', 'auditOr::2'), node('auditOr::2', 'cc::9')],
    'start::1 auditOr::2',
  ],
  [
    'the first of two ways',
    [node('start::1', 'end::2', 'cc::3'), node('cc::3'), node('end::2')],
    'start::1 end::2',
  ],
  ['a circle once', [node('start::1', 'cc::2'), node('cc::2', 'start::1')], 'start::1 cc::2'],
])('passes %s', (_what, nodes, passed) => {
  expect(
    passedNodes(nodes)
      .map(({ nodeCode }) => nodeCode)
      .join(' '),
  ).toBe(passed)
})

it('tells who will approve: whoever submits, roles and staff', async () => {
  useUserStore().userLoginInfo = { id: 8, name: '刘建国' }
  // Empties the backend's own array in place and keeps what was in it.
  const usual = flowNodes().splice(0)
  const assign = [
    { type: 2, assignees: [99] },
    { type: 4, assignees: ['1'] },
    { type: 3, assignees: ['4', 25, 999] },
  ]
  flowNodes().push(node('start::1', 'auditAnd::2'), {
    ...node('auditAnd::2'),
    ext: JSON.stringify({ assign }),
  })
  const [, audit] = await loadComingSteps(PURCHASE_FLOW)
  // Put back before the expectations, so that a failing one does not leave the altered flow
  // behind.
  flowNodes().splice(0, Infinity, ...usual)
  expect(audit?.type).toBe(FLOW_STEP.AUDIT_AND)
  // 8 is the submitter, and the 99 of that assignment is ignored. The role '1' and the staff
  // member '4' are found although their ids are strings, and 999 is dropped because nobody has it.
  expect(audit?.users?.map(({ userId }) => userId)).toEqual([8, 1, 4, 25])
})

it('says of each step what has come of it', async () => {
  const { APPROVE, AUDIT_OR, COPY } = FLOW_STEP
  const { APPROVED, REJECTED, UNDERWAY } = FLOW_RESULT
  const people = ['陈锦程', '周敏'].map((userName, userId) => ({ userId, userName }))
  const step = { nodeCode: '', title: '审核', businessTime: new Date(2027, 0, 1, 14, 5).getTime() }
  const steps = mount(ApprovalSteps, {
    props: {
      steps: [
        { ...step, type: APPROVE, result: APPROVED, users: [] },
        { ...step, type: COPY, result: APPROVED, users: [] },
        { ...step, type: AUDIT_OR, result: REJECTED, users: people.slice(0, 1), remark: '<b>太贵</b>' },
        { ...step, type: AUDIT_OR, result: UNDERWAY, users: people },
      ],
    },
  })
  await flushPromises()
  // The tags of the remark have to appear as plain text; rendered as markup they would be missing
  // here.
  expect(steps.findAll('ol > li').map(item => item.text().replace(/\s+/g, ' '))).toEqual([
    '审核已同意 01/01 14:05无审批人，自动通过',
    '审核已抄送 01/01 14:05无抄送人',
    '审核或签已拒绝 01/01 14:05陈锦程<b>太贵</b>',
    '审批中...只需一人审批同意陈陈锦程周周敏',
  ])
})
