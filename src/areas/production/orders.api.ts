import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsMaterialLink } from '@/areas/goods'

export interface ProduceOrder {
  ordersSn: string
  state: number
}

/** Orders as pickers offer them. */
export const listProduceOrdersForChoose = endpoint<
  PagedList<ProduceOrder>,
  { goodsId?: number; stateList?: number[] },
  Paging
>('order/produce/listForChoose')

/** All that an order needs of one material SKU. */
export interface OrderMaterialLine {
  supplierId: number
  materialId: number
  materialSkuId: number
  number: number
  /** Of a base unit and of a purchase unit; absent for who may not see them. */
  price?: number
  purchasePrice?: number
  convertRate?: number
  amount?: number
}

/** Changes what is sent, and leaves the rest of the order alone. */
export const editProduceOrder = command<{
  order: { ordersSn: string }
  materialList?: OrderMaterialLine[]
  produceOrderGoodsMaterialList?: GoodsMaterialLink[]
}>('order/produce/edit')
