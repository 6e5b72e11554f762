/*
 * Holds the form by which production hands pieces to a warehouse, from loading to the bodies that
 * are saved. `load`, `choose` and `chooseOne` fetch production orders and make lines of them,
 * which carry the numbers; summary and total are computed from these. `enter`, `enterLine`, `fill`
 * and the sharing rules write back through `setNumbers`. With several orders a number is entered
 * for a SKU as a whole and shared out over their lines.
 */
import { showSuccessToast, showToast } from 'vant'
import { computed, ref, shallowRef } from 'vue'
import type { SettlementAccount, Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { queryProduceReportList, REPORT_TYPE } from '@/areas/nodes'
import { getProduceOrder, getSeveralProduceOrders, type ProduceOrderRecord } from '@/areas/production'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { named } from '@/common/lists'
import { latestOnly } from '@/common/requests/latestOnly'
import type { Quantities } from '@/kit/table/skuQuantities'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'
import { shareOut, SHARING } from './split'
import { linesOfOrder, openOf, passedBySku, summed, type FillField, type StoreInLine } from './storeInLines'
import { getStoreIn, type StoreInOrder, type StoreInSave } from './storeIns.api'
import { useTargets } from './useTargets'

export interface StoreInInputs {
  /** A draft, or what a copy is made of. */
  ordersSn?: string
  copyOrder?: boolean
  /** The production order that it is for. */
  selectedOrdersSn?: string
}

const OVER_CUT = '入库数不能超过裁床数!'

/** In the linked systems a store-in has a warehouse of theirs, else one of ours. */
function storehouseOf(order: StoreInOrder): Storehouse {
  const { INVENTORY, JUSHUITAN, KUAIMAI, OWN } = STOREHOUSE_TYPE
  const { isStorehouseId, jstStorehouseId, kmStorehouseId, storehouseId, storehouseName: name = '' } = order
  // The first id that is set wins, in this order; a missing name of the linked system gives way to
  // the common one.
  if (isStorehouseId) return { id: isStorehouseId, name: order.isStorehouseName ?? name, type: INVENTORY }
  if (jstStorehouseId) return { id: jstStorehouseId, name: order.jstStorehouseName ?? name, type: JUSHUITAN }
  if (kmStorehouseId) return { id: kmStorehouseId, name: order.kmStorehouseName ?? name, type: KUAIMAI }
  return { id: storehouseId, name, type: OWN }
}

/**
 * One order is fetched by itself, several in one call. An empty list, or an empty first number,
 * gives no records and no request.
 */
async function recordsOf(ordersSns: readonly string[]): Promise<ProduceOrderRecord[]> {
  const [ordersSn, ...others] = ordersSns
  if (!ordersSn) return []
  if (!others.length) return [(await getProduceOrder({ query: { ordersSn } })).data]
  return (await getSeveralProduceOrders({ body: { ordersSns: [...ordersSns] } })).data.orderDetails
}

/** What production hands over to a warehouse: the pieces of one order, or of several of the same style. */
export function useStoreIn(given: StoreInInputs) {
  // An empty date is ''. `bodyOf` makes the present time of an empty business time and leaves an
  // empty planned date out.
  const form = ref<{
    storehouse?: Storehouse
    businessTime: number | ''
    planArriveDate: number | ''
    account?: SettlementAccount
    remark: string
  }>({ businessTime: Date.now(), planArriveDate: '', remark: '' })
  const files = ref<UploadItem[]>([])
  /** As the server has it, once it has. */
  const saved = shallowRef<StoreInOrder>()
  const targets = useTargets(() => form.value.storehouse)

  // Nothing in here sets it; it is the caller's, and it decides how numbers are entered, filled
  // and saved.
  const isSeveral = ref(false)
  const records = shallowRef<ProduceOrderRecord[]>([])
  const orders = computed(() => records.value.map(({ order }) => order))
  /** Hundreds, so they are changed as a whole. */
  const lines = shallowRef<readonly StoreInLine[]>([])
  // Makes new line objects each time, so a line held from before is no longer found in the list by
  // identity.
  const setNumbers = (numberOf: (line: StoreInLine) => number) =>
    (lines.value = lines.value.map(line => ({ ...line, number: numberOf(line) })))
  /** Among several, what an order has not cut by SKU raises nobody's limit. */
  const summary = computed(() =>
    summed(
      isSeveral.value
        ? lines.value.map(line => (line.isCounted ? line : { ...line, cutBedNumber: 0 }))
        : lines.value,
    ),
  )
  const total = computed(() => accSum(lines.value.map(({ number }) => number)))

  // An order without nodes has an undefined one and so counts as uncounted below.
  const lastNodes = computed(() =>
    records.value.map(({ order, workProcessList }) => ({ order, node: workProcessList.at(-1) })),
  )
  /** Orders whose last node does not tell colours and sizes. */
  const uncounted = computed(() =>
    lastNodes.value.filter(({ node }) => node?.reportType !== REPORT_TYPE.BY_SKU),
  )

  // Kept so that `fill` can wait for the numbers of the last nodes.
  let counting: Promise<unknown> | undefined
  // Several of these can run at once. Each reads the lines after its reply has come and changes
  // only those of its own order, so neither other replies nor numbers typed meanwhile are lost.
  async function countLastNode(workProcessId: number, ordersSn: string) {
    const { data } = await queryProduceReportList({ body: { workProcessId }, hideLoading: true })
    const passed = passedBySku(data)
    lines.value = lines.value.map(line =>
      line.ordersSn === ordersSn ? { ...line, lastNodeNumber: passed.get(line.skuId) ?? 0 } : line,
    )
  }

  const ask = latestOnly(
    async (ordersSns: readonly string[], quantities?: Quantities) => ({
      found: await recordsOf(ordersSns),
      quantities,
    }),
    ({ found, quantities }) => {
      records.value = found
      lines.value = found
        .flatMap(linesOfOrder)
        .map(line => ({ ...line, number: quantities?.get(line.skuId) ?? 0 }))
      // Not awaited, so the lines can be used at once. It must come after both assignments:
      // `lastNodes` is computed from the records, and the counts are written into the lines.
      counting = Promise.all(
        lastNodes.value.map(
          ({ order, node }) =>
            node?.reportType === REPORT_TYPE.BY_SKU &&
            // Without them the box fills nothing.
            countLastNode(node.id, order.ordersSn).catch(() => {}),
        ),
      )
    },
  )

  const filled = ref<FillField | ''>('')
  // False until the first fill has gone through, which therefore shows no toast.
  let hasFilled = false
  /** Nothing clears them, and what is still on its way. */
  async function choose(ordersSns: readonly string[], quantities?: Quantities) {
    // Cleared before the wait, so that a `fill` still waiting for counts finds its field gone and
    // leaves the new lines alone.
    filled.value = ''
    await ask(ordersSns, quantities)
  }
  /** One order brings its warehouse with it. */
  async function chooseOne(ordersSn: string) {
    await choose([ordersSn])
    const [order] = orders.value
    // Another order may have been chosen during the wait; its warehouse must not be replaced by
    // this one's.
    if (order?.ordersSn === ordersSn && order.storehouseId)
      form.value.storehouse = {
        id: order.storehouseId,
        name: order.storehouseName ?? '',
        type: order.storehouseType,
      }
  }

  // A given production order goes before a stored store-in; with neither, the form starts from the
  // default warehouse and account.
  async function load() {
    if (given.selectedOrdersSn) return chooseOne(given.selectedOrdersSn)
    if (!given.ordersSn) {
      const defaults = useDefaultConfigStore()
      const [storehouse, account] = await Promise.all([
        defaults.GET_DEFAULT_STOREHOUSE(),
        defaults.GET_DEFAULT_ACCOUNT(),
      ])
      if (storehouse.id) form.value.storehouse = storehouse
      if (account.id) form.value.account = account
      return undefined
    }
    const { data } = await getStoreIn({ query: { ordersSn: given.ordersSn } })
    const { order, orderGoodsList, attachmentList } = data
    // A copy leaves this empty, so its bodies carry no number of the order that it was made of.
    saved.value = given.copyOrder ? undefined : order
    form.value = {
      storehouse: storehouseOf(order),
      businessTime: order.businessTime,
      planArriveDate: order.planArriveDate ?? '',
      account: named(order.accountId, order.accountName),
      remark: order.remark ?? '',
    }
    files.value = given.copyOrder ? copiedFiles(attachmentList) : [...attachmentList]
    // Not `chooseOne`, which would put the production order's warehouse in place of the stored
    // one.
    return choose(
      [order.produceOrdersSn],
      new Map(orderGoodsList.map(({ skuId, number }) => [skuId, number])),
    )
  }

  const rule = ref<number>(SHARING.CUT)
  const first = ref<string>()
  // Also true while there are no lines.
  const isUncut = computed(() => lines.value.every(({ cutBedNumber }) => !cutBedNumber))

  function share(totals: Quantities) {
    if (isUncut.value && isSeveral.value && rule.value > SHARING.ORDERED)
      showToast('当前所选生产单皆无裁床数，已按下单权重分配')
    const bySku = new Map<number, StoreInLine[]>()
    for (const line of lines.value) bySku.set(line.skuId, [...(bySku.get(line.skuId) ?? []), line])
    const sharing = { rule: rule.value, first: first.value, isUncut: isUncut.value }
    const shared = new Map<StoreInLine, number>()
    // The shares come back in the order of `own`, so the index leads to the line. The map is keyed
    // by line objects because a SKU can occur once in each order, and `setNumbers` still hands
    // over those same objects.
    for (const [skuId, own] of bySku) {
      const shares = shareOut(totals.get(skuId) ?? 0, own, sharing)
      own.forEach((line, index) => shared.set(line, shares[index] ?? 0))
    }
    setNumbers(line => shared.get(line) ?? 0)
  }
  // What stands there now, so that a changed rule shares the same amounts anew.
  const totals = () => new Map(summary.value.map(({ skuId, number }) => [skuId, number]))

  const isLimited = () => useUserStore().switches.excessLimitInboundNumber
  /** Whole rows and columns come at once, so it is said once. */
  function enter(numbers: Quantities) {
    let isOver = false
    const limited = new Map(
      summary.value.map(line => {
        // A SKU that is missing counts as 0, so `numbers` must hold the untouched ones as well.
        const number = numbers.get(line.skuId) ?? 0
        const limit = openOf(line.cutBedNumber, line)
        // What was filled in or loaded stays until somebody changes it.
        const isTooMuch = isLimited() && number !== line.number && number > limit
        // With the switch on, a limit of 100 and 120 loaded from a draft, entering 120 again keeps
        // 120, while 130 becomes 100 and brings the toast. With the switch off 130 stays.
        isOver ||= isTooMuch
        return [line.skuId, isTooMuch ? limit : number]
      }),
    )
    if (isSeveral.value) share(limited)
    else setNumbers(line => limited.get(line.skuId) ?? 0)
    if (isOver) showToast(OVER_CUT)
  }
  // `entered` must come from the present list, as it is found by identity. With 40 available, 55
  // becomes 40 while the limit is on.
  function enterLine(entered: StoreInLine, number: number) {
    const isOver = isLimited() && number > entered.available
    setNumbers(line => (line !== entered ? line.number : isOver ? line.available : number))
    if (isOver) showToast(OVER_CUT)
  }

  /** Ticking fills every line from a field, and unticking clears them. */
  async function fill(field: FillField | '') {
    // Checked before anything changes: a single order without sizes stops the whole filling, and
    // the tick stays as it was.
    if (field === 'lastNodeNumber' && uncounted.value.length) {
      const names = isSeveral.value
        ? uncounted.value.map(({ order }) => getProduceOrdersSn(order)).join('、')
        : ''
      showToast(`${names}最后节点不是明细汇报，无法获取尺码数量`)
      return
    }
    filled.value = field
    if (!lines.value.length) return
    // Filled lines have numbers of their own and are no shares of a total, so rule and preferred
    // order are dropped. Clearing keeps both.
    if (isSeveral.value && field) {
      rule.value = 0
      first.value = undefined
    }
    if (field === 'lastNodeNumber') await counting
    // During the wait the box may have been unticked or other orders chosen.
    if (filled.value !== field) return
    setNumbers(line => (field ? openOf(line[field], line) : 0))
    if (hasFilled) showSuccessToast(field ? '已填入！' : '已清空！')
    hasFilled = true
  }

  // A single order sends its lines of 0 pieces too, several orders only those above 0.
  function bodyOf(ordersSn: string): StoreInSave {
    const { storehouse, businessTime, planArriveDate, account, remark } = form.value
    // Undefined unless a draft is edited, and spreading it then adds nothing; a draft's number
    // goes on the order, its lines and its files.
    const number = saved.value && { ordersSn: saved.value.ordersSn }
    const own = lines.value.filter(line => line.ordersSn === ordersSn)
    return {
      order: {
        produceOrdersSn: ordersSn,
        storehouseId: storehouse?.id ?? 0,
        businessTime: keepDateWithNowTime(businessTime || Date.now()),
        planArriveDate: planArriveDate ? keepDateWithNowTime(planArriveDate) : undefined,
        remark,
        accountId: account?.id ?? 0,
        ...number,
      },
      ...targets.body(),
      ...(!isSeveral.value && { isAllStoreOut: 0 as const }),
      orderGoodsList: own
        .filter(line => !isSeveral.value || line.number > 0)
        .map(({ skuId, goodsId, number: pieces }) => ({ skuId, goodsId, number: pieces, ...number })),
      attachmentList: toFileRecords(files.value, number),
    }
  }

  return {
    form,
    files,
    saved,
    targets,
    load,
    isSeveral,
    orders,
    lines,
    summary,
    total,
    choose,
    chooseOne,
    filled,
    fill,
    enter,
    enterLine,

    rule,
    first,
    changeRule(chosen: number) {
      // Sharing anew would undo what was typed into single lines, so choosing the same rule again
      // does nothing.
      if (chosen === rule.value) return
      filled.value = ''
      rule.value = chosen
      share(totals())
    },
    /** The order that is filled before the others; the same one again is none. */
    prefer(ordersSn: string) {
      filled.value = ''
      first.value = first.value === ordersSn ? undefined : ordersSn
      share(totals())
    },

    // One body for each order: warehouse, dates, remark and files are the same, the lines are its
    // own.
    bodies: () => orders.value.map(({ ordersSn }) => bodyOf(ordersSn)),
  }
}

export type StoreInEntry = ReturnType<typeof useStoreIn>
