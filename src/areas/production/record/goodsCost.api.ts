import { endpoint } from '@/api/endpoint'

/** What one piece and the whole order cost, by where the money goes. */
export interface GoodsCostSums {
  materialCost?: number
  produceOrderProcessCost?: number
  outWardOrderCost?: number
  workManPieceworkCost?: number
  otherCost?: number
  sumSingleGoodsCost?: number
  number?: number
  sumCost?: number
}

export interface GoodsCostRow {
  /** Fee, process or kind of expense. */
  processName?: string
  sumNumber?: number
  singleGoodsCost?: number
  sumGoodsCost?: number
  singleGoodsCostEstimate?: number
}

export interface MaterialCostRow extends GoodsCostRow {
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

export interface GoodsCostGroup<Row = GoodsCostRow> {
  /** Absent where nothing was spent. */
  produceCostDetailList?: Row[]
  sumSingleGoodsCost?: number
  sumProduceCost?: number
  sumSingleGoodsCostEstimate?: number
}

export interface ProduceCostItem {
  produceSumCostDetail?: GoodsCostSums
  produceSumCostDetailEstimate?: GoodsCostSums
  materialProduceCostDTO?: GoodsCostGroup<MaterialCostRow> & {
    sumSinglePurchaseGoodsCost?: number
    sumProducePurchaseCost?: number
  }
  processProduceCostDTO?: GoodsCostGroup
  outWardProduceCostDTO?: GoodsCostGroup
  workManPieceworkCostDTO?: GoodsCostGroup
  otherCostDTO?: GoodsCostGroup
}

/** Actual costs by the ordered pieces and the order's state (1), those stored in (2) or those cut (3). */
export const getGoodsCost = endpoint<
  { produceCostItem: ProduceCostItem },
  void,
  { ordersSn: string; calWay: number }
>('order/produce/getGoodsCostByCondition', { always: { hideLoading: true } })
