/*
 * Plays two users who report on the same node from forms loaded at the same time. The first
 * submits and finishes the node; the second must then be stopped, because its submit reloads the
 * node and finds it changed.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { queryDesignOrderList } from '../orders/designOrders.api'
import { NODE_STATE } from './designNode'
import { selectDesignNodeList } from './designNodes.api'
import { useNodeReport } from './useNodeReport'

useEmptyScreens()
useBackend('designNodeReport')
beforeEach(() => logIn(['designNodeReport'], { token: 'T', cid: 7, id: 1 }))

/**
 * The composable is called in the setup of a mounted component, so its watchers and whatever else
 * needs a component instance have one.
 */
function open(orderId: number, nodeId?: number) {
  let report: ReturnType<typeof useNodeReport> | undefined
  mount({
    setup() {
      report = useNodeReport(orderId, nodeId, () => {})
      return () => null
    },
  })
  if (!report) throw new Error('not mounted')
  return report
}

it('shows what a colleague has reported meanwhile before the same pieces count twice', async () => {
  const { data } = await queryDesignOrderList({ body: { searchKey: 'BD260336' }, query: { page: 1 } })
  const id = data.list[0]?.id ?? 0
  const sewing = async () =>
    (await selectDesignNodeList({ query: { designOrderId: id } })).data.find(node => node.nodeName === '车版')
  const nodeId = (await sewing())?.id
  const [first, second] = [open(id, nodeId), open(id, nodeId)]
  await Promise.all([first.load(), second.load()])
  // Filled after loading, since what is left is known only then and a change of node empties the
  // numbers.
  for (const { form, target } of [first, second]) form.numbers = target.toDo()

  first.state.value = NODE_STATE.DONE
  await first.submit()
  await second.submit()
  expect(await sewing()).toMatchObject({ state: NODE_STATE.DONE, sumReportNumber: 120 })
  // The second user chose no state himself, so his form follows the reloaded node.
  expect(second.state.value).toBe(NODE_STATE.DONE)
})
