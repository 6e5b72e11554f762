/*
 * Copies a list of nodes, or only the leaders of some of them, from a style, order or template to
 * the chosen styles and orders. The form and the chosen lists are shared state: `chooseType` sets
 * the kind and loads the nodes to choose from, `request` turns the state into the body, and `sync`
 * tests the entries, asks the server about unfit orders, has the user confirm and then copies.
 * Faults end up in `result`, whose rows `drop` can take to thin out the chosen orders.
 */
import { showFailToast, showSuccessToast } from 'vant'
import { computed, reactive, shallowRef } from 'vue'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenOrder } from '@/areas/production'
import { useOpening } from '@/kit/overlay/useOpening'
import { useOnce } from '@/kit/useOnce'
import { ask } from '@/platform/dialogs'
import { hasRight } from '@/store/authority'
import { useUserStore } from '@/store/user'
import type { NodeSource } from '../record/nodeForm'
import { listGoodsWorkProcess, listOrderWorkProcess } from '../record/nodes.api'
import type { WorkProcessNode } from '../record/workProcessNode'
import {
  checkNodeSync,
  SYNC_SOURCE,
  SYNC_TYPE,
  syncNodes,
  type FailedGoods,
  type FailedOrder,
  type WorkProcessSyncRequest,
} from './sync.api'
import { faultyOrders } from './syncFaults'

/** Where new wages are written, too. */
export const REPRICED = { REPORTS: '1', REPAIRS: '2' } as const

export interface SyncResult {
  rows: (FailedOrder | FailedGoods)[]
  /** How many took the nodes over; absent before anything was copied. */
  done?: number
}

/** What is copied of a list of nodes, to whom, and how that went. */
export function useNodeSync(source: NodeSource, id: number | string, given?: readonly WorkProcessNode[]) {
  const { switches } = useUserStore()
  const form = reactive({ type: SYNC_TYPE.ALL as number, updatesPrices: false, range: [] as string[] })
  const chosenNodes = shallowRef<WorkProcessNode[]>([])
  const goods = shallowRef<ChosenGoods[]>([])
  const orders = shallowRef<ChosenOrder[]>([])
  const nodes = shallowRef<readonly WorkProcessNode[]>(given ?? [])

  const isAll = computed(() => form.type === SYNC_TYPE.ALL)
  const count = computed(() => goods.value.length + orders.value.length)
  const mayUpdatePrices = computed(() => isAll.value && count.value > 0 && hasRight('updateReportPrice'))
  // `form.updatesPrices` may stay ticked after the kind or the choice has changed; only together
  // with `mayUpdatePrices` does it count.
  const updatesPrices = computed(() => mayUpdatePrices.value && form.updatesPrices)

  // Given nodes are used as they are, and for a template none are fetched here. It turns true only
  // after an answer, so that a failed load can be tried again with the next choice of kind.
  let areLoaded = given !== undefined || source === 'template'
  async function load() {
    if (areLoaded) return
    const { data } = await (source === 'goods'
      ? listGoodsWorkProcess({ query: { goodsId: Number(id) } })
      : listOrderWorkProcess({ query: { ordersSn: String(id) } }))
    nodes.value = data.workProcesses ?? []
    areLoaded = true
  }

  const { once } = useOnce()
  function chooseType(type: number) {
    form.type = type
    chosenNodes.value = []
    if (!isAll.value) void once(load)
  }

  // Just one of the three source fields is filled, the one that fits `syncSource`. Chosen nodes
  // without an id drop out, and a price flag is 1 only if prices are updated and the range names
  // it.
  function request(): WorkProcessSyncRequest {
    const repriced = (what: string) => (updatesPrices.value && form.range.includes(what) ? 1 : 0)
    return {
      syncSource: SYNC_SOURCE[source],
      syncGoodsId: source === 'goods' ? Number(id) : undefined,
      syncProduceOrdersSn: source === 'order' ? String(id) : undefined,
      syncWorkProcessTemplateId: source === 'template' ? Number(id) : undefined,
      syncedGoodsIds: goods.value.map(style => style.id),
      syncedProduceOrdersSns: orders.value.map(({ ordersSn }) => ordersSn),
      syncType: form.type,
      syncWorkProcessIds: isAll.value ? undefined : chosenNodes.value.flatMap(node => node.id ?? []),
      isSynReport: repriced(REPRICED.REPORTS),
      isSynSalaryReport: repriced(REPRICED.REPAIRS),
    }
  }

  const auditState = switches.isOpenWorkProcessEditAudit ? '、审核状态' : ''
  const question = () =>
    isAll.value
      ? `同步后工序列表的工序节点、工价、负责人${auditState}等信息将同步到选择的商品和生产单`
      : '确认同步负责人？'

  const result = useOpening<SyncResult>()

  /** True once everybody has taken the nodes over. */
  async function sync() {
    if (!isAll.value && chosenNodes.value.length === 0) return void showFailToast('请选择要同步的工序')
    if (count.value === 0) return void showFailToast('请选择需同步生产单或商品')
    if (updatesPrices.value && form.range.length === 0) return void showFailToast('请选择更新范围')
    // Built once, before the first wait, so that check and copy get the same body.
    const body = request()
    // Only a full copy to orders is checked beforehand. A fault stops it before anything is
    // copied, and the result then has no `done`.
    if (isAll.value && orders.value.length > 0) {
      const { data } = await checkNodeSync({ body })
      const rows = faultyOrders(data.failOrders ?? {}, body.syncedProduceOrdersSns)
      if (rows.length > 0) return result.open({ rows })
    }
    if ((await ask({ message: question(), confirmButtonText: '确定同步' })) !== 'confirm') return false
    const { data } = await syncNodes({ body })
    const rows = [...(data.failOrders ?? []), ...(data.failGoodses ?? [])]
    // With 3 styles and 2 orders chosen and one failure, 4 are done.
    const done = count.value - rows.length
    if (rows.length > 0) return result.open({ rows, done })
    showSuccessToast(`工序同步完成！同步成功数量：${done}`)
    return true
  }

  /** The orders that cannot take the nodes over are not chosen any more. */
  function drop(rows: SyncResult['rows']) {
    // A failed style has no order number and puts `false` into the set, which equals no order; the
    // chosen styles stay as they are.
    const faulty = new Set(rows.map(row => 'produceOrdersSn' in row && row.produceOrdersSn))
    orders.value = orders.value.filter(({ ordersSn }) => !faulty.has(ordersSn))
  }

  return {
    form,
    nodes,
    chosenNodes,
    goods,
    orders,
    isAll,
    auditState,
    mayUpdatePrices,
    updatesPrices,
    chooseType,
    sync,
    result,
    drop,
  }
}
