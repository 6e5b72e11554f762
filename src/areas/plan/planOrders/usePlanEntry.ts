import { computed, reactive, shallowRef, watch } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { orNothing, QUIET } from '@/api/orNothing'
import type { ChosenGoods } from '@/areas/basedata'
import { getGoods } from '@/areas/goods'
import type { ChosenClient, ChosenSupplier } from '@/areas/partner'
import { entrySkus, getUsualOrderType, type EntrySku } from '@/areas/production'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { linesBySource, mergeLines } from '@/common/orderConversion'
import { latestOnly } from '@/common/requests/latestOnly'
import type { Quantities } from '@/kit/table/skuQuantities'
import { useUserStore } from '@/store/user'
import { listBaseRequestOrder, type BaseOrder, type BaseOrderLine } from '../conversion/baseOrders.api'
import { getRequestOrder } from '../requests/requests.api'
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
export interface PlannedLine extends BaseOrderLine {
  skuId: number
  number: number
  requestNumber: number
}

interface PlanForm {
  /** The draft that is changed. */
  ordersSn?: string
  orderType?: { id: number; name: string }
  goods?: ChosenGoods
  storehouse?: Storehouse
  supplier?: ChosenSupplier
  client?: Pick<ChosenClient, 'id' | 'name'>
  businessTime: number | ''
  deliveryTime: number | ''
  contractTime: number | ''
  remark: string
  files: UploadItem[]
  skus: EntrySku[]
  quantities: Quantities
}

const named = (id?: number, name = '') => (id ? { id, name } : undefined)
const sent = (day: number | '') => (day ? keepDateWithNowTime(day) : '')

/** A plan for one style, or those that requests are turned into: one for each style and request. */
export function usePlanEntry({ ordersSn, copy, orderList = [] }: PlanInputs) {
  const form = reactive<PlanForm>({
    businessTime: Date.now(),
    deliveryTime: '',
    contractTime: '',
    remark: '',
    files: [],
    skus: [],
    quantities: new Map(),
  })
  /** What the requests ask for, in the order in which they were chosen. */
  const asked = shallowRef<readonly PlannedLine[]>([])
  const isConversion = orderList.length > 0
  const hasSeveralStyles = computed(() => new Set(asked.value.map(({ goodsId }) => goodsId)).size > 1)
  /** New plans by style and request, after a try that others failed. */
  const saved = new Map<string, string>()
  /** One that is taken out again is sent as 0. */
  let hadClient = false
  watch(
    () => form.client,
    client => (hadClient ||= client !== undefined),
    { flush: 'sync' },
  )

  function fill({ order, orderAttachmentList = [] }: BaseOrder, isRequest: boolean) {
    Object.assign(form, {
      orderType: named(order.orderType, order.orderTypeName),
      storehouse: order.storehouseId && {
        id: order.storehouseId,
        name: order.storehouseName ?? '',
        type: order.storehouseType,
      },
      client: isRequest ? undefined : named(order.clientId, order.clientName),
      deliveryTime: (isRequest ? order.wishDeliveryTime : order.deliveryTime) || '',
      contractTime: order.contractTime || '',
      businessTime: order.businessTime || form.businessTime,
      remark: order.remark ?? '',
      files: copiedFiles(orderAttachmentList),
    })
  }
  const setLines = (
    lines: readonly (EntrySku & { number?: number })[],
    pictures?: BaseOrder['goodsColorImgList'],
  ) => Object.assign(form, entrySkus(lines, pictures))

  async function convert() {
    const { data } = await listBaseRequestOrder({ body: { ordersSns: orderList } })
    fill(data, true)
    const place = ({ ordersSn: sn }: BaseOrderLine) => orderList.indexOf(sn)
    asked.value = (data.orderGoodsSkuList ?? data.orderGoodsList ?? [])
      .map(line => ({
        ...line,
        skuId: line.skuId ?? Number(line.id),
        number: line.number ?? 0,
        requestNumber: line.number ?? 0,
      }))
      .toSorted((a, b) => place(a) - place(b))
    const [first] = asked.value
    if (first && !hasSeveralStyles.value)
      form.goods = { id: first.goodsId, name: first.goodsName ?? '', goodsSn: first.goodsSn }
    setLines(merged.value, data.goodsColorImgList)
  }

  async function loadRequest(sn: string) {
    const { data } = await getRequestOrder({ query: { ordersSn: sn } })
    const { order, orderGoodsSkuList: lines } = data
    fill({ ...data, order }, true)
    const [first] = lines
    if (first) form.goods = { id: first.goodsId, name: first.goodsName ?? '', goodsSn: first.goodsSn }
    setLines(lines, data.goodsColorImgList)
  }
  async function loadPlan(sn: string) {
    const { data } = await getPlanOrder({ query: { ordersSn: sn } })
    const { order, orderGoodsList, attachmentList = [], goodsColorImgList } = data
    const isDraft = order.state === PLAN_STATE.DRAFT && String(copy) !== 'true'
    const head = {
      ...order,
      deliveryTime: order.deliveryTime || undefined,
      contractTime: order.contractTime || undefined,
    }
    fill({ order: head }, false)
    form.ordersSn = isDraft ? sn : undefined
    form.files = isDraft ? [...attachmentList] : copiedFiles(attachmentList)
    form.businessTime = order.businessTime || ''
    form.goods = { id: order.goodsId, name: order.goodsName ?? '', goodsSn: order.goodsSn }
    setLines(orderGoodsList, goodsColorImgList)
  }

  async function load() {
    if (isConversion) return convert()
    if (ordersSn) return ordersSn.startsWith('SCQQ') ? loadRequest(ordersSn) : loadPlan(ordersSn)
    if (!useUserStore().switches.defaultStoreInStorehouse) return undefined
    const last = await orNothing(getLastPlan({ hideLoading: true }))
    form.storehouse = named(last?.storehouseId, last?.storehouseName)
  }

  /** Nothing of the form changes until the style is there. */
  const takeStyle = latestOnly(
    async (goods: ChosenGoods) => {
      const [usual, style] = await Promise.all([
        orNothing(getUsualOrderType({ query: { goodsId: goods.id }, ...QUIET })),
        getGoods({ body: { id: goods.id, skuIsDisable: 0 } }),
      ])
      return { goods, usual, style: style.data }
    },
    ({ goods, usual, style }) => {
      form.goods = goods
      if (usual) form.orderType = named(usual.orderType, usual.oderTypeName)
      const lines = (style.goodsSkuDTOList ?? []).map(sku => ({
        ...sku,
        skuId: Number(sku.id),
        goodsId: goods.id,
        goodsName: goods.name,
        number: 0,
      }))
      setLines(lines, style.goodsColorImgList)
    },
  )

  const merged = computed(() => mergeLines(asked.value))
  /** One row for each SKU, with the pieces that were entered. */
  const rows = computed(() =>
    merged.value.map(line => ({ ...line, number: form.quantities.get(line.skuId) ?? 0 })),
  )

  function header(businessSn?: string): PlanOrderSave['order'] {
    return {
      ordersSn: form.ordersSn,
      businessSn,
      orderType: form.orderType?.id,
      storehouseId: form.storehouse?.id,
      supplierId: form.supplier?.id,
      clientId: form.client?.id ?? (hadClient ? 0 : undefined),
      remark: form.remark,
      deliveryTime: sent(form.deliveryTime),
      contractTime: sent(form.contractTime),
      businessTime: sent(form.businessTime),
    }
  }
  const enteredLines = () =>
    form.skus.map(({ skuId, goodsId }) => ({ skuId, goodsId, number: form.quantities.get(skuId) ?? 0 }))
  const attachmentList = () =>
    toFileRecords(form.files, form.ordersSn ? { ordersSn: form.ordersSn } : undefined)

  return {
    form,
    isConversion,
    hasSeveralStyles,
    rows,
    saved,
    load,
    total: computed(() => accSum([...form.quantities.values()])),

    chooseGoods: (goods: ChosenGoods | undefined) =>
      goods && goods.id !== form.goods?.id ? takeStyle(goods) : undefined,

    /** The name of a style that gets no pieces, or an empty one where there is but one style. */
    emptyStyle() {
      const ids = [...new Set(form.skus.map(({ goodsId }) => goodsId))]
      const empty = ids.find(id =>
        form.skus.every(({ goodsId, skuId }) => goodsId !== id || !form.quantities.get(skuId)),
      )
      if (empty === undefined) return undefined
      return hasSeveralStyles.value
        ? `「${form.skus.find(({ goodsId }) => goodsId === empty)?.goodsName}」`
        : ''
    },

    body: (): PlanOrderSave => ({
      order: header(),
      orderGoodsList: enteredLines(),
      attachmentList: attachmentList(),
    }),

    /** One plan for each style and request, without those that get no pieces or are saved already. */
    bodies: () =>
      linesBySource(asked.value, enteredLines()).flatMap(own => {
        const [{ goodsId, ordersSn: businessSn } = { goodsId: 0, ordersSn: '' }] = own
        const key = `${goodsId}-${businessSn}`
        if (saved.has(key) || !own.some(({ number }) => number)) return []
        const orderGoodsList = own.map(({ skuId, number }) => ({ skuId, goodsId, number }))
        const order = header(businessSn || undefined)
        return [{ key, body: { order, orderGoodsList, attachmentList: attachmentList() } }]
      }),
  }
}

export type PlanEntry = ReturnType<typeof usePlanEntry>
