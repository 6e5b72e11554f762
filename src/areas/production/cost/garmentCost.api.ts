import { endpoint } from '@/api/endpoint'

/** What one garment and the whole order cost, by kind of cost. */
export interface CostSummary {
  materialCost?: number
  produceOrderProcessCost?: number
  outWardOrderCost?: number
  workManPieceworkCost?: number
  otherCost?: number
  /** Of one garment. */
  sumSingleGoodsCost?: number
  /** Pieces that the costs are shared by. */
  number?: number
  sumCost?: number
}

/** What a fee, a process or an expense costs. */
export interface CostRow {
  processName?: string
  /** Pieces stored in, received back or reported. */
  sumNumber?: number
  singleGoodsCost?: number
  sumGoodsCost?: number
  singleGoodsCostEstimate?: number
}

export interface MaterialCostRow extends CostRow {
  materialId: number
  materialImgUrl?: string
  materialName?: string
  materialSn?: string
  materialUnit?: string
  purchaseNumber?: number
  purchaseSinglePrice?: number
  purchaseSingleGoodsCost?: number
  purchaseSingleGoodsNumber?: number
  sumPurchaseCost?: number
  singleGoodsNumber?: number
  singleStoredPrice?: number
}

export interface CostGroup<Row = CostRow> {
  produceCostDetailList?: Row[]
  sumSingleGoodsCost?: number
  sumProduceCost?: number
  sumSingleGoodsCostEstimate?: number
}

export interface GarmentCost {
  produceSumCostDetail?: CostSummary
  produceSumCostDetailEstimate?: CostSummary
  materialProduceCostDTO?: CostGroup<MaterialCostRow> & {
    sumSinglePurchaseGoodsCost?: number
    sumProducePurchaseCost?: number
  }
  processProduceCostDTO?: CostGroup
  outWardProduceCostDTO?: CostGroup
  workManPieceworkCostDTO?: CostGroup
  otherCostDTO?: CostGroup
}

/** `calWay`, the pieces that the actual costs are shared by: 1 as far as the order is, 2 stored in, 3 cut. */
export const getGarmentCost = endpoint<
  { produceCostItem: GarmentCost },
  void,
  { ordersSn: string; calWay: number }
>('order/produce/getGoodsCostByCondition', { always: { hideLoading: true } })
