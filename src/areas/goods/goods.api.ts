import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { GoodsQuery, GoodsSku } from './goodsLists.api'
import type { GoodsBody, GoodsRecord } from './record/goodsRecord'

/** The whole style. */
export const getWholeGoods = endpoint<GoodsRecord, { id: number }>('goods/safeGet')
/** For documents: without the SKUs that are disabled. */
export const getGoods = endpoint<GoodsRecord, { id: number; skuIsDisable: 0 }>('goods/get')

/** Answers with the new id; what came from another style gets ids of its own. */
export const insertGoods = endpoint<number, GoodsBody>('goods/insert', { changes: true, optional: true })
export const updateGoods = command<GoodsBody>('goods/update')
/** Hands back why it must stay. */
export const deleteGoods = command<{ id: number }>('goods/delete', { givesCodes: [1, 2, 3, 5] })
export const changeGoodsStatus = command<{ id: number; isOnSale: 0 | 1 }>('goods/changesStatus')
/** 1 locks the bill of material. */
export const editBomState = command<{ id: number; bomState: 0 | 1 }>('goods/editBomState')

/** Totals of a list of styles. */
export const sumGoods = endpoint<
  { sumAvailableNumber: number; sumStoredNumber: number },
  GoodsQuery,
  Paging | undefined
>('goods/sum')

/** Whether another style has it already; the id is that of the style that asks. */
const taken = <Field extends string>(path: string) =>
  endpoint<boolean, { [Name in Field]: string } & { id?: number }>(path, {
    optional: true,
    always: { hideLoading: true },
  })
export const isGoodsSnTaken = taken<'goodsSn'>('goods/checkoutGoodsSn')
export const isDesignSnTaken = taken<'designSn'>('goods/checkoutDesignSn')
export const isBarcodeTaken = taken<'barCode'>('goods/checkoutGoodsBarcode')
/** The same among SKUs. */
export const isSkuBarcodeTaken = taken<'skuBarCode'>('goods/checkoutGoodsSkuBarcode')

/** Nothing when no style has the barcode. */
export const getGoodsIdByBarcode = endpoint<number, void, { barcode: string }>('goods/getGoodsIdByBarcode', {
  optional: true,
})
export const selectGoodsSkuList = endpoint<PagedList<GoodsSku>, GoodsQuery & { skuBarCode?: string }, Paging>(
  'goods/sku/selectGoodsSkuList',
)
