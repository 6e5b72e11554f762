import { computed, ref, shallowRef, watch } from 'vue'
import { AWAITED, orNothing } from '@/api/orNothing'
import { stillOffered } from '@/api/stillOffered'
import { storehouseNow } from '@/areas/basedata'
import { getGoods, getWholeGoods, type ChosenGoods } from '@/areas/goods'
import { clientNow } from '@/areas/partner'
import { getUsualOrderType, styleSkus, type SavedOrders } from '@/areas/production'
import { toFileRecords } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { named } from '@/common/lists'
import { leftToDo, linesBySource, mergeLines } from '@/common/orderConversion'
import { latestOnly } from '@/common/requests/latestOnly'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { navigate, whileHere } from '@/navigation/router'
import { useUserStore } from '@/store/user'
import { listBaseRequestOrder, type BaseOrderLine } from '../conversion/baseOrders.api'
import { getRequestOrder } from '../requests/requests.api'
import { loadedPlan, newPlanForm, requestedPlan, type PlanForm } from './planForm'
import { getLastPlan, getPlanOrder, type PlanOrderSave } from './planOrders.api'
import { PLAN_STATE } from './planStates'

export interface PlanInputs {
  /** A draft, or what a copy is made of. */
  ordersSn?: string
  copy?: boolean | string
  /** Requests that are turned into plans. */
  orderList?: string[]
}

/** What a request asks for of one SKU, and how much of it is planned. */
interface PlannedLine extends BaseOrderLine {
  skuId: number
  number: number
  requestNumber: number
}

const keyOf = ({ goodsId, ordersSn }: Pick<BaseOrderLine, 'goodsId' | 'ordersSn'>) => `${goodsId}-${ordersSn}`
const sent = (day: number | '') => (day ? keepDateWithNowTime(day) : '')

/** A plan for one style, or those that requests are turned into: one for each style and request. */
export function usePlanEntry({ ordersSn, copy, orderList = [] }: PlanInputs) {
  const form = newPlanForm()
  const isHere = whileHere()
  /** What the requests ask for, in the order in which they were chosen. */
  const asked = shallowRef<readonly PlannedLine[]>([])
  const merged = computed(() => mergeLines(asked.value))
  const isConversion = orderList.length > 0
  const hasSeveralStyles = ref(false)
  const saved: SavedOrders = new Map()
  /** Nothing was changed since it was saved. */
  let isStored = false
  watch(form, () => (isStored = false), { flush: 'sync' })
  /** One that is taken out again is sent as 0. */
  let hadClient = false
  watch(
    () => form.client,
    client => (hadClient ||= client !== undefined),
    { flush: 'sync' },
  )

  async function convert() {
    const { data } = await listBaseRequestOrder({ body: { ordersSns: orderList } })
    const place = ({ ordersSn: sn }: BaseOrderLine) => orderList.indexOf(sn)
    asked.value = (data.orderGoodsSkuList ?? data.orderGoodsList ?? [])
      .map(line => ({
        ...line,
        skuId: line.skuId ?? Number(line.id),
        number: line.number ?? 0,
        requestNumber: line.number ?? 0,
      }))
      .toSorted((a, b) => place(a) - place(b))
    hasSeveralStyles.value = new Set(asked.value.map(({ goodsId }) => goodsId)).size > 1
    return requestedPlan(data, merged.value)
  }

  async function loadRequest(sn: string) {
    const { data } = await getRequestOrder({ query: { ordersSn: sn } })
    return requestedPlan(data, data.orderGoodsSkuList)
  }

  const find = async (sn = '') => (await getPlanOrder({ query: { ordersSn: sn } })).data
  const { opened, mayOverwrite } = useOverwriting('计划单', () => find(form.ordersSn), draftOf)

  async function loadPlan(sn: string) {
    const data = await find(sn)
    if (String(copy) === 'true') return loadedPlan(data, false)
    if (data.order.state === PLAN_STATE.DRAFT) {
      opened(data)
      return loadedPlan(data, true)
    }
    // It was submitted meanwhile: as a copy its pieces would be planned twice.
    if (isHere()) await navigate('PlanOrderDetail', { query: { ordersSn: sn }, replace: true })
    return {}
  }

  async function takeLast() {
    if (!useUserStore().switches.defaultStoreInStorehouse) return {}
    const last = await orNothing(getLastPlan)
    return { storehouse: named(last?.storehouseId, last?.storehouseName) }
  }

  function startingForm() {
    if (isConversion) return convert()
    if (!ordersSn) return takeLast()
    return ordersSn.startsWith('SCQQ') ? loadRequest(ordersSn) : loadPlan(ordersSn)
  }

  /** Nothing of the form changes until the style is there. */
  const takeStyle = latestOnly(
    async (goods: ChosenGoods) => {
      // Whoever keeps the style that is shown wants none that is still on its way, but all that it has by now.
      if (goods.id === form.goods?.id)
        return isConversion
          ? undefined
          : { goods, style: (await getWholeGoods({ body: { id: goods.id } })).data }
      const [usual, style] = await Promise.all([
        orNothing(getUsualOrderType, { ...AWAITED, query: { goodsId: goods.id } }),
        getGoods({ body: { id: goods.id, skuIsDisable: 0 } }),
      ])
      return { goods, usual, style: style.data }
    },
    found => {
      if (!found) return
      const { goods, usual, style } = found
      const entered = goods.id === form.goods?.id ? form.quantities : undefined
      form.goods = goods
      if (usual) form.orderType = named(usual.orderType, usual.oderTypeName)
      Object.assign(form, styleSkus(goods, style, entered))
    },
  )

  function body(businessSn?: string): PlanOrderSave {
    const { ordersSn: draft, skus, quantities, files } = form
    return {
      order: {
        ordersSn: draft,
        businessSn,
        orderType: form.orderType?.id ?? 0,
        storehouseId: form.storehouse?.id,
        supplierId: form.supplier?.id,
        clientId: form.client?.id ?? (hadClient ? 0 : undefined),
        remark: form.remark,
        deliveryTime: sent(form.deliveryTime),
        contractTime: sent(form.contractTime),
        businessTime: sent(form.businessTime),
      },
      orderGoodsList: skus.map(({ skuId, goodsId }) => ({
        skuId,
        goodsId,
        number: quantities.get(skuId) ?? 0,
      })),
      attachmentList: toFileRecords(files, draft ? { ordersSn: draft } : undefined),
    }
  }

  const groups = () => linesBySource(asked.value, body().orderGoodsList)

  return {
    form,
    isConversion,
    hasSeveralStyles,
    /** One row for each SKU, with the pieces that were entered. */
    rows: computed(() =>
      merged.value.map(line => ({ ...line, number: form.quantities.get(line.skuId) ?? 0 })),
    ),
    saved,
    async load() {
      const start: Partial<PlanForm> = await startingForm()
      const isDraft = start.ordersSn !== undefined
      const now = { storehouse: storehouseNow, client: clientNow }
      Object.assign(form, isDraft ? start : await stillOffered(start, now))
      isStored = form.ordersSn !== undefined
    },
    isStored: () => isStored,
    mayOverwrite,
    total: computed(() => accSum([...form.quantities.values()])),

    chooseGoods: (goods: ChosenGoods | undefined) => goods && takeStyle(goods),

    body,

    /** One plan for each style and request, without those that get no pieces. */
    bodies: () =>
      groups().flatMap(own => {
        const [first] = own
        if (!first || !own.some(({ number }) => number)) return []
        const orderGoodsList = own.map(({ skuId, goodsId, number }) => ({ skuId, goodsId, number }))
        return [{ key: keyOf(first), body: { ...body(first.ordersSn || undefined), orderGoodsList } }]
      }),

    /** Of several plans some are saved: their requests and pieces leave the form, which holds what is still to do. */
    takeOutSaved() {
      const made = groups()
        .flat()
        .filter(line => saved.has(keyOf(line)))
      const { sources, ...left } = leftToDo(asked.value, form, made)
      asked.value = sources
      Object.assign(form, left)
    },
  }
}

export type PlanEntry = ReturnType<typeof usePlanEntry>
