/*
 * Checks the statistics of an order from one shared set of nodes: first which columns appear and
 * in what order, then the figures per row and their sums.
 */
import { expect, it } from 'vitest'
import type { OrderNode } from '@/areas/nodes'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { orderStatisticsColumns } from './orderStatisticsColumns'
import { statistics } from './statisticsRows'

/**
 * `showOrder` serves as the id too, and figures are kept under name plus id, so 埋夹 with 4 is found
 * as 埋夹4.
 */
const node = (workProcessName: string, showOrder: number, more: Partial<OrderNode> = {}): OrderNode => ({
  id: showOrder,
  ordersSn: 'SC1',
  state: 1,
  workProcessName,
  showOrder,
  core: 1,
  reportType: 2,
  isShowStatistics: 1,
  ...more,
})
/**
 * Listed out of working order on purpose, so that sorting shows. 绣花 is switched off for statistics
 * and 洗水 has reportType 3; neither gets a column.
 */
const nodes = [
  node('整烫', 5),
  node('包装', 6, { core: 5 }),
  node('松布', 0),
  node('验布', 1, { reportType: 1, sumTotalReportNumber: 30 }),
  node('裁床', 2, { core: 2 }),
  node('埋夹', 4, {
    core: 4,
    sumReportNumber: 11,
    sumSkuReportNumberList: [{ skuId: 1, sumSkuReportNumber: 8 }],
  }),
  node('绣花', 3, { isShowStatistics: 0 }),
  node('洗水', 7, { reportType: 3 }),
]
const nodeTitles = (of: readonly OrderNode[]) => {
  const titles = orderStatisticsColumns(of).map(({ title }) => title)
  // Cuts out the titles between two fixed columns, where the node columns stand.
  return titles.slice(titles.indexOf('领料预裁数') + 1, titles.indexOf('生产入库数')).join(' ')
}

it('puts the nodes around the cut in the order in which they are worked on', () => {
  expect(nodeTitles(nodes)).toBe('松布 验布 实裁数 车间数 整烫 尾部数')
  // Without a cutting node there is nothing to stand before, so 松布 and 验布 move behind the fixed
  // 实裁数 and 车间数.
  expect(nodeTitles(nodes.filter(({ core }) => core !== 2))).toBe('实裁数 车间数 松布 验布 整烫 尾部数')
  expect(nodeTitles([node('裁床', 0, { core: 2, isShowStatistics: 0 })])).toBe('')
})

it('tells what each node has reported, and sums what is shown', () => {
  const order = { sumNumber: 20, sumCutBedNumber: 18 } as ProduceOrderRecord['order']
  const orderGoodsList = [
    { skuId: 1, goodsId: 1, number: 20, cutBedNumber: 18, outNumber: 5 },
    { skuId: 2, goodsId: 1, number: 0, outNumber: 2 },
  ]
  const of = (cut: number, withUnordered: boolean) =>
    statistics(
      { order, orderGoodsList },
      nodes.map(node => (node.core === 2 ? { ...node, reportType: cut } : node)),
      withUnordered,
    )
  const { rows, sums } = of(2, false)
  // The second row has number 0 and is left out. 验布 has no figure per row, hence '-', yet its
  // total of 30 is summed; 埋夹 shows 8 in the row but 11 in the sum, which comes from the node.
  expect(rows).toMatchObject([{ cutBedNumber: 18, 埋夹4: 8, 整烫5: 0, 验布1: '-' }])
  expect(sums).toMatchObject({ number: 20, cutBedNumber: 18, outNumber: 5, 埋夹4: 11, 验布1: 30 })
  // With unordered rows included, the second one adds its 2 to the 5.
  expect(of(2, true).sums).toMatchObject({ outNumber: 7 })
  // Cutting reported with type 1 blanks the row but keeps the sum of 18; type 3 blanks the sum as
  // well.
  expect(of(1, false)).toMatchObject({ rows: [{ cutBedNumber: '\\' }], sums: { cutBedNumber: 18 } })
  expect(of(3, false).sums.cutBedNumber).toBe('\\')
})
