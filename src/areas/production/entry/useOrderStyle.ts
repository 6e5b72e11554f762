import { AWAITED, orNothing } from '@/api/orNothing'
import { staffNow } from '@/areas/account'
import { getGoods, getWholeGoods, selectGoodsMaterial, type ChosenGoods } from '@/areas/goods'
import { named } from '@/common/lists'
import { latestOnly } from '@/common/requests/latestOnly'
import { useUserStore } from '@/store/user'
import { getUsualOrderType, suggestBatchNumber } from '../record/orderDefaults.api'
import { withLinks } from './bom/orderBom'
import { styleSkus } from './entrySkus'
import type { OrderForm } from './orderForm'

/** Batch numbers that begin with the style's number. */
const BY_STYLE = 3

export const styleLinks = async (goodsId: number) => (await selectGoodsMaterial({ query: { goodsId } })).data

/** The style that is made, and what an order takes over of it. */
export function useOrderStyle(
  form: OrderForm,
  takeFactory: (factoryId?: number) => Promise<void>,
  /** Colours and sizes are those of a plan or request. */
  isConversion: () => boolean,
) {
  const user = useUserStore()

  let suggested = ''
  async function numberBatch(goods = form.goods) {
    if (!user.hasProduceBatch) return
    const isByStyle = user.switches.produceBatchSnGenerate.type === BY_STYLE
    if (isByStyle && !goods) return
    const body = isByStyle ? { goodsId: goods?.id } : {}
    const { produceBatchSn: before } = form
    // What somebody has typed stays; that of a draft may come from the style that it had.
    if (before && before !== suggested && !form.ordersSn) return
    const number = await orNothing(suggestBatchNumber, { ...AWAITED, body })
    const isTyped = form.produceBatchSn !== before
    if (number?.produceBatchSn && form.goods === goods && !isTyped)
      form.produceBatchSn = suggested = number.produceBatchSn
  }

  async function loadStyle(goodsId: number) {
    const [{ data: style }, usual] = await Promise.all([
      getGoods({ body: { id: goodsId, skuIsDisable: 0 } }),
      orNothing(getUsualOrderType, { ...AWAITED, query: { goodsId } }),
    ])
    const { followerId, followerName } = style.goodsDTO
    return { style, usual, follower: await staffNow(named(followerId, followerName)) }
  }
  /** Nothing of the form changes until all of the style is there. */
  const load = async (goods: ChosenGoods) => {
    const isShown = goods.id === form.goods?.id
    const [links, chosen, shown] = await Promise.all([
      styleLinks(goods.id),
      isShown ? undefined : loadStyle(goods.id),
      isShown && !isConversion() ? getWholeGoods({ body: { id: goods.id } }) : undefined,
    ])
    return { goods, links, chosen, shown }
  }

  const take = latestOnly(load, ({ goods, links, chosen, shown }) => {
    // The style that is shown may have been changed meanwhile, and ends the wait for another one.
    if (!chosen) {
      form.bom = withLinks(form.bom, links)
      if (shown) Object.assign(form, styleSkus(goods, shown.data, form.quantities))
      return
    }
    const { style, usual, follower } = chosen
    const { goodsDTO, goodsExtra } = style
    const { clientId, clientName } = goodsDTO
    Object.assign(form, {
      goods,
      ...(usual && { orderType: named(usual.orderType, usual.oderTypeName) }),
      follower,
      ...styleSkus(goods, style),
      bom: { links, values: new Map() },
      // What was quoted was for the other style.
      ...(form.feeInfo?.quotationOrderId && { fees: [], feeInfo: undefined, feeAttachments: [] }),
    } satisfies Partial<OrderForm>)
    // A draft has its own.
    if (!form.ordersSn)
      Object.assign(form, {
        isBomLocked: goodsDTO.bomState === 1,
        customDesignSn: goodsExtra?.customDesignSn ?? '',
        client: named(clientId, clientName),
      } satisfies Partial<OrderForm>)
    if (user.switches.produceBatchSnGenerate.type === BY_STYLE) void numberBatch()
    void takeFactory(goodsDTO.factoryId)
  })

  const choose = async (goods = form.goods) => goods && take(goods)

  return { choose, numberBatch }
}
