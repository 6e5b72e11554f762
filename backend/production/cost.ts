import { getGoodsCost, type GoodsCostGroup, type GoodsCostRow } from '@/areas/production/record/goodsCost.api'
import type { ProduceOrderRecord } from '@/areas/production/record/produceOrderRecord'
import { accDiv, accMul, accSub, accSum } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { accountFlow, figures, supplierBills, wages } from '../books/books'
import { sumOf } from '../books/lines'
import { itemName } from '../finance/categories'
import { serve } from '../serve'
import { isCutting, NODE_FINISHED, nodesOf, orders } from './orders'
import { orderRecord } from './record'

/** The pieces that share the actual costs. */
function piecesOf({ order }: ProduceOrderRecord, calWay: number) {
  if (calWay === 2 || (calWay === 1 && order.state === ORDER_STATUS.COMPLETE)) return order.sumStoreInNumber
  const isCut = nodesOf(order.ordersSn).some(node => isCutting(node) && node.state === NODE_FINISHED)
  return calWay === 3 || isCut ? order.sumCutBedNumber : order.sumNumber
}

const share = (sum: number, pieces: number) => (pieces ? accDiv(sum, pieces, 2) : 0)

function group<Row extends GoodsCostRow>(produceCostDetailList: Row[]): GoodsCostGroup<Row> {
  const sum = (field: keyof GoodsCostRow) => accSum(produceCostDetailList.map(row => row[field]))
  return {
    produceCostDetailList,
    sumSingleGoodsCost: sum('singleGoodsCost'),
    sumProduceCost: sum('sumGoodsCost'),
    sumSingleGoodsCostEstimate: sum('singleGoodsCostEstimate'),
  }
}

/** One row for each material, whatever its colours. */
function materialCosts({ order, materialList }: ProduceOrderRecord, pieces: number) {
  const rows = [...new Set(materialList.map(({ materialId }) => materialId))].map(materialId => {
    const lines = materialList.filter(line => line.materialId === materialId)
    const sum = (amount: (line: (typeof lines)[number]) => number) => accSum(lines.map(amount))
    const cost = (amount: (line: (typeof lines)[number]) => number) =>
      sum(line => accMul(amount(line), line.price ?? 0))
    const used = (line: (typeof lines)[number]) =>
      accSub(line.pickOutNumber ?? 0, line.pickRefundInNumber ?? 0)
    const bought = (line: (typeof lines)[number]) => line.purchaseWinNumber ?? 0
    const { materialImgUrl, materialName, materialSn, materialUnit } = lines[0] ?? {}
    return {
      materialId,
      materialImgUrl,
      materialName,
      materialSn,
      materialUnit,
      purchaseNumber: sum(bought),
      purchaseSinglePrice: share(cost(bought), sum(bought)),
      purchaseSingleGoodsCost: share(cost(bought), pieces),
      purchaseSingleGoodsNumber: share(sum(bought), pieces),
      sumPurchaseCost: cost(bought),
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
    return {
      processName: workProcessName,
      sumNumber,
      sumGoodsCost,
      singleGoodsCost: share(sumGoodsCost, sumNumber),
      singleGoodsCostEstimate: price ?? 0,
    }
  })
}

function otherCosts({ order: { ordersSn } }: ProduceOrderRecord, pieces: number) {
  return figures.rows({ ordersSn, field: 'otherCost' }).map(({ sn, number }) => {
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
    outWardProduceCostDTO: group([]),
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
  const sumCost = accSum(Object.values(groups).map(({ sumProduceCost }) => sumProduceCost))
  const estimate = summary('sumSingleGoodsCostEstimate')
  const expected = accSum(Object.values(estimate))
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

serve(getGoodsCost, ({ query, session }) => ({
  produceCostItem: goodsCost(orderRecord(orders.bySn(query.ordersSn), session), Number(query.calWay)),
}))
