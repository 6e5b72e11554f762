import { computed } from 'vue'
import { rolePermission } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { openPrintHub } from '@/navigation/openPrintHub'
import { goBack, navigate } from '@/navigation/router'
import {
  deleteTransferDraft,
  revokeTransfer,
  saveTransferDraft,
  submitTransfer,
  type storeOutTransfer,
} from './transfers.api'
import type { useTransfer } from './useTransfer'

/** What can be done with a transfer, each at its time. */
export function useTransferActions(transfer: ReturnType<typeof useTransfer>) {
  const { ordersSn, draft, files, saved, readonly, isRevoked, load, body } = transfer
  const { run, passes } = useDocumentEditor({ list: 'storeTransferList' })

  const show = (sn: string) =>
    sn === ordersSn ? load() : navigate('TransferOrder', { query: { ordersSn: sn }, replace: true })

  function save(request: typeof submitTransfer) {
    const { outStorehouse, inStorehouse, lines, businessTime } = draft.value
    const isDraft = request === saveTransferDraft
    return run({
      checks: () => [
        [outStorehouse && inStorehouse, '请选择仓库！'],
        [lines.length, '请选择物料！'],
        [businessTime, '请选择业务日期！'],
        [lines.some(({ number }) => number > 0), '请选择物料！'],
      ],
      attachments: files.value,
      request: () => request({ body: body() }),
      refresh: !ordersSn,
      done: `保存${isDraft ? '草稿' : ''}调拨单成功！`,
      viewRight: isDraft ? 'materialStoreTransferOrderGet' : undefined,
      next: ({ data }) => (isDraft ? show(data.order.ordersSn) : goBack()),
    })
  }

  const query = () => ({ ordersSn: saved.value?.ordersSn ?? '' })

  const remove: DocumentAction = {
    text: '删除',
    icon: 'delete',
    rights: ['materialStoreTransferOrderDeleteDraft'],
    danger: true,
    act: () =>
      run({
        question: '确认删除该记录？',
        confirmText: '删除',
        request: () => deleteTransferDraft({ query: query() }),
        done: '删除草稿单成功！',
      }),
  }
  const copy: DocumentAction = {
    text: '复制',
    rights: rolePermission.materialStoreTransferOrderEdit,
    act: () => navigate('TransferOrder', { params: { copied: draft.value }, replace: true }),
  }

  function revocationQuestion() {
    const { sumWoutNumber, sumWinNumber } = saved.value ?? {}
    return sumWoutNumber && sumWinNumber
      ? '存在关联的分批出库或入库记录，继续撤销会将出库或入库记录同步撤销！'
      : '确认撤销调拨单？'
  }
  const revoke: DocumentAction = {
    text: '撤销',
    rights: ['materialStoreTransferOrderDestroy'],
    danger: true,
    act: () =>
      run({
        question: revocationQuestion(),
        confirmText: '撤销',
        request: () => revokeTransfer({ query: query() }),
        done: '撤销成功！',
        next: load,
      }),
  }

  const print: DocumentAction = {
    text: '打印',
    rights: ['materialStoreTransferOrderPrint'],
    act: () => openPrintHub({ orderType: 'STORE_TRANSFER', orderSn: query().ordersSn }),
  }
  const editing: DocumentAction[] = [
    { text: '草稿', rights: ['materialStoreTransferOrderDraft'], act: () => save(saveTransferDraft) },
    { text: '调拨', rights: ['materialStoreTransferOrderSubmit'], act: () => save(submitTransfer) },
  ]

  return {
    passes,
    actions: computed(() => {
      if (!saved.value) return []
      if (!readonly.value) return [remove]
      return isRevoked.value ? [copy] : [copy, revoke]
    }),
    buttons: computed(() => (readonly.value ? [print] : editing)),
    /** 出库 or 入库, of everything that waits. */
    moveAll: (verb: string, request: typeof storeOutTransfer) =>
      run({
        question: `确认全部${verb}？`,
        request: () => request({ query: query() }),
        done: `全部${verb}成功！`,
        next: load,
      }),
  }
}
