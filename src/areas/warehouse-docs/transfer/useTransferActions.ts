import { computed } from 'vue'
import type { DocumentAction } from '@/kit/document/documentAction'
import { loadSettled } from '@/kit/document/loadSettled'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { renew } from '@/kit/page/useLoad'
import { openPrintHub } from '@/navigation/openPrintHub'
import { goBack, navigate, openScreen } from '@/navigation/router'
import type { TransferKind, TransferredLine } from './transferKind'
import type { useTransfer } from './useTransfer'

/** What can be done with a transfer, each at its time. */
export function useTransferActions<Line extends TransferredLine>(
  transfer: ReturnType<typeof useTransfer<Line>>,
) {
  const { kind, ordersSn, draft, files, saved, readonly, isRevoked, load, leaveQuestion, body } = transfer
  const { noun, route, rights } = kind
  async function isOpen() {
    if (readonly.value || !ordersSn) return !readonly.value
    return (await kind.load(ordersSn)).order.state === saved.value?.state
  }
  const { run, passes, leave } = useDocumentEditor({
    load: loadSettled(load, isOpen),
    list: kind.list,
    leaveQuestion,
  })

  const show = (sn: string) =>
    sn === ordersSn ? renew(load) : navigate(route, { query: { ordersSn: sn }, replace: true })

  function save(isDraft: boolean) {
    const { outStorehouse, inStorehouse, lines, businessTime } = draft.value
    return run({
      checks: () => [
        [outStorehouse?.id && inStorehouse?.id, '请选择仓库！'],
        [outStorehouse?.id !== inStorehouse?.id, '请选择不同仓库！'],
        [lines.length, `请选择${noun}！`],
        [businessTime, '请选择业务日期！'],
        [lines.some(line => kind.read(line).number > 0), `请选择${noun}！`],
      ],
      attachments: files.value,
      mayOverwrite: transfer.mayOverwrite,
      request: () => kind.save(isDraft, body()),
      refresh: !ordersSn,
      done: `保存${isDraft ? '草稿' : ''}调拨单成功！`,
      viewRight: isDraft ? rights.view : undefined,
      next: ({ data }) => (isDraft ? show(data.order.ordersSn) : goBack()),
    })
  }

  const query = () => ({ ordersSn: saved.value?.ordersSn ?? '' })

  const remove: DocumentAction = {
    text: '删除',
    icon: 'delete',
    rights: [rights.deleteDraft],
    danger: true,
    act: () =>
      run({
        question: '确认删除该记录？',
        confirmText: '删除',
        request: () => kind.remove({ query: query() }),
        done: '删除草稿单成功！',
      }),
  }
  const copy: DocumentAction = {
    text: '复制',
    rights: rights.edit,
    act: () => openScreen(route, { params: { copied: draft.value }, replace: true }),
  }

  async function revocationQuestion() {
    // Others may have moved some of it meanwhile.
    await load()
    const { sumWoutNumber, sumWinNumber } = saved.value ?? {}
    return sumWoutNumber && sumWinNumber
      ? '存在关联的分批出库或入库记录，继续撤销会将出库或入库记录同步撤销！'
      : '确认撤销调拨单？'
  }
  const revoke: DocumentAction = {
    text: '撤销',
    rights: [rights.revoke],
    danger: true,
    act: () =>
      run({
        question: revocationQuestion,
        confirmText: '撤销',
        request: () => kind.revoke({ query: query() }),
        done: '撤销成功！',
        next: load,
      }),
  }

  const print: DocumentAction = {
    text: '打印',
    rights: [rights.print],
    act: () => openPrintHub({ orderType: kind.printType, orderSn: query().ordersSn }),
  }
  const editing: DocumentAction[] = [
    { text: '草稿', rights: [rights.draft], act: () => save(true) },
    { text: kind.submitText, rights: [rights.submit], act: () => save(false) },
  ]

  return {
    passes,
    leave,
    actions: computed(() => {
      if (!saved.value) return []
      if (!readonly.value) return [remove]
      return isRevoked.value ? [copy] : [copy, revoke]
    }),
    buttons: computed(() => (readonly.value ? [print] : editing)),
    /** 出库 or 入库, of everything that waits. */
    moveAll: (verb: string, request: TransferKind<Line>['storeOut']) =>
      run({
        question: `确认全部${verb}？`,
        request: () => request({ query: query() }),
        done: `全部${verb}成功！`,
        next: load,
      }),
  }
}
