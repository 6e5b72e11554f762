/*
 * Judges whether reported pieces go beyond what their work node allows, and refuses them if so.
 * checkExcess collects the order, its cut numbers, the stored reports and the submitted lines, and
 * leaves the actual comparison to findExcess. It has to be called before the submitted reports are
 * stored, or they would be among the stored ones as well.
 */
import { excessMessages } from '@/areas/nodes/excess/excess'
import { comparedNode, findExcess } from '@/areas/nodes/excess/findExcess'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { accSum } from '@/common/decimals'
import { figures } from '../books/books'
import { numbersOf, sumOf, Tally } from '../books/lines'
import { colors, sizes } from '../colorsAndSizes'
import { skus } from '../goods/styles'
import { refuse } from '../serve'
import { nodesOf, orderNodes, orders, sumNumber } from './orders'
import { reports, type Pieces, type Progress } from './reports'

/** Cut pieces of an order by SKU. */
export function cutNumbers(ordersSn: string) {
  const cut = new Tally<number | undefined>()
  // A SKU can be cut in several goes, and the tally adds them: 40 and 25 become 65.
  for (const { skuId, number } of figures.rows({ ordersSn, field: 'cutBedNumber' })) cut.add(skuId, number)
  return cut
}

/** A line with all that is said of its SKU. */
export function named<Line extends Pieces>(line: Line) {
  const { colorId, sizeId, goodsId } = skus.get(line.skuId)
  // A colour or size that is not found leaves its name undefined, and the line is still usable.
  const names = { colorName: colors.find(colorId)?.name, sizeName: sizes.find(sizeId)?.name }
  return { ...line, goodsId, colorId, sizeId, ...names }
}

/** Refuses what goes beyond the limit of the node, all reports taken together, unless it was only a warning. */
export function checkExcess(
  workProcessId: number,
  submitted: readonly Pick<Progress, 'lines' | 'totalReportNumber'>[],
  isWarned = false,
) {
  const node = orderNodes.get(workProcessId)
  const { ordersSn } = node
  const nodes = nodesOf(ordersSn)
  const order = orders.bySn(ordersSn)
  const cut = cutNumbers(ordersSn)
  const pieces = submitted.flatMap(({ lines }) => lines)
  // Lines of the same SKU are merged over all submitted reports, so 10 and 5 are judged as 15 and
  // cannot pass one by one.
  const lines = Array.from(numbersOf(pieces), ([skuId, number]) => named({ skuId, number }))
  const isBySku = node.reportType === REPORT_TYPE.BY_SKU

  // A node reported by SKU is totalled from the merged lines. Otherwise the total of each report
  // counts, or the sum of its lines if it has none: one report with a total of 50 and one with
  // just lines of 20 and 10 make 80.
  const refusal = findExcess({
    node,
    nodes,
    order: {
      lines: order.content.orderGoodsList.map(line => ({ ...line, cutBedNumber: cut.of(line.skuId) })),
      sumNumber: sumNumber(order),
      sumCutBedNumber: accSum(cut.values()),
    },
    reports: reports.where({ workProcessId }),
    compared: reports.where({ workProcessId: comparedNode(node, nodes)?.id }),
    lines,
    total: isBySku ? sumOf(lines) : accSum(submitted.map(one => one.totalReportNumber ?? sumOf(one.lines))),
  })
  // A first attempt is refused even where the excess is merely warned of, so that the caller hears
  // of it. Sent again with isWarned it passes, unless the node bans excess.
  if (!refusal || (isWarned && refusal.produceOrderWorkProcess?.excessHandle !== 'ban')) return
  refuse(excessMessages(refusal, lines).join('\n'), 400, refusal)
}
