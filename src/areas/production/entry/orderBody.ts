/*
 * Turns the form into the body that is sent on saving, without changing the form. `orderBody`
 * writes the fields that do not depend on the type, and `ofType` adds the rest: its `head` is
 * spread into the order itself, its `more` beside the order. Both parts may be absent, since
 * spreading undefined adds nothing.
 */
import { accSum } from '@/common/decimals'
import { feesFor, namedFees } from '../fees/fees'
import { toOrderFiles } from '../record/orderFiles'
import { PRODUCE_TYPE, type OrderTime } from '../record/produceOrder'
import type { OrderMaterialLine, ProduceOrderSave } from '../record/produceOrderSave'
import { savedLinks } from './bom/materialNeeds'
import type { OrderForm } from './orderForm'

interface Rules {
  /**
   * When false, the key `produceBatchSn` is left out of the body, not sent empty.
   */
  hasProduceBatch: boolean
  /** Fees come from what the factory has quoted. */
  needsQuotation: boolean
}

const idOf = (chosen?: { id: number }) => chosen?.id ?? 0
/**
 * An empty date passes through as '', because `&&` returns its left side when that is falsy; `new
 * Date('')` would be an invalid date.
 */
const dateOf = (time: number | ''): OrderTime => time && new Date(time)

/** The chosen day at this time of day: orders of one day stand in the order in which they came. */
function atThisHour(day: number | '') {
  // Without a day, today counts. A form day of 5 March 00:00 saved at 14:30:20 becomes 5 March
  // 14:30:20, local time.
  const [date, now] = [new Date(day || Date.now()), new Date()]
  date.setHours(now.getHours(), now.getMinutes(), now.getSeconds())
  return date
}

/**
 * Adds up the whole map without looking at `skus`, so the two must be replaced together.
 */
export const totalOf = ({ quantities }: OrderForm) => accSum(quantities.values())

/** What only this way of production has. */
function ofType(form: OrderForm, { needsQuotation }: Rules) {
  const { type, ordersSn } = form
  if (type === PRODUCE_TYPE.OWN)
    return {
      head: { departmentId: idOf(form.department), managerId: idOf(form.manager) },
      more: { produceOrderFactories: form.factories.map(({ id: factoryId }) => ({ factoryId })) },
    }
  if (type === PRODUCE_TYPE.BOUGHT)
    return { head: { supplierId: idOf(form.supplier), purchasePrice: form.purchasePrice } }
  if (type !== PRODUCE_TYPE.OUTSOURCED) return {}
  // The total is handed over at saving, because fees from a quotation or a copy enter the form
  // with `number` 0.
  const fees = feesFor(namedFees(form.fees), totalOf(form))
  return {
    head: { supplierId: idOf(form.supplier) },
    more: {
      processList: fees.map(fee => ({ ...fee, ordersSn })),
      ...(needsQuotation && {
        processFeeInfo: form.feeInfo,
        processFeeAttachments: toOrderFiles(form.feeAttachments),
      }),
    },
  }
}

/** The order as it is saved. Id 0 takes a choice back. */
export function orderBody(
  form: OrderForm,
  materialList: OrderMaterialLine[],
  rules: Rules,
): ProduceOrderSave {
  // The goods list follows `skus`: one without an entry in `quantities` is sent with 0, and an
  // entry without its SKU is not listed.
  const { ordersSn, quantities } = form
  const { head, more } = ofType(form, rules)
  return {
    order: {
      ordersSn,
      ...(rules.hasProduceBatch && { produceBatchSn: form.produceBatchSn }),
      type: form.type,
      orderType: idOf(form.orderType),
      deliveryTime: dateOf(form.deliveryTime),
      contractTime: dateOf(form.contractTime),
      payTime: dateOf(form.payTime),
      businessTime: atThisHour(form.businessTime),
      storehouseId: idOf(form.storehouse),
      materialStorehouseId: idOf(form.materialStorehouse),
      followerId: idOf(form.follower),
      patternDesignerId: idOf(form.patternDesigner),
      pmcUserId: idOf(form.pmcUser),
      purchaseUserId: idOf(form.purchaseUser),
      clientId: idOf(form.client),
      lastProcess: form.lastProcess,
      onlineSn: form.onlineSn,
      customDesignSn: form.customDesignSn,
      remark: form.remark,
      ...head,
    },
    attachmentList: toOrderFiles(form.attachments, ordersSn),
    orderGoodsList: form.skus.map(({ skuId, goodsId }) => ({
      skuId,
      goodsId,
      number: quantities.get(skuId) ?? 0,
    })),
    materialList,
    produceOrderGoodsMaterialList: savedLinks(form.bom, quantities),
    ...more,
  }
}
