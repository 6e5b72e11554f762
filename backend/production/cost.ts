/*
 * Works out what an order has cost, per piece and in total, beside what it was expected to cost.
 * goodsCost first settles how many pieces share the costs, then builds five groups of rows from
 * the order, the books, the purchases and the outward orders, and adds the groups up. Materials
 * and other costs are divided by the shared pieces, outward work and piece wages by their own
 * numbers. Everything is computed anew for each request and nothing is stored.
 */
import { getGoodsCost, type GoodsCostGroup, type GoodsCostRow } from '@/areas/production/record/goodsCost.api'
import type { ProduceOrderRecord } from '@/areas/production/record/produceOrderRecord'
import { accDiv, accMul, accSub, accSum, roundToDecimals } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { accountFlow, figures, supplierBills, wages } from '../books/books'
import { sumOf } from '../books/lines'
import { itemName } from '../finance/categories'
import { outwardsOf } from '../outsource/outwards'
import { outwardRow } from '../outsource/rows'
import { purchases } from '../purchase/orders'
import { serve } from '../serve'
import { isCutting, NODE_FINISHED, nodesOf, orders } from './orders'
import { orderMaterials, orderRecord } from './record'

/** The pieces that share the actual costs. */
function piecesOf({ order }: ProduceOrderRecord, calWay: number) {
  // Way 2 takes the pieces stored in and way 3 the pieces cut, while way 1 follows the progress of
  // the order. With 100 ordered, 104 cut and 98 stored in, way 1 gives 100 at first, 104 once
  // cutting is finished and 98 once the order is complete.
  if (calWay === 2 || (calWay === 1 && order.state === ORDER_STATUS.COMPLETE)) return order.sumStoreInNumber
  // One finished cutting node is enough, even if the order has others.
  const isCut = nodesOf(order.ordersSn).some(node => isCutting(node) && node.state === NODE_FINISHED)
  return calWay === 3 || isCut ? order.sumCutBedNumber : order.sumNumber
}

/**
 * Without pieces the share is 0 rather than a division by zero, as before anything has been stored
 * in.
 */
const share = (sum: number, pieces: number) => (pieces ? accDiv(sum, pieces, 2) : 0)

function group<Row extends GoodsCostRow>(produceCostDetailList: Row[]): GoodsCostGroup<Row> {
  // Rows of outward work and other costs have no estimate, so accSum is handed undefined for them.
  const sum = (field: keyof GoodsCostRow) => accSum(produceCostDetailList.map(row => row[field]))
  return {
    produceCostDetailList,
    sumSingleGoodsCost: sum('singleGoodsCost'),
    sumProduceCost: sum('sumGoodsCost'),
    sumSingleGoodsCostEstimate: sum('singleGoodsCostEstimate'),
  }
}

/** What has come of the materials that were bought for an order, and what that was bought for. */
function purchasesFor(ordersSn: string) {
  // What is still to come enters as a negative row: 100 bought with 30 outstanding gives rows of
  // 100 and -30, which add up to 70, in number as in cost.
  const rows = [
    ...figures.rows({ ordersSn, field: 'purchaseNumber' }),
    // It counts what is still to come, too.
    ...figures.rows({ ordersSn, field: 'purchaseWinNumber' }).map(row => ({ ...row, number: -row.number })),
  ]
  return rows.map(({ sn, materialSkuId, number }) => {
    const lines = purchases.bySn(sn).materialPurchaseDetailDTOList
    const same = lines.filter(line => line.materialSkuId === materialSkuId)
    // A purchase may list the same SKU at several prices, so the average is weighted by number: 10
    // for 20 and 30 for 120 make 140 / 40 = 3.5.
    const price = accDiv(
      accSum(same.map(line => line.purchaseUnitAmount)),
      accSum(same.map(line => line.purchaseNumber)),
    )
    return { materialSkuId, number, cost: accMul(number, price) }
  })
}

/** One row for each material, whatever its colours. */
function materialCosts({ order, materialList }: ProduceOrderRecord, pieces: number) {
  const allBought = purchasesFor(order.ordersSn)
  // The Set leaves each material once, in the order of its first line.
  const rows = [...new Set(materialList.map(({ materialId }) => materialId))].map(materialId => {
    const lines = materialList.filter(line => line.materialId === materialId)
    const sum = (amount: (line: (typeof lines)[number]) => number) => accSum(lines.map(amount))
    // A line without a price counts as free of charge, so it adds to the number used but not to
    // the cost.
    const cost = (amount: (line: (typeof lines)[number]) => number) =>
      sum(line => accMul(amount(line), line.price ?? 0))
    // Used is what was picked less what was returned: 50 out and 5 back make 45.
    const used = (line: (typeof lines)[number]) =>
      accSub(line.pickOutNumber ?? 0, line.pickRefundInNumber ?? 0)
    // Purchases are known by SKU, and a material gathers those of all its lines.
    const bought = allBought.filter(one => lines.some(line => line.materialSkuId === one.materialSkuId))
    const purchaseNumber = sumOf(bought)
    // Rounded once, after adding, so that the rounding of single purchases does not pile up.
    const sumPurchaseCost = roundToDecimals(accSum(bought.map(one => one.cost)), 2)
    // The first line speaks for all colours. There is always one, since the ids were taken from
    // the same list.
    const { materialImgUrl, materialName, materialSn, materialUnit } = lines[0] ?? {}
    // Figures of purchase and of use stand side by side. The estimate is divided by the pieces
    // ordered, not by the shared pieces, because planned amounts belong to the plan: 200 metres at
    // 15 for 100 pieces give 30.
    return {
      materialId,
      materialImgUrl,
      materialName,
      materialSn,
      materialUnit,
      purchaseNumber,
      purchaseSinglePrice: share(sumPurchaseCost, purchaseNumber),
      purchaseSingleGoodsCost: share(sumPurchaseCost, pieces),
      purchaseSingleGoodsNumber: share(purchaseNumber, pieces),
      sumPurchaseCost,
      sumNumber: sum(used),
      singleGoodsNumber: share(sum(used), pieces),
      singleStoredPrice: share(cost(used), sum(used)),
      singleGoodsCost: share(cost(used), pieces),
      sumGoodsCost: cost(used),
      singleGoodsCostEstimate: share(
        cost(line => line.number),
        order.sumNumber,
      ),
    }
  })
  // The purchase sums are extra figures. Just sumProduceCost from the group, which goes by use,
  // enters the total of the order, so nothing is counted twice.
  return {
    ...group(rows),
    sumSinglePurchaseGoodsCost: accSum(rows.map(row => row.purchaseSingleGoodsCost)),
    sumProducePurchaseCost: accSum(rows.map(row => row.sumPurchaseCost)),
  }
}

function nodeCosts({ order: { ordersSn } }: ProduceOrderRecord) {
  return nodesOf(ordersSn).map(({ id: workProcessId, workProcessName, price }) => {
    const earned = wages.rows({ produceOrdersSn: ordersSn, workProcessId })
    const sumNumber = sumOf(earned)
    const sumGoodsCost = accSum(earned.map(({ amount }) => amount))
    // The actual rate is an average of what was earned: 100 pieces for 50 and 50 pieces for 40
    // give 90 / 150 = 0.6, whatever the price of the node says now.
    return {
      processName: workProcessName,
      sumNumber,
      sumGoodsCost,
      singleGoodsCost: share(sumGoodsCost, sumNumber),
      singleGoodsCostEstimate: price ?? 0,
    }
  })
}

/** What factories get for single processes, by what has come back. */
function outwardCosts({ order: { ordersSn } }: ProduceOrderRecord) {
  const sent = outwardsOf(ordersSn)
  return nodesOf(ordersSn).flatMap(({ id, workProcessName: processName }) => {
    // An outward order can cover several processes. Its row is made from a copy that holds this
    // process alone, so that the sums leave out the others.
    const own = sent.flatMap(outward => {
      const processes = outward.processes.filter(({ workProcessId }) => workProcessId === id)
      return processes.length ? outwardRow({ ...outward, processes }) : []
    })
    const sumNumber = accSum(own.map(({ sumRecoverNumber }) => sumRecoverNumber))
    const sumGoodsCost = accSum(own.map(({ recoverPrice }) => recoverPrice))
    const singleGoodsCost = share(sumGoodsCost, sumNumber)
    // An empty array makes flatMap drop the nodes for which nothing was sent out.
    return own.length ? { processName, sumNumber, singleGoodsCost, sumGoodsCost } : []
  })
}

function otherCosts({ order: { ordersSn } }: ProduceOrderRecord, pieces: number) {
  return figures.rows({ ordersSn, field: 'otherCost' }).map(({ sn, number }) => {
    // The figure holds just a number and an sn; its name comes from the account flow or, failing
    // that, from the supplier bills.
    const [entry] = [...accountFlow.rows({ sn }), ...supplierBills.rows({ sn })]
    return {
      processName: entry && itemName(entry.businessItem),
      sumGoodsCost: number,
      singleGoodsCost: share(number, pieces),
    }
  })
}

function goodsCost(record: ProduceOrderRecord, calWay: number) {
  const { sumNumber, sumStoreInNumber } = record.order
  const pieces = piecesOf(record, calWay)
  // The price of a process is agreed per piece, so its total follows the pieces stored in,
  // whatever calWay says: 12 for each of 98 pieces makes 1176. Until the first piece is in, its
  // actual cost is 0 and just the estimate shows the price.
  const groups = {
    materialProduceCostDTO: materialCosts(record, pieces),
    processProduceCostDTO: group(
      (record.processList ?? []).map(({ name, price }) => ({
        processName: name,
        sumNumber: sumStoreInNumber,
        singleGoodsCost: sumStoreInNumber ? price : 0,
        sumGoodsCost: accMul(price, sumStoreInNumber),
        singleGoodsCostEstimate: price,
      })),
    ),
    outWardProduceCostDTO: group(outwardCosts(record)),
    workManPieceworkCostDTO: group(nodeCosts(record)),
    otherCostDTO: group(otherCosts(record, pieces)),
  }
  const summary = (field: 'sumSingleGoodsCost' | 'sumSingleGoodsCostEstimate') => ({
    materialCost: groups.materialProduceCostDTO[field],
    produceOrderProcessCost: groups.processProduceCostDTO[field],
    outWardOrderCost: groups.outWardProduceCostDTO[field],
    workManPieceworkCost: groups.workManPieceworkCostDTO[field],
    otherCost: groups.otherCostDTO[field],
  })
  // Totals are added, not costs per piece, because the groups divide by different numbers. The
  // overall cost per piece below is shared out from this sum and may differ from the sum of the
  // five single figures.
  const sumCost = accSum(Object.values(groups).map(({ sumProduceCost }) => sumProduceCost))
  const estimate = summary('sumSingleGoodsCostEstimate')
  // As its explanation has it, without piece wages.
  const expected = accSum(Object.values({ ...estimate, workManPieceworkCost: 0 }))
  return {
    ...groups,
    produceSumCostDetail: {
      ...summary('sumSingleGoodsCost'),
      sumSingleGoodsCost: share(sumCost, pieces),
      number: pieces,
      sumCost,
    },
    produceSumCostDetailEstimate: {
      ...estimate,
      sumSingleGoodsCost: expected,
      number: sumNumber,
      sumCost: accMul(expected, sumNumber),
    },
  }
}

serve(getGoodsCost, ({ query: { ordersSn, calWay }, session }) => {
  // Sums are made of the true prices, whoever may see them.
  const record = { ...orderRecord(orders.bySn(ordersSn), session), materialList: orderMaterials(ordersSn) }
  // The query may bring calWay as text, and piecesOf compares it strictly with numbers.
  return { produceCostItem: goodsCost(record, Number(calWay)) }
})
