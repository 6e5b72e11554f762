/*
 * Holds the receipt of one delivery that brings back work of several outward orders, from reading
 * them to the records to be saved. `read` turns the answer into orders and SKUs with a share for
 * each order that sent them, and `begin` fills in what is expected. Figures are kept twice:
 * `numbers` by order and SKU for a plain receipt, `groups` by finding for an inspected one, and
 * `form.inspects` decides which of them counts. `enter` and `enterGroup` spread a total over the
 * orders with `allocate`, and `saves` makes the records from the figures that count.
 */
import { computed, ref, shallowRef } from 'vue'
import { RESULT, type Result } from '@/areas/quality'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accAdd, accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { useEntered } from '@/kit/document/useEntered'
import { RECOVER_STATE, withLists, type OutwardProcess, type OutwardSku } from '../outward'
import { travelsWith } from '../outwardProcesses'
import { NODE_ITEM } from '../recover/foundLines'
import { openPieces, type OpenPieces } from '../recover/openPieces'
import type { OutwardOrderInfo, RecoverSave } from '../recovery'
import { getOutwardOrders } from '../recovery.api'
import { allocate, RULE, type Share } from './outwardAllocation'

/** One outward order among those that come back together. */
export interface BatchOrder {
  ordersSn: string
  produceOrdersSn: string
  produceBatchSn?: string
  goodsSn: string
  processes: OutwardProcess[]
}

/** Pieces of a SKU that one of the orders has sent. */
export interface SentShare extends Share, OutwardSku, OpenPieces {}

/** A colour and size with all orders that have sent it. */
export interface BatchSku extends OutwardSku {
  shares: SentShare[]
}

/** Pieces of a SKU with one finding, by order. */
export interface FoundGroup {
  id: number
  skuId: number
  type: Result
  numbers: Record<string, number>
  /** By name: each order has its own processes. */
  blamed: string[]
  problemId?: number | ''
  problemName?: string
  remark: string
  attachmentList: UploadItem[]
}

/**
 * Shared by the whole module, so that ids stay distinct over several receipts.
 */
let lastGroup = 0
export const newGroup = (skuId: number, fields: Partial<FoundGroup> = {}): FoundGroup => ({
  id: ++lastGroup,
  skuId,
  type: RESULT.GOOD,
  numbers: {},
  blamed: [],
  problemId: '',
  problemName: '',
  remark: '',
  attachmentList: [],
  ...fields,
})

/**
 * `numbers` and `found` both build their keys with this; written and read keys must match to the
 * character, since a miss reads as 0.
 */
const keyOf = (ordersSn: string, skuId: number) => `${ordersSn} ${skuId}`

function orderOf({ ordersSn, outWardOrder: { order, workProcessList } }: OutwardOrderInfo): BatchOrder {
  const { produceOrdersSn, produceBatchSn, goodsSn } = order
  return { ordersSn, produceOrdersSn, produceBatchSn, goodsSn, processes: workProcessList }
}

/**
 * What `openPieces` gives as `number` becomes `issued`, the weight and limit in `allocate`. Lines
 * with 0 drop out, so an order without such pieces gets no share.
 */
function sharesOf({ ordersSn, outWardOrder }: OutwardOrderInfo): SentShare[] {
  const { order, orderGoodsList, recoverGoodsList } = outWardOrder
  const { createTime, deliveryTime } = order
  return openPieces(recoverGoodsList, orderGoodsList)
    .filter(({ number }) => number)
    .map(sent => ({
      ...sent,
      ordersSn,
      issued: sent.number,
      createTime,
      deliveryTime: Number(deliveryTime),
    }))
}

/** Every SKU that went out, in the order of the production orders. */
function skusOf(infos: readonly OutwardOrderInfo[]): BatchSku[] {
  const shares = groupBy(infos.flatMap(sharesOf), ({ skuId }) => skuId)
  // The lines of the production order come first: only they name the style.
  const known = groupBy(
    [
      ...infos.flatMap(({ outWardOrder }) => outWardOrder.produceOrderGoodSkus),
      ...infos.flatMap(({ outWardOrder }) => outWardOrder.orderGoodsList),
    ],
    ({ skuId }) => skuId,
  )
  // Of several lines for one SKU the first wins, so the order in which `known` is filled matters.
  // A SKU without a share is left out.
  return [...known].flatMap(([skuId, [sku]]) => {
    const sent = shares.get(skuId)
    return sku && sent ? { ...sku, shares: sent } : []
  })
}

/** Work of several outward orders comes back in one delivery. */
export function useBatchReceipt(ordersSnList: string[]) {
  const orders = shallowRef<BatchOrder[]>([])
  const skus = shallowRef<BatchSku[]>([])
  const mayInspect = ref(true)
  const form = ref({
    recoverState: RECOVER_STATE.ENDED as number,
    inspects: 0,
    rule: RULE.BY_WEIGHT as number,
    businessTime: Date.now(),
    remark: '',
  })
  const files = ref<UploadItem[]>([])
  const countsWaiting = ref(true)
  /** The order that is served first, by SKU. */
  const preferred = ref(new Map<number, string>())

  /** Pieces by order and SKU, and what was found of them. */
  const numbers = ref(new Map<string, number>())
  const groups = ref<FoundGroup[]>([])

  const skuById = computed(() => new Map(skus.value.map(sku => [sku.skuId, sku])))
  // Turns on the same switch as `received` in `figures`, so that what is expected and what counts
  // as received change together.
  const expected = ({ open, openWithWaiting }: SentShare) => (countsWaiting.value ? open : openWithWaiting)
  const each = (take: (share: SentShare) => number) =>
    skus.value.flatMap(({ skuId, shares }) =>
      shares.map(share => [keyOf(share.ordersSn, skuId), take(share)] as const),
    )

  // Writes `numbers` only; the groups of an inspected receipt stay as they are.
  const takeAll = () => (numbers.value = new Map(each(expected)))
  const clear = () => (numbers.value = new Map())

  const entered = useEntered(() => [numbers, groups, form, files].map(({ value }) => value))

  async function read() {
    if (!ordersSnList.length) return
    const found = (await getOutwardOrders({ body: { ordersSnList } })).data
    const data = found.map(info => ({ ...info, outWardOrder: withLists(info.outWardOrder) }))
    orders.value = data.map(orderOf)
    skus.value = skusOf(data)
    // A single order for which `travelsWith` gives no `goods` rules out the inspection for the
    // whole delivery.
    mayInspect.value = orders.value.every(({ processes }) => travelsWith(processes).goods)
  }

  /** All that is still out, unless something was entered already. */
  function begin() {
    // Needs the SKUs from `read`. Both `numbers` and `groups` are filled below, so that turning
    // the inspection on or off finds figures in place.
    if (entered.question()) return
    takeAll()
    groups.value = skus.value.map(({ skuId, shares }) =>
      newGroup(skuId, {
        numbers: Object.fromEntries(shares.map(share => [share.ordersSn, expected(share)])),
      }),
    )
    entered.begin()
  }

  async function load() {
    await read()
    begin()
  }

  const numberOf = (ordersSn: string, skuId: number) => numbers.value.get(keyOf(ordersSn, skuId)) ?? 0
  // Several groups may share SKU and result, so they are added up: 3 and 2 pieces of one order in
  // two such groups give 5. The sums are made once per change and then only looked up.
  const found = computed(() => {
    const sums = new Map<string, number>()
    for (const { skuId, type, numbers: byOrder } of groups.value) {
      for (const [ordersSn, number] of Object.entries(byOrder)) {
        const key = `${keyOf(ordersSn, skuId)} ${type}`
        sums.set(key, accAdd(sums.get(key) ?? 0, number))
      }
    }
    return (ordersSn: string, skuId: number, type: Result) =>
      sums.get(`${keyOf(ordersSn, skuId)} ${type}`) ?? 0
  })

  /** Of all orders together, or of one. */
  function enter(skuId: number, number: number, ordersSn?: string) {
    const shares = skuById.value.get(skuId)?.shares ?? []
    // A number for one order touches that entry alone; a total is spread anew over all orders of
    // the SKU. A total for an unknown SKU changes nothing, as there are no shares to spread it
    // over.
    const spread = ordersSn
      ? [[ordersSn, number] as const]
      : allocate(shares, number, form.value.rule, preferred.value.get(skuId))
    const next = new Map(numbers.value)
    for (const [sn, share] of spread) next.set(keyOf(sn, skuId), share)
    numbers.value = next
  }
  const sumOf = ({ skuId, shares }: BatchSku) =>
    accSum(shares.map(({ ordersSn }) => numberOf(ordersSn, skuId)))
  function prefer(skuId: number, ordersSn: string) {
    const next = new Map(preferred.value)
    // Preferring the same order again takes the preference back.
    if (next.get(skuId) === ordersSn) next.delete(skuId)
    else next.set(skuId, ordersSn)
    preferred.value = next
    const sku = skuById.value.get(skuId)
    // The sum stays and only its split changes: with 30 and 20 sent and 25 entered by weight, 15
    // and 10 become 5 and 20 once the second order is preferred.
    if (sku) enter(skuId, sumOf(sku))
  }
  function follow(rule: number) {
    // Set before the loop, because `enter` reads the rule from the form. Splits that were entered
    // order by order are spread anew as well.
    form.value.rule = rule
    for (const sku of skus.value) enter(sku.skuId, sumOf(sku))
  }

  /** What is found is spread by what was sent, whatever the rule. */
  function enterGroup(group: FoundGroup, number: number, ordersSn?: string) {
    // A total replaces the whole split without regard to the preferred order; a number for one
    // order keeps those of the others.
    const shares = skuById.value.get(group.skuId)?.shares ?? []
    group.numbers = ordersSn
      ? { ...group.numbers, [ordersSn]: number }
      : Object.fromEntries(allocate(shares, number, RULE.BY_WEIGHT))
  }
  const groupsOf = (skuId: number, type: Result) =>
    groups.value.filter(group => group.skuId === skuId && group.type === type)
  function enterFound(skuId: number, type: Result, number: number, ordersSn?: string) {
    // Only the first group of this SKU and result is written to, even where there are more.
    let [group] = groupsOf(skuId, type)
    if (!group) {
      groups.value.push(newGroup(skuId, { type }))
      // Read back from the list, since Vue hands out its reactive proxy there; a write to the
      // plain object just pushed would go unnoticed.
      group = groups.value.at(-1)
    }
    if (group) enterGroup(group, number, ordersSn)
  }

  const isInspected = computed(() => form.value.inspects === 1)
  // Without an inspection every entered piece counts as good.
  const goodOf = (ordersSn: string, skuId: number) =>
    isInspected.value ? found.value(ordersSn, skuId, RESULT.GOOD) : numberOf(ordersSn, skuId)
  const total = computed(() =>
    isInspected.value
      ? accSum(groups.value.flatMap(({ numbers: byOrder }) => Object.values(byOrder)))
      : accSum(numbers.value.values()),
  )

  const piecesOf = (ordersSn: string) =>
    skus.value.flatMap(({ goodsId, skuId, shares }) => {
      // An order that has not sent the SKU gets no line for it, nor does one with 0 good pieces.
      const number = shares.some(share => share.ordersSn === ordersSn) ? goodOf(ordersSn, skuId) : 0
      return number ? { goodsId, skuId, number } : []
    })

  function findingsOf({ ordersSn, processes }: BatchOrder): RecoverSave['inspectionOrderDts'] {
    return groups.value.flatMap(group => {
      const { skuId, type, numbers: byOrder, remark, problemId, blamed, attachmentList } = group
      const number = byOrder[ordersSn]
      if (!number) return []
      // Blame is kept by name, so each order contributes its own processes of that name with its
      // own ids. Good pieces carry no processes, problem or attachments.
      const isBad = type !== RESULT.GOOD
      return {
        goodsId: skuById.value.get(skuId)?.goodsId,
        skuId,
        type,
        number,
        remark,
        workProcessList: isBad
          ? processes
              .filter(({ workProcessName }) => blamed.includes(workProcessName))
              .map(({ workProcessId, workProcessName }) => ({
                workProcessId,
                workProcessName,
                workProcessItem: NODE_ITEM,
                type: 0 as const,
              }))
          : [],
        ...(isBad && { problemId, attachmentList: toFileRecords(attachmentList) }),
      }
    })
  }

  /** One record for each order from which something came; nothing without a single good piece. */
  function saves(): RecoverSave[] {
    const { recoverState, remark, businessTime } = form.value
    const attachmentList = toFileRecords(files.value)
    const time = keepDateWithNowTime(businessTime)
    const records = orders.value.flatMap(order => {
      const recoverGoodsList = piecesOf(order.ordersSn)
      // Left undefined for a plain receipt, and the field then stays out of the record altogether.
      const inspectionOrderDts = isInspected.value ? findingsOf(order) : undefined
      if (!recoverGoodsList.length && !inspectionOrderDts?.length) return []
      return {
        recoverState,
        isCreateInspectionOrder: isInspected.value,
        continueReport: false,
        attachmentList,
        recover: { remark, businessTime: time, ordersSn: order.ordersSn },
        recoverGoodsList,
        ...(inspectionOrderDts && { inspectionOrderDts }),
      }
    })
    // One good piece in any order is enough for all records to be kept, also those that hold
    // findings alone.
    return records.some(({ recoverGoodsList }) => recoverGoodsList.length) ? records : []
  }

  const figure = (take: (share: SentShare) => number) =>
    accSum(skus.value.flatMap(({ shares }) => shares.map(take)))
  const figures = computed(() => {
    const passed = figure(share => share.passed)
    const waiting = figure(share => share.waiting)
    const brought = accAdd(passed, waiting)
    const issued = figure(share => share.issued)
    // With 10 passed and 5 waiting, `received` is 15 while waiting pieces count, else 10;
    // `brought` is 15 either way.
    return { issued, waiting, brought, received: countsWaiting.value ? brought : passed }
  })

  return {
    orders,
    skus,
    skuById,
    mayInspect,
    form,
    files,
    countsWaiting,
    preferred,
    groups,
    isInspected,
    total,
    figures,
    found,
    numberOf,
    load,
    read,
    begin,
    leaveQuestion: entered.question,
    takeAll,
    clear,
    enter,
    prefer,
    follow,
    groupsOf,
    enterGroup,
    enterFound,
    saves,
  }
}
/**
 * `batchRows` takes three members through this type, as refs and not as plain values.
 */
export type BatchReceipt = ReturnType<typeof useBatchReceipt>
