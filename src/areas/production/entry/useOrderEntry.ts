/*
 * Fills one shared form for a production order in one of four ways: from a draft, from plans or
 * requests, from a copied order, or afresh with defaults of the last one. `load` picks the way,
 * and the chosen start function loads its data and writes it to `form`, which the factory and
 * style helpers change as well. `conversion` is set on the path of plans or requests and from then
 * on steers quotation, batch number and the question before saving. `useOrderSaving` takes what is
 * returned here and does the sending.
 */
import { computed, toValue, type MaybeRefOrGetter } from 'vue'
import { getOnlineSnAndPayTime } from '@/api/company.api'
import type { Storehouse } from '@/api/defaults.api'
import { orNothing } from '@/api/orNothing'
import { eachOffered, stillOffered } from '@/api/stillOffered'
import { staffNow } from '@/areas/account'
import { storehouseNow } from '@/areas/basedata'
import type { ChosenGoods } from '@/areas/goods'
import { clientNow, supplierNow, type ChosenSupplier } from '@/areas/partner'
import { listBasePlanOrder, listBaseRequestOrder } from '@/areas/plan'
import { named } from '@/common/lists'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { navigate, whileHere } from '@/navigation/router'
import { useUserStore } from '@/store/user'
import { getLastProduceOrder } from '../record/orderDefaults.api'
import { loadProduceOrder } from '../record/loadProduceOrder'
import { getProcessFeeTemplate } from '../record/processFee.api'
import type { ProduceOrderRecord } from '../record/produceOrderRecord'
import { materialNeeds, materialUsages } from './bom/materialNeeds'
import { copiedValues } from './bom/orderBom'
import {
  convertedOrder,
  hasSeveralStyles,
  isOrderedSince,
  newConversion,
  type Conversion,
  type ConversionSource,
} from './conversion'
import { copiedOrder, newForm, savedOrder } from './orderForm'
import { useFactory } from './useFactory'
import { styleLinks, useOrderStyle } from './useOrderStyle'

/** What the order begins from; nothing for an empty one. */
export interface OrderEntryProps {
  /** A draft to go on with. */
  ordersSn?: string | number
  copyOrder?: ProduceOrderRecord
  /** Under the key "selectedGoods" the style to make. */
  defaultData?: readonly { key: string; value: unknown }[]
  /** Turns the plans or requests of `orderList` into production orders. */
  planToProduce?: boolean
  orderType?: ConversionSource
  orderList?: readonly string[]
}

/** What an order takes over from another one, as far as it is still offered. */
const TAKEN_OVER = {
  supplier: supplierNow,
  factories: (factories: ChosenSupplier[] = []) => eachOffered(factories, supplierNow),
  storehouse: storehouseNow,
  client: clientNow,
  manager: staffNow,
  follower: staffNow,
  patternDesigner: staffNow,
  pmcUser: staffNow,
  purchaseUser: staffNow,
}

/** Of the last order; the next one may go to another factory than that warehouse belongs to. */
async function lastOwn(id?: number, name?: string) {
  const storehouse = await storehouseNow(named(id, name))
  // A virtual storehouse is answered like a missing one, with undefined.
  return storehouse?.isVirtualStorehouse ? undefined : storehouse
}

/**
 * The two lists take the numbers under different keys. `options` is spread last, for request
 * settings such as those that `orNothing` passes in `orderedQuestion`.
 */
const loadSource = (source: ConversionSource, numbers: readonly string[], options?: object) =>
  source === 'planOrder'
    ? listBasePlanOrder({ body: { ordersSnList: numbers }, ...options })
    : listBaseRequestOrder({ body: { ordersSns: numbers }, ...options })

/** A production order from its opening to its saving. */
export function useOrderEntry(
  props: OrderEntryProps,
  lastStorehouse?: MaybeRefOrGetter<Storehouse | undefined>,
) {
  const user = useUserStore()
  const isHere = whileHere()
  const form = newForm()
  // Read once; a later change of `lastStorehouse` does not reach the form by this line.
  form.materialStorehouse = toValue(lastStorehouse)
  // A plain variable, not a ref: it is empty until `startConversion` has its data, so others read
  // it through functions. Handing out the value itself would freeze it at undefined.
  let conversion: Conversion | undefined

  const needsQuotation = () =>
    Boolean(user.switches.afterInquirySubmitProduceOrder) && !hasSeveralStyles(conversion)
  const factory = useFactory(form, needsQuotation, lastStorehouse)
  const style = useOrderStyle(form, factory.chooseUsual, () => Boolean(conversion))

  async function takeLast(isNew: boolean) {
    const { defaultProdType, defaultStoreInStorehouse, materialStoreHouseStrategy } = user.switches
    if (defaultProdType) form.type = defaultProdType
    // With these three settings none of the steps below would use the last order, so it is not
    // asked for.
    if (defaultProdType && !defaultStoreInStorehouse && materialStoreHouseStrategy) return
    const last = await orNothing(getLastProduceOrder)
    if (!last) return
    if (!defaultProdType && last.type) form.type = last.type
    // Its kind says whether the order is bought in a linked system, too.
    if (isNew && defaultStoreInStorehouse)
      form.storehouse = await lastOwn(last.storehouseId, last.storehouseName)
    // A missing or virtual storehouse of the last order leaves the one that the form holds by
    // then.
    if (isNew && !materialStoreHouseStrategy)
      form.materialStorehouse =
        (await lastOwn(last.materialStorehouseId, last.materialStorehouseName)) ?? form.materialStorehouse
  }

  async function takeFees() {
    // With this switch on, the template is not used and the fees stay as they are. Otherwise a
    // template that cannot be loaded leaves an empty list.
    if (user.switches.afterInquirySubmitProduceOrder) return
    const template = await orNothing(getProcessFeeTemplate)
    form.fees = (template?.processList ?? []).map(({ name, price }) => ({ name, price, number: 0 }))
  }

  // The number is read at the time of the call, since a new order gets one only when it is first
  // saved as a draft.
  const { opened, mayOverwrite } = useOverwriting(
    '生产单',
    () => loadProduceOrder(form.ordersSn ?? ''),
    draftOf,
  )

  async function startDraft(ordersSn: string) {
    const record = await loadProduceOrder(ordersSn)
    // It was submitted meanwhile: what is entered here must not order it once more.
    if (record.order.state !== ORDER_STATUS.DRAFT) {
      // Loading may outlast the visit, and somebody who has gone elsewhere must not be pulled to
      // the details.
      if (isHere()) await navigate('productionDetail', { params: { ordersSn }, replace: true })
      return
    }
    opened(record)
    // A bill of materials saved without links gets those of its style here, before the form is
    // touched.
    const saved = savedOrder(record)
    if (saved.bom && !saved.bom.links.length)
      saved.bom = { ...saved.bom, links: await styleLinks(record.order.goodsId) }
    Object.assign(form, saved)
  }

  async function startCopy(record: ProduceOrderRecord) {
    const copied = copiedOrder(record)
    const [copy, links] = await Promise.all([
      stillOffered(copied, TAKEN_OVER),
      copied.goods ? styleLinks(copied.goods.id) : [],
    ])
    const values = copiedValues(record.materialList, record.produceOrderGoodsMaterialList)
    // `copied.supplier` overrides the filtered one, so a closed factory is in the form first and
    // `factory.choose(undefined)` has something to take out.
    Object.assign(form, copy, { supplier: copied.supplier, bom: { links, values } })
    // A factory that was closed takes its warehouse along.
    if (copied.supplier && !copy.supplier) await factory.choose(undefined)
    await style.numberBatch()
  }

  async function startConversion(source: ConversionSource, numbers: readonly string[]) {
    const { data } = await loadSource(source, numbers)
    // Set before the form is filled, because the helpers ask for it through their callbacks.
    conversion = newConversion(source, numbers, data)
    Object.assign(form, await stillOffered(convertedOrder(conversion, data), TAKEN_OVER))
    if (form.goods) form.bom = { links: await styleLinks(form.goods.id), values: new Map() }
    // Has to follow the filling of the form: `numberBatch` reads `form.goods`. With `false`,
    // `takeLast` leaves both storehouses alone and sets at most the type.
    await Promise.all([takeLast(false), takeFees(), style.numberBatch()])

    const jstPurchaseId = data.order.outerOrdersSn ?? data.order.businessKey
    if (!user.isAuthByJST || !jstPurchaseId) return
    const online = await orNothing(getOnlineSnAndPayTime, { body: { jstPurchaseId } })
    if (online) Object.assign(form, { onlineSn: online.onlineSn ?? '', payTime: online.payTime ?? '' })
  }

  async function startNew() {
    const given = props.defaultData?.find(({ key }) => key === 'selectedGoods')
    // The defaults come first, so that the given style is applied on top of them. While there are
    // no goods, numbering by style returns at once; `choose` starts it again.
    await Promise.all([takeLast(true), takeFees(), style.numberBatch()])
    if (given) await style.choose(given.value as ChosenGoods)
  }

  // The order of the cases is their rank: a draft number wins over plans or requests, and these
  // over a copy. An empty `orderList` counts as none.
  function load() {
    if (props.ordersSn) return startDraft(String(props.ordersSn))
    if (props.planToProduce && props.orderType && props.orderList?.length)
      return startConversion(props.orderType, props.orderList)
    return props.copyOrder ? startCopy(props.copyOrder) : startNew()
  }

  async function loadLock() {
    const record = await loadProduceOrder(form.ordersSn ?? '')
    opened(record)
    // Only the lock is taken over, so what was typed stays. If it changes, the watcher in
    // `useOrderSaving` counts that as typing.
    form.isBomLocked = record.order.bomState === 1
  }

  /** What to ask before plans or requests are ordered that others work on, too. */
  async function orderedQuestion() {
    if (!conversion) return ''
    const { source, numbers } = conversion
    // Loaded anew to compare with what the conversion began from. If that fails, nothing is asked
    // and saving goes on.
    const now = await orNothing((quiet: object) => loadSource(source, numbers, quiet), {})
    const name = source === 'planOrder' ? '计划单' : '请求单'
    return now && isOrderedSince(conversion, now)
      ? `${name}的待下单数已减少，可能已经有人下单，是否继续？`
      : ''
  }

  const usages = computed(() => materialUsages(form.bom.links))
  const needs = computed(() =>
    materialNeeds(usages.value, form.quantities, form.bom.values, user.switches.materialDecimal),
  )

  /** Several new orders cannot bear one number. */
  const hasBatchNumber = () =>
    user.hasProduceBatch &&
    !hasSeveralStyles(conversion) &&
    !(conversion?.source === 'requestOrder' && conversion.numbers.length > 1)

  return {
    form,
    factory,
    style,
    load,
    loadLock,
    opened,
    mayOverwrite,
    usages,
    needs,
    needsQuotation,
    hasBatchNumber,
    orderedQuestion,
    conversion: () => conversion,
  }
}
