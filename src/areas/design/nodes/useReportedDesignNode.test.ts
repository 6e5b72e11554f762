/*
 * Checks the quantities offered for a node against an order whose cutting and sewing are partly
 * reported. It moves from node to node with one composable, so each `choose` must replace the
 * reports of both the node and the one before.
 */
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import type { Quantities } from '@/kit/table/skuQuantities'
import { queryDesignOrderList } from '../orders/designOrders.api'
import { useReportedDesignNode } from './useReportedDesignNode'

useBackend('designNodeReport')

it('fills in what is left, and what the node before has handed on', async () => {
  const { data } = await queryDesignOrderList({ body: { searchKey: 'BD260336' }, query: { page: 1 } })
  const [order] = data.list
  const nodeOf = (name: string) => order?.designNodeList?.find(({ nodeName }) => nodeName === name)
  let typed: Quantities = new Map()
  const { target, load, choose, lines } = useReportedDesignNode(order?.id ?? 0, () => typed)

  // 10 of each SKU are wanted and cut, of which 4 of the first are sewn.
  await load(nodeOf('车版')?.id)
  const [first = 0, second = 0] = lines.value.map(({ skuId }) => skuId)
  expect(target.reportedLines.value).toMatchObject([{ skuId: first, number: 4 }])
  // 10 ordered less 4 sewn leaves 6 of the first SKU; the second is untouched at 10.
  expect([first, second].map(skuId => target.toDo().get(skuId))).toEqual([6, 10])
  expect([first, second].map(skuId => target.handedOn()?.get(skuId))).toEqual([6, 10])

  // Of the others nothing has come yet.
  typed = new Map([[second, 3]])
  await choose(nodeOf('整烫'))
  // Sewing handed on 4 of the first SKU; the second has no report there, so the typed 3 stays.
  expect(target.handedOn()).toEqual(new Map([...typed, [first, 4]]))
  await choose(nodeOf('审版'))
  // The node before counts by SKU but has no reports: an empty map, not undefined.
  expect(target.handedOn()).toEqual(new Map())
  await choose(nodeOf('裁版'))
  expect(target.handedOn()).toBeUndefined()
})
