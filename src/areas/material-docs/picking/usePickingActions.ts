import { showToast } from 'vant'
import { computed } from 'vue'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { loadSettled } from '@/kit/document/loadSettled'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { renew } from '@/kit/page/useLoad'
import { restOfTap } from '@/kit/restOfTap'
import { useRemembered } from '@/kit/useRemembered'
import { openPrintHub } from '@/navigation/openPrintHub'
import { navigate } from '@/navigation/router'
import { confirm } from '@/platform/dialogs'
import { showSaved } from '../lines/showSaved'
import {
  deleteDraftPickOrder,
  getPickOrder,
  revokePickOrder,
  saveDraftPickOrder,
  submitPickOrder,
} from './picking.api'
import type { PickingKind } from './pickingKinds'
import { pickingBody, type CopiedPicking } from './pickingOrder'
import type { OpenPicking } from './usePicking'

const { DRAFT, REVOKE } = ORDERSTATE

/** What can be done with a picking or a return. */
export function usePickingActions(kind: PickingKind, picking: OpenPicking) {
  const { noun, verb, rights } = kind
  const { order, entry, total, readonly, isShort, load } = picking
  const isDirect = useRemembered<number>(kind.remembered, 0)
  const sn = () => ({ ordersSn: order.value.ordersSn })

  async function isOpen() {
    if (readonly.value || !order.value.ordersSn) return !readonly.value
    return (await getPickOrder({ query: sn() })).data.order.state === order.value.state
  }
  const { run, passes, leave } = useDocumentEditor({
    load: loadSettled(load, isOpen),
    list: 'pick',
    leaveQuestion: () => (readonly.value ? undefined : '是否离开？'),
  })
  const hasStorehouse = (): Check => [order.value.storehouse?.id, '请选择仓库！']

  const save = (isDraft: boolean) => {
    const isNew = !order.value.ordersSn
    const body = {
      ...pickingBody(order.value, kind.orderType, entry.shown.value),
      isDirectOutOrIn: isDirect.value,
    }
    return run({
      attachments: order.value.files,
      mayOverwrite: picking.mayOverwrite,
      request: () => (isDraft ? saveDraftPickOrder : submitPickOrder)({ body }),
      refresh: isNew,
      done: `保存${isDraft ? '草稿' : ''}${noun}单成功！`,
      next: ({ data }) => (isNew ? showSaved('PickingReturnOrder', data?.businessSn) : renew(load)),
    })
  }

  const isComplete = () =>
    passes([
      hasStorehouse(),
      [order.value.businessTime, '请选择业务时间！'],
      [entry.shown.value.length, '请选择物料！'],
      [total.value, '请填写物料数量！'],
    ])
  const saveDraft = () => isComplete() && save(true)
  async function submit() {
    if (!isComplete()) return
    // Others take and bring material while a draft is open.
    const { link } = order.value
    const [isMoved] = await Promise.all([
      link && entry.isMovedMeanwhile(link.ordersSn).catch(() => false),
      picking.refreshStocks(),
    ])
    if (isMoved) {
      showToast(`${kind.isPicking ? '已领' : '余料'}数已改变，请核对后再${noun}`)
      return restOfTap()
    }
    if (!entry.shown.value.some(isShort)) return save(false)
    const question = { message: '部分物料库存不足无法领料', confirmButtonText: '保存草稿' }
    if (await confirm(question)) await save(true)
  }

  const buttons = computed((): DocumentAction[] => {
    const { state, ordersSn: orderSn } = order.value
    if (state === REVOKE) return []
    const print = () => openPrintHub({ orderType: kind.printType, orderSn })
    if (readonly.value) return [{ text: '打印', rights: rights.print, act: print }]
    return [
      { text: '草稿', rights: rights.draft, act: saveDraft },
      { text: noun, rights: rights.submit, act: submit },
    ]
  })

  function copy() {
    const { storehouse, link, businessTime, remark } = order.value
    const copied: CopiedPicking = {
      storehouse,
      link,
      businessTime,
      remark,
      lines: entry.lines.value,
    }
    const query = kind.isPicking ? { isPick: true } : {}
    return navigate('PickingReturnOrder', { query, params: { copied }, replace: true })
  }
  async function revokeQuestion() {
    const { data: hasMoved } = await kind.checkRevoking({ query: { businessSn: order.value.ordersSn } })
    return hasMoved === 1
      ? `存在关联的分批${verb}记录，继续撤销会将分批${verb}记录同步撤销`
      : `确认撤销${noun}单？`
  }
  const actions = computed((): DocumentAction[] => {
    const remove = () =>
      run({
        question: '确认删除该记录？',
        confirmText: '删除',
        request: () => deleteDraftPickOrder({ query: sn() }),
        done: '删除成功！',
      })
    const revoke = () =>
      run({
        question: revokeQuestion,
        confirmText: '确认撤销',
        request: () => revokePickOrder({ query: sn() }),
        done: '撤销成功！',
        next: load,
      })
    if (order.value.state === DRAFT)
      return [{ text: '删除', icon: 'delete', danger: true, rights: rights.remove, act: remove }]
    if (!readonly.value) return []
    const copying: DocumentAction = { text: '复制', rights: rights.edit, act: copy }
    if (order.value.state === REVOKE) return [copying]
    return [copying, { text: '撤销', danger: true, rights: rights.revoke, act: revoke }]
  })

  /** Everything that still waits, at once. */
  const storeAll = () =>
    run({
      question: `确认全部${verb}？`,
      request: () => kind.storeAll({ query: sn() }),
      done: `全部${verb}成功！`,
      next: load,
    })

  return { isDirect, actions, buttons, storeAll, leave, mayAdd: () => passes([hasStorehouse()]) }
}
