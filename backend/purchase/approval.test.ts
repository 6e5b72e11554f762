/*
 * Follows purchases through an approval with two stages: first two people who both have to agree,
 * then the owner. Each test submits a fresh purchase as the buyer, lets various users decide, and
 * compares the state of the purchase, the people with open tasks and the path shown to the user.
 * The nodes are swapped before each test and put back after it.
 */
import { beforeEach, expect, it } from 'vitest'
import { consentFlowTask, getFlowChartPath, PURCHASE_FLOW } from '@/api/flow.api'
import { TODO_TASK_STATE } from '@/areas/workbench/todo/todo.api'
import { PURCHASE_STATE } from '@/areas/purchase/states'
import { materialRecords } from '../books/books'
import { tasks } from '../books/tasks'
import { inContext } from '../company'
import { useBackend } from '../testing'
import { decide, flowNodes } from './approval'
import { purchases, revokePurchase, submitPurchase } from './orders'

useBackend()

const [OWNER, BUYER, ACCOUNTANT, FOLLOWER] = [1, 8, 25, 4]
/**
 * Nodes hold their assignees as JSON text, so the tests have to write them that way too.
 */
const asks = (...assignees: number[]) => JSON.stringify({ assign: [{ type: 3, assignees }] })
const pass = (nextNodeCode: string) => [{ skipType: 'PASS', nextNodeCode }]

beforeEach(() => {
  // Emptied in place, because `flowNodes()` hands out the array that the backend itself reads;
  // `usual` keeps what was in it.
  const usual = flowNodes().splice(0)
  flowNodes().push(
    { nodeCode: 'start::1', nodeName: '提交', skipList: pass('auditAnd::2') },
    {
      nodeCode: 'auditAnd::2',
      nodeName: '会签',
      ext: asks(ACCOUNTANT, FOLLOWER),
      skipList: pass('auditOr::3'),
    },
    { nodeCode: 'auditOr::3', nodeName: '总经理审批', ext: asks(OWNER) },
  )
  // Vitest runs a function returned from `beforeEach` as cleanup after the test.
  return () => void flowNodes().splice(0, Infinity, ...usual)
})

function submit() {
  // Id and number are left out, so that a copy is submitted and the stored purchase stays
  // untouched.
  const { id: _id, ordersSn: _sn, ...fields } = purchases.bySn('WLCG260308')
  const body = { ...fields, supplierName: '', businessTime: new Date(), state: 2 }
  return inContext({ userId: BUYER }, () => submitPurchase(body))
}
const say = (sn: string, userId: number, agrees: boolean, remark = '') =>
  inContext({ userId }, () => decide(sn, agrees, { remark, attachments: [] }))
const stateOf = (sn: string) => purchases.bySn(sn).state
/**
 * Settled and lapsed tasks drop out. A joint stage raises one task per person, hence the
 * flattening.
 */
const asked = (sn: string) =>
  tasks
    .where({ createSourceKey: sn, state: TODO_TASK_STATE.PENDING, isInvalid: 0 })
    .flatMap(({ executorIds }) => executorIds)
const path = async (businessId: string) =>
  (await getFlowChartPath({ body: {}, query: { flowCode: PURCHASE_FLOW, businessId } })).data?.list

it('takes a purchase from one to the next until all have agreed', async () => {
  const sn = submit()
  // The start node is passed at once by whoever submits, so both people of the joint stage are
  // asked straight away.
  expect([stateOf(sn), asked(sn)]).toEqual([PURCHASE_STATE.IN_APPROVAL, [ACCOUNTANT, FOLLOWER]])
  const body = { flowCode: PURCHASE_FLOW, businessId: sn, remark: '', attachments: [] }
  // Called outside `inContext`, this acts as the owner, whose turn has not come yet. The same call
  // succeeds further down.
  await expect(consentFlowTask({ body })).rejects.toThrow('您不是当前审批人')

  say(sn, FOLLOWER, true, '急用')
  // Whoever has decided is no longer among those asked, so nobody can count twice.
  expect(() => say(sn, FOLLOWER, true)).toThrow('您不是当前审批人')
  // One opinion of two leaves the step under way, and it shows only the person still missing.
  expect((await path(sn))?.at(-1)).toMatchObject({ result: 2, users: [{ userId: ACCOUNTANT }] })
  expect(asked(sn)).toEqual([ACCOUNTANT])
  say(sn, ACCOUNTANT, true)
  expect([stateOf(sn), asked(sn)]).toEqual([PURCHASE_STATE.IN_APPROVAL, [OWNER]])
  // Goods are expected only once the last stage has agreed.
  expect(materialRecords.progress(sn).waitIn).toEqual([])

  await consentFlowTask({ body })
  expect([stateOf(sn), asked(sn)]).toEqual([PURCHASE_STATE.WAITING, []])
  expect(materialRecords.progress(sn).waitIn).not.toEqual([])
  expect((await path(sn))?.map(({ title, remark }) => [title, remark])).toEqual([
    ['提交', ''],
    ['会签', '周敏：急用'],
    ['总经理审批', ''],
  ])
  await expect(consentFlowTask({ body })).rejects.toThrow('不在审批中')
})

it('ends with the first refusal, or when the purchase is taken back', async () => {
  const refused = submit()
  // One refusal ends the whole approval, though the other person has not decided.
  say(refused, ACCOUNTANT, false)
  expect([stateOf(refused), asked(refused)]).toEqual([PURCHASE_STATE.REFUSED, []])
  expect(() => say(refused, FOLLOWER, true)).toThrow('不在审批中')

  const revoked = submit()
  say(revoked, FOLLOWER, true, '急用')
  revokePurchase(revoked)
  expect([stateOf(revoked), asked(revoked)]).toEqual([PURCHASE_STATE.REVOKED, []])
  expect(() => say(revoked, ACCOUNTANT, true)).toThrow('不在审批中')
  // The stage that had begun stays because something was said in it. With a single opinion the
  // remark stands without a name.
  expect((await path(revoked))?.map(({ title, remark }) => [title, remark])).toEqual([
    ['提交', ''],
    ['会签', '急用'],
    ['撤销', ''],
  ])
})
