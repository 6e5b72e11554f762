/*
 * Ties the header of one stock check to its counts and to the buttons of its editor. A new check
 * gets its number when a warehouse is chosen: `choose` begins it on the server and keeps the
 * affiliation ID that comes back. A given one is fetched by `load`, header first and then the
 * counted lines. `order` and `affiliationId` are the shared state; `check` is derived from them
 * and handed on to the counts. Draft and submit both go through `mayKeep`, which waits until no
 * count is left unsaved.
 */
import { showToast } from 'vant'
import { computed, ref } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { loadSettled } from '@/kit/document/loadSettled'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { renew } from '@/kit/page/useLoad'
import { navigate } from '@/navigation/router'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import type { CheckKind, CountedCheck } from './checkKind'
import type { StockCheckCalls, StockCheckOrder } from './stockChecks.api'
import { useStockCounts } from './useStockCounts'

const { DRAFT, REVOKE } = ORDERSTATE

/** The life of a stock check, from its first count until it is revoked; without a number it begins a new one. */
export function useStockCheck<Filter extends object>(kind: CheckKind<Filter>, given?: string) {
  const { calls, rights, noun, route } = kind
  const order = ref<StockCheckOrder>({
    ordersSn: '',
    state: 0,
    storehouseId: 0,
    storehouseName: '',
    remark: '',
  })
  // Stays 0 until the server has begun or returned the check, and `isBegun` takes 0 as not begun.
  const affiliationId = ref(0)
  const check = computed((): CountedCheck => {
    const { ordersSn, storehouseId, state } = order.value
    return { ordersSn, storehouseId, affiliationId: affiliationId.value, isOpen: state <= DRAFT }
  })
  // Handed over as a function, so that each request of the counts reads the warehouse and number
  // of that moment instead of those at setup.
  const counts = useStockCounts(kind, () => check.value)

  async function choose({ id, name }: Storehouse) {
    order.value.storehouseId = id
    order.value.storehouseName = name
    // With a number the check exists already: another warehouse changes only the header and the
    // stock compared with, and no second check is begun.
    if (order.value.ordersSn) return counts.compare()
    if (!id) return
    const { data } = await calls.begin({ body: { order: { storehouseId: id } } })
    affiliationId.value = data.affiliation.id
    order.value.ordersSn = data.affiliation.ordersSn
    // Has to come last, as it asks with the number and affiliation ID that were set just above.
    await counts.countUncounted()
  }

  async function load() {
    if (!given) return choose(await useDefaultConfigStore().GET_OWN_STOREHOUSE())
    const { data } = await calls.get({ query: { ordersSn: given } })
    // The header goes first because `reload` reads the number, warehouse and state through
    // `check`.
    order.value = data.order
    affiliationId.value = data.affiliationList?.[0]?.id ?? 0
    await counts.reload()
  }

  // A new check, or one that is closed here already, is answered without a request. Otherwise the
  // state is fetched again, and one that differs from the state shown counts as no longer open.
  async function isOpen() {
    if (!given || !check.value.isOpen) return check.value.isOpen
    return (await calls.get({ query: { ordersSn: given } })).data.order.state === order.value.state
  }
  const loadIfSettled = loadSettled(load, isOpen)
  const { busy, run, passes, leave } = useDocumentEditor({
    load: loadIfSettled,
    list: kind.list,
    leaveQuestion: () => (counts.isChanged ? '当前盘点尚未保存，确认要退出？' : undefined),
    leaveText: '退出',
    // A check opened by its number may hold counts of others, so `true` asks for only the changes
    // made here to be taken back; one begun here is discarded as a whole.
    discard: () => counts.discard(given !== undefined),
  })

  // Both IDs must be other than 0: a warehouse is already set while `begin` is still under way,
  // but the affiliation is not.
  const isBegun = (): Check => [check.value.storehouseId && check.value.affiliationId, '请选择仓库！']
  const isCounted = (): Check => [counts.items.size, `请选择盘点${noun}！`]

  /** Nothing is kept or posted as long as a count is missing in it. */
  async function mayKeep(checks: Check[]) {
    if (!passes(checks)) return false
    const isComplete = await counts.complete()
    if (isComplete) return true
    // Somebody else may have posted it: then no count reaches it any more.
    await loadIfSettled()
    // Said only if the check is still open after loading; for a closed one another try would be
    // pointless.
    if (check.value.isOpen) showToast('有盘点数未保存，请重试')
    return false
  }

  // The check that is open already is loaded again in place, as its route would stay the same. A
  // new one moves to the route with its number.
  const show = (sn: string) =>
    sn === given ? renew(load) : navigate(route, { query: { ordersSn: sn }, replace: true })

  function saving(request: StockCheckCalls['submit']) {
    const { ordersSn, storehouseId, remark } = order.value
    // Carries no lines, since the counts have been saved one by one before this.
    const body = { order: { ordersSn, storehouseId, remark }, affiliation: { id: affiliationId.value } }
    // The list does not know yet what was begun here.
    return { request: () => request({ body }), refresh: !given, next: () => show(ordersSn) }
  }

  async function keepDraft(checks: Check[], done?: string) {
    if (await mayKeep(checks)) await run({ ...saving(calls.saveDraft), done })
  }

  async function submit() {
    if (!(await mayKeep([isBegun(), isCounted()]))) return
    await run({
      question: `提交盘点将会调整${noun}库存数量，确定提交盘点？`,
      confirmText: '确认提交',
      viewRight: rights.view,
      ...saving(calls.submit),
    })
  }

  const buttons = computed((): DocumentAction[] => {
    if (!check.value.isOpen) return []
    const keep = () => keepDraft([isCounted(), isBegun()], '保存成功！')
    return [
      { text: '草稿', rights: [rights.draft], act: keep },
      { text: '盘点', rights: [rights.submit], act: submit },
    ]
  })

  // Read when an action runs, because a new check gets its number only after setup.
  const query = () => ({ ordersSn: order.value.ordersSn })
  const remove: DocumentAction = {
    text: '删除',
    icon: 'delete',
    rights: [rights.deleteDraft],
    danger: true,
    act: () =>
      run({
        question: '确认删除该记录？',
        confirmText: '确认删除',
        request: () => calls.deleteDraft({ query: query() }),
        done: '删除成功！',
      }),
  }
  const copy: DocumentAction = {
    text: '复制',
    rights: rights.edit,
    act: () =>
      run({
        request: () => calls.copy({ query: query() }),
        refresh: true,
        // The answer to a copy is the number of the new check, which is then opened.
        next: ({ data }) => show(data),
      }),
  }
  const revoke: DocumentAction = {
    text: '撤销',
    rights: [rights.revoke],
    danger: true,
    act: () =>
      run({
        question: '确认撤销该盘点单？',
        confirmText: '确认撤销',
        // The check is loaded again afterwards, so that its new state decides which buttons and
        // actions are offered.
        request: () => calls.revoke({ query: query() }),
        done: '撤销成功！',
        next: load,
      }),
  }
  const actions = computed(() => {
    const { state } = order.value
    // A new check still has state 0 and offers no action; a saved draft can be deleted.
    if (state <= DRAFT) return state ? [remove] : []
    return state === REVOKE ? [copy] : [copy, revoke]
  })

  return {
    order,
    check,
    counts,
    choose,
    load,
    leave,
    buttons,
    actions,
    isRevoked: computed(() => order.value.state === REVOKE),
    /** Whoever has not chosen a warehouse is told so. What is counted during a save would not show after it. */
    mayCount: () => !busy.value && passes([isBegun()]),
    // With no checks given, nothing has to be counted or begun, but an unsaved count still stops
    // it in `mayKeep`.
    keepDraft: () => keepDraft([]),
  }
}
