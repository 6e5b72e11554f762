import { showToast } from 'vant'
import { computed, ref, shallowRef, watch } from 'vue'
import {
  queryWorkProcessReportList,
  REPORT_AUDIT,
  REPORT_TYPE,
  reportedTotal,
  selectWorkProcessList,
} from '@/areas/nodes'
import type { OrderNode } from '@/areas/nodes'
import { getProduceOrder, type ProduceOrderRecord } from '@/areas/production'
import { accAdd, accMul, accSum, toNumberOrZero } from '@/common/decimals'
import { isChangedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { OUTWARD_TYPE } from '../outward'
import { travelsWith } from '../outwardProcesses'
import { mayCountWhole, nodeBefore, skuFigures, withNodesBefore } from './sendingNodes'

type Numbers = Map<number, number>

/** Which processes of an order go out, and how many pieces. */
export function useSending(ordersSn: string, workProcessId: number) {
  const record = shallowRef<ProduceOrderRecord>()
  /** Those that can go out. */
  const nodes = shallowRef<OrderNode[]>([])
  /** In node order, each with the price for this factory. */
  const chosen = ref<OrderNode[]>([])
  /** Their ids as they were ticked. */
  const ticked = ref<number[]>([])
  const outwardType = ref<number>(OUTWARD_TYPE.BY_SKU)
  const numbers = ref<Numbers>(new Map())
  const whole = ref<number | ''>('')

  async function loadNodes() {
    const { data } = await selectWorkProcessList({ query: { ordersSn } })
    nodes.value = withNodesBefore(data).filter(({ isOutward }) => isOutward)
  }
  async function load() {
    const [order] = await Promise.all([getProduceOrder({ query: { ordersSn } }), loadNodes()])
    record.value = order.data
    choose(nodes.value.filter(({ id }) => id === workProcessId))
  }

  /** In the order of ticking; a price that was typed stays. */
  function choose(wanted: readonly OrderNode[]) {
    ticked.value = wanted.map(({ id }) => id)
    chosen.value = nodes.value
      .filter(({ id }) => ticked.value.includes(id))
      .map(node => chosen.value.find(({ id }) => id === node.id) ?? { ...node })
  }

  const sentOut = () =>
    accSum(
      nodes.value.filter(({ id }) => ticked.value.includes(id)).map(({ outWardNumber }) => outWardNumber),
    )
  /** A colleague may have sent out the same pieces: two factories would be waiting for them. */
  const isSentMeanwhile = () => isChangedMeanwhile(loadNodes, sentOut, '已外发数已改变，请核对后再外发')

  const isWholeAllowed = computed(() => mayCountWhole(chosen.value))
  watch(isWholeAllowed, allowed => {
    if (allowed || outwardType.value !== OUTWARD_TYPE.WHOLE) return
    outwardType.value = OUTWARD_TYPE.BY_SKU
    showToast({
      message: '所选工序的汇报类型都必须为汇报整体数量或汇报整体完成才允许整体数量外发',
      duration: 4000,
    })
  })
  const travels = computed(() => travelsWith(chosen.value))
  watch(
    () => travels.value.goods,
    goods => {
      if (goods) return
      numbers.value = new Map()
      whole.value = ''
    },
  )

  /** The table tells what has become of the pieces of the one that was ticked first. */
  const shownNode = computed(() => nodes.value.find(({ id }) => id === ticked.value[0]))
  const rows = computed(() =>
    (record.value?.orderGoodsList ?? []).map(
      ({ goodsId, skuId, colorId, colorName, sizeId, sizeName, skuBarCode }) => ({
        goodsId,
        skuId,
        colorId,
        colorName,
        sizeId,
        sizeName,
        skuBarCode,
        ...skuFigures(shownNode.value, skuId),
        number: numbers.value.get(skuId) ?? 0,
      }),
    ),
  )
  const total = computed(() =>
    outwardType.value === OUTWARD_TYPE.WHOLE ? Number(whole.value) : accSum(numbers.value.values()),
  )
  const fee = computed(() => accMul(accSum(chosen.value.map(({ price }) => price)), total.value))

  function fill(filled: Numbers, sum = accSum(filled.values())) {
    numbers.value = filled
    whole.value = sum || ''
  }
  function fillFrom(field: 'number' | 'cutBedNumber') {
    const { orderGoodsList = [], order } = record.value ?? {}
    const filled = new Map(orderGoodsList.map(line => [line.skuId, toNumberOrZero(line[field])]))
    fill(filled, accSum(filled.values()) || order?.sumCutBedNumber)
  }
  const before = computed(() => nodeBefore(nodes.value, chosen.value))
  async function fillFinished(node: OrderNode) {
    const [entered, count] = [numbers.value, whole.value]
    const { data } = await queryWorkProcessReportList({ query: { workProcessId: node.id } })
    // What was entered meanwhile stays, and other processes may have another node before them.
    if (numbers.value !== entered || whole.value !== count || before.value?.id !== node.id) return
    const passed = data.filter(({ auditState }) => auditState === REPORT_AUDIT.PASSED)
    if (node.reportType !== REPORT_TYPE.BY_SKU) return fill(new Map(), reportedTotal(passed, node.reportType))
    const filled: Numbers = new Map()
    for (const { skuId, number } of passed.flatMap(({ reportGoodsList = [] }) => reportGoodsList))
      filled.set(skuId, accAdd(filled.get(skuId) ?? 0, number))
    fill(filled)
  }
  const fills = computed(() => [
    { name: '填充生产单数', fill: () => fillFrom('number') },
    ...(before.value
      ? [{ name: '填充前工序完成数', fill: () => before.value && fillFinished(before.value) }]
      : []),
    { name: '填充裁床数', fill: () => fillFrom('cutBedNumber') },
  ])

  return {
    record,
    nodes,
    chosen,
    ticked,
    choose,
    load,
    isSentMeanwhile,
    travels,
    shownNode,
    rows,
    numbers,
    outwardType,
    isWholeAllowed,
    whole,
    total,
    fee,
    fills,
  }
}
export type Sending = ReturnType<typeof useSending>
