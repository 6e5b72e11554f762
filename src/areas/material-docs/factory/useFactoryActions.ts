/*
 * Builds the buttons and actions of a factory order's editor and runs them through one shared
 * `useDocumentEditor`. The order comes from `head`, its lines from `entry`, and the steps and the
 * test for shortages from the caller, so the same code serves both directions. Saving hands over
 * the checks, a question about lines that would get lost and the request, and then shows the new
 * document or loads the old one again. Submitting looks at the stock before that and may end as a
 * draft.
 */
import { computed } from 'vue'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { isChangedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { loadSettled } from '@/kit/document/loadSettled'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { renew } from '@/kit/page/useLoad'
import type { MayOverwrite } from '@/kit/useOnce'
import { openScreen } from '@/navigation/router'
import { confirmInRed } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { showSaved } from '../lines/showSaved'
import { RECOVERY } from './factoryKinds'
import type { FactoryLine } from './factoryLine'
import { copyOf, orderBody } from './factoryOrder'
import type { FactorySteps } from './factoryOrders.api'
import type { FactoryEntry } from './useFactoryOrder'
import type { OrderHead } from './useOrderHead'

const { DRAFT, AUDIT, CANCELAUDIT, REJECTAUDIT, REVOKE } = ORDERSTATE
/** Nothing has been made of it that could be revoked. */
const UNPOSTED: readonly number[] = [0, DRAFT, AUDIT, CANCELAUDIT, REJECTAUDIT, REVOKE]

interface Options<Line extends FactoryLine> {
  entry: FactoryEntry<Line>
  total: Readonly<{ value: number }>
  load: () => Promise<unknown>
  mayOverwrite: MayOverwrite
  steps: () => FactorySteps
  /** The warehouse has less of it. */
  isShort: (line: Line) => boolean
}

/** What can be done with an order to or from a factory. */
export function useFactoryActions<Line extends FactoryLine>(head: OrderHead, options: Options<Line>) {
  const { kind, order, readonly } = head
  const { entry, total, load, mayOverwrite, steps, isShort } = options
  const { noun, rights } = kind

  const sn = () => ({ ordersSn: order.value.ordersSn })
  // A readonly order gives false and a new one true, both without a request. Otherwise the server
  // is asked, and a state that differs from the one held here gives false.
  async function isOpen() {
    if (readonly.value || !order.value.ordersSn) return !readonly.value
    return (await kind.getOrder({ query: sn() })).data.order.state === order.value.state
  }
  const editor = useDocumentEditor({
    load: loadSettled(load, isOpen),
    list: kind.list,
    leaveQuestion: () => (readonly.value ? undefined : '是否离开？'),
  })
  // Takes the shown lines, not all of them: what is hidden is not sent, which is why `emptyLines`
  // asks first.
  const body = (own = steps()) => orderBody(order.value, own, entry.shown.value)

  const checks = (): Check[] => {
    const { from, into, businessTime, delivery } = order.value
    return [
      [from?.id && into?.id, '请选择仓库！'],
      [businessTime, '请选择业务时间！'],
      [entry.shown.value.length, '请选择物料！'],
      [kind === RECOVERY || delivery.deliveryType, '请选择发货方式！'],
      [total.value, kind === RECOVERY ? '请填写回料数量！' : '请填写物料数量！'],
    ]
  }
  const filled = (lines: readonly Line[]) => lines.filter(({ number }) => number).length
  /** Asked before lines get lost: those that are hidden, if somebody has saved or entered them, and empty ones. */
  function emptyLines(isDraft = false) {
    // With 3 filled lines of which 2 are shown, 2 < 3 reports hidden ones. That goes before lines
    // with 0, so one fault is named at a time; without a fault the question is an empty string.
    const confirmText = isDraft ? '保存草稿' : kind.confirmText
    const isEntered = order.value.ordersSn || !order.value.link
    const isHidden = isEntered && filled(entry.shown.value) < filled(entry.lines.value)
    const isEmpty = !isDraft && entry.shown.value.some(({ number }) => !number)
    const fault = isHidden ? '部分物料未显示' : isEmpty ? `部分物料${noun}数为0` : ''
    return { question: fault && `${fault}，${confirmText}将自动清除对应物料`, confirmText }
  }

  function save(isDraft: boolean) {
    // Read before the request, for it decides what follows: a first save shows the document under
    // the number in the reply, a later one loads again.
    const isNew = !order.value.ordersSn
    return editor.run({
      checks,
      attachments: order.value.files,
      mayOverwrite,
      ...emptyLines(isDraft),
      // Built when the request is made, not when `save` is called, so it holds the order as it is
      // then.
      request: () => (isDraft ? kind.saveDraft : kind.submit)({ body: body() }),
      refresh: isNew,
      done: isDraft ? '保存草稿成功！' : '保存成功！',
      next: ({ data }) => (isNew ? showSaved(kind.route, data?.ordersSn) : renew(load)),
    })
  }

  async function submit() {
    if (!editor.passes(checks())) return
    // The noun's first character makes 已发数 of 发料 and 已回数 of 回料.
    const text = `已${noun.charAt(0)}数已改变，请核对后再${noun}`
    if (await isChangedMeanwhile(entry.countStock, entry.moved, text)) return
    // Asked after the step that is given `countStock`, not before, as a shortage depends on what
    // the warehouses hold. With one, the order can go on only as a draft.
    if (!entry.shown.value.some(isShort)) return save(false)
    const isDraft = await confirmInRed(`部分物料库存不足无法${noun}`, '保存草稿')
    // The submit button names only the right to submit, so the right to save a draft is checked
    // here.
    if (isDraft && (await checkAuthorityWithToast(rights.draft))) await save(true)
  }

  const buttons = computed((): DocumentAction[] =>
    readonly.value || order.value.state === AUDIT
      ? []
      : [
          { text: '草稿', rights: rights.draft, act: () => save(true) },
          { text: '提交', rights: rights.submit, act: submit },
        ],
  )

  const remove = () =>
    editor.run({
      question: '确认删除该记录？',
      confirmText: '删除',
      request: () => kind.deleteDraft({ query: sn() }),
      done: '删除成功！',
    })
  // Unlike `body`, this takes hidden lines along too.
  const copy = () =>
    openScreen(kind.route, { params: { copied: copyOf(order.value, entry.lines.value) }, replace: true })
  const revoke = () =>
    editor.run({
      question: `如果有关联的${kind.revokes}，也会同步撤销`,
      confirmText: '确认撤销',
      request: () => kind.revoke({ query: sn() }),
      done: '撤销成功！',
      next: load,
    })
  const actions = computed((): DocumentAction[] => {
    const { state } = order.value
    if (!state) return []
    if (state === DRAFT)
      return [{ text: '删除', icon: 'delete', danger: true, rights: rights.remove, act: remove }]
    const copying: DocumentAction = { text: '复制', rights: rights.edit, act: copy }
    // New orders and drafts are dealt with above. A state that is missing from `UNPOSTED` counts
    // as posted and can be revoked.
    if (UNPOSTED.includes(state)) return [copying]
    return [copying, { text: '撤销', danger: true, rights: rights.revoke, act: revoke }]
  })

  /** Everything that still waits, at once. */
  const storeOut = () =>
    editor.run({
      question: '确认全部出库？',
      request: () => kind.storeOut({ query: sn() }),
      done: '全部出库成功！',
      next: load,
    })

  // `storeOut` is not among `actions`, so whoever calls this decides when to offer it.
  return { ...editor, checks, emptyLines, body, buttons, actions, storeOut }
}
