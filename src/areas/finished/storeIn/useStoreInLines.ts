import { showSuccessToast, showToast } from 'vant'
import { computed, ref, shallowRef } from 'vue'
import { orNothing } from '@/api/orNothing'
import { queryProduceReportList, REPORT_TYPE } from '@/areas/nodes'
import { getProduceOrder, getSeveralProduceOrders, type ProduceOrderRecord } from '@/areas/production'
import { accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { latestOnly } from '@/common/requests/latestOnly'
import type { Quantities } from '@/kit/table/skuQuantities'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'
import { shareOut, SHARING } from './split'
import { linesOfOrder, openOf, passedBySku, summed, type FillField, type StoreInLine } from './storeInLines'

const OVER_CUT = '入库数不能超过裁床数!'
const MOVED = '生产入库数已改变，请核对后再入库'

async function askOrders(ordersSns: readonly string[]) {
  const [ordersSn, ...others] = ordersSns
  if (!ordersSn) return []
  if (!others.length) return [(await getProduceOrder({ query: { ordersSn } })).data]
  return (await getSeveralProduceOrders({ body: { ordersSns: [...ordersSns] } })).data.orderDetails
}
/** Of an order without nodes, the server may leave out their list. */
const recordsOf = async (ordersSns: readonly string[]): Promise<ProduceOrderRecord[]> =>
  (await askOrders(ordersSns)).map(record => ({ ...record, workProcessList: record.workProcessList ?? [] }))

/** The pieces that are stored in: of one production order, or shared among several of the same style. */
export function useStoreInLines() {
  const isSeveral = ref(false)
  const records = shallowRef<ProduceOrderRecord[]>([])
  const orders = computed(() => records.value.map(({ order }) => order))
  /** Hundreds, so they are changed as a whole. */
  const lines = shallowRef<readonly StoreInLine[]>([])
  const setNumbers = (numberOf: (line: StoreInLine, index: number) => number) =>
    (lines.value = lines.value.map((line, index) => ({ ...line, number: numberOf(line, index) })))
  /** Among several, what an order has not cut by SKU raises nobody's limit. */
  const summary = computed(() =>
    summed(
      isSeveral.value
        ? lines.value.map(line => (line.isCounted ? line : { ...line, cutBedNumber: 0 }))
        : lines.value,
    ),
  )
  const total = computed(() => accSum(lines.value.map(({ number }) => number)))

  const lastNodes = computed(() =>
    records.value.map(({ order, workProcessList }) => ({ order, node: workProcessList.at(-1) })),
  )
  /** Orders whose last node does not tell colours and sizes. */
  const uncounted = computed(() =>
    lastNodes.value.filter(({ node }) => node?.reportType !== REPORT_TYPE.BY_SKU),
  )

  let counting: Promise<unknown> | undefined
  async function countLastNode(workProcessId: number, ordersSn: string) {
    // Without them the box fills nothing.
    const passed = passedBySku((await orNothing(queryProduceReportList, { body: { workProcessId } })) ?? [])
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
      counting = Promise.all(
        lastNodes.value.map(
          ({ order, node }) =>
            node?.reportType === REPORT_TYPE.BY_SKU && countLastNode(node.id, order.ordersSn),
        ),
      )
    },
  )

  const filled = ref<FillField | ''>('')
  let hasFilled = false
  /** Nothing clears them, and what is still on its way. */
  async function choose(ordersSns: readonly string[], quantities?: Quantities) {
    filled.value = ''
    await ask(ordersSns, quantities)
  }
  const rule = ref<number>(SHARING.CUT)
  const first = ref<string>()
  const isUncut = computed(() => lines.value.every(({ cutBedNumber }) => !cutBedNumber))

  const isLimited = () => useUserStore().switches.excessLimitInboundNumber
  function share(totals: Quantities) {
    if (isUncut.value && isSeveral.value && rule.value > SHARING.ORDERED)
      showToast('当前所选生产单皆无裁床数，已按下单权重分配')
    const sharing = {
      rule: rule.value,
      first: first.value,
      isUncut: isUncut.value,
      isLimited: isLimited(),
    }
    const shared = new Map<StoreInLine, number>()
    for (const [skuId, own] of groupBy(lines.value, line => line.skuId)) {
      const shares = shareOut(totals.get(skuId) ?? 0, own, sharing)
      own.forEach((line, index) => shared.set(line, shares[index] ?? 0))
    }
    setNumbers(line => shared.get(line) ?? 0)
  }
  const totals = () => new Map(summary.value.map(({ skuId, number }) => [skuId, number]))

  /** Whole rows and columns come at once, so it is said once. */
  function enter(numbers: Quantities) {
    let isOver = false
    const limited = new Map(
      summary.value.map(line => {
        const number = numbers.get(line.skuId) ?? 0
        const limit = openOf(line.cutBedNumber, line)
        // What was filled in or loaded stays until somebody changes it.
        const isTooMuch = isLimited() && number !== line.number && number > limit
        isOver ||= isTooMuch
        return [line.skuId, isTooMuch ? limit : number]
      }),
    )
    if (isSeveral.value) share(limited)
    else setNumbers(line => limited.get(line.skuId) ?? 0)
    if (isOver) showToast(OVER_CUT)
  }
  function enterLine(entered: StoreInLine, number: number) {
    const isOver = isLimited() && number > entered.available
    setNumbers(line => (line !== entered ? line.number : isOver ? line.available : number))
    if (isOver) showToast(OVER_CUT)
  }

  /**
   * Others may have stored pieces in since the orders were loaded, perhaps the very same: the user is told, and what
   * exceeds the limit only because of that gives way. True when nobody has.
   */
  async function isUpToDate() {
    const keyOf = ({ ordersSn, skuId }: StoreInLine) => `${ordersSn} ${skuId}`
    const known = new Map(lines.value.map(line => [keyOf(line), line]))
    const found = await recordsOf(orders.value.map(({ ordersSn }) => ordersSn))
    let [isOver, isMoved] = [false, false]
    lines.value = found.flatMap(linesOfOrder).map(line => {
      const old = known.get(keyOf(line)) ?? line
      const { number, lastNodeNumber } = old
      const limit = openOf(line.cutBedNumber, line)
      const isTooMuch = isLimited() && number > limit && limit < openOf(old.cutBedNumber, old)
      isOver ||= isTooMuch
      isMoved ||= number > 0 && line.sumProduceStoreInNumber > old.sumProduceStoreInNumber
      return { ...line, lastNodeNumber, number: isTooMuch ? limit : number }
    })
    if (isOver || isMoved) showToast(isOver ? OVER_CUT : MOVED)
    return !isOver && !isMoved
  }

  /** Ticking fills every line from a field, and unticking clears them. */
  async function fill(field: FillField | '') {
    if (field === 'lastNodeNumber' && uncounted.value.length) {
      const names = isSeveral.value
        ? uncounted.value.map(({ order }) => getProduceOrdersSn(order)).join('、')
        : ''
      showToast(`${names}最后节点不是明细汇报，无法获取尺码数量`)
      return
    }
    filled.value = field
    if (!lines.value.length) return
    if (isSeveral.value && field) {
      rule.value = 0
      first.value = undefined
    }
    const before = lines.value
    if (field === 'lastNodeNumber') await counting
    if (filled.value !== field) return
    setNumbers((line, index) => {
      // What was typed until then stays.
      if (line.number !== before[index]?.number) return line.number
      return field ? openOf(line[field], line) : 0
    })
    if (hasFilled) showSuccessToast(field ? '已填入！' : '已清空！')
    hasFilled = true
  }

  return {
    isSeveral,
    orders,
    lines,
    summary,
    total,
    choose,
    filled,
    fill,
    enter,
    enterLine,
    isUpToDate,

    rule,
    first,
    changeRule(chosen: number) {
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
  }
}
