/*
 * Turns the state of an opened purchase return into what can be done with it. Both computed lists
 * read `order` and `readonly`, so they follow whatever `load` brings in. Saving, deleting,
 * revoking and storing out go through the one `run` of the document editor, which takes the
 * request as a callback; copying and printing go past it.
 */
import { computed } from 'vue'
import { rolePermission } from '@/common/permissions'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { loadSettled } from '@/kit/document/loadSettled'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { renew } from '@/kit/page/useLoad'
import { openPrintHub } from '@/navigation/openPrintHub'
import { navigate } from '@/navigation/router'
import {
  checkPurchaseReturnRevoking,
  deletePurchaseReturnDraft,
  getPurchaseReturn,
  revokePurchaseReturn,
  savePurchaseReturnDraft,
  storeOutPurchaseReturn,
  submitPurchaseReturn,
} from './purchaseReturns.api'
import { openedReturn, returnBody, type CopiedReturn } from './returnOrder'
import type { OpenReturn } from './usePurchaseReturn'

const { DRAFT, REVOKE } = ORDERSTATE

/** What can be done with a return to a supplier. */
export function useReturnActions({ order, lines, readonly, load, mayOverwrite }: OpenReturn) {
  const sn = () => ({ ordersSn: order.value.ordersSn })
  async function isOpen() {
    // Read-only gives false and a return without a number gives true, both without a request. A
    // numbered, editable one counts as open only while the server's copy still has the state held
    // here, so a draft that was submitted elsewhere gives false.
    if (readonly.value || !order.value.ordersSn) return !readonly.value
    return openedReturn((await getPurchaseReturn({ query: sn() })).data).state === order.value.state
  }
  const { run, passes, leave } = useDocumentEditor({
    load: loadSettled(load, isOpen),
    list: 'purchaseRetail',
    leaveQuestion() {
      if (readonly.value) return undefined
      return order.value.ordersSn ? '是否退回采购退货单' : '是否退出新增物料退货？'
    },
    leaveText: '退出',
  })

  function save(request: typeof submitPurchaseReturn) {
    // Read once, before the request, so `refresh` and `next` go by the same answer. A new return
    // moves on to the address with the number from the response; a numbered one stays where it is
    // and goes through `renew`.
    const isNew = !order.value.ordersSn
    return run({
      attachments: order.value.files,
      mayOverwrite,
      request: () => request({ body: returnBody(order.value, lines.value) }),
      viewRight: 'materialPurchaseRefundOrderGet',
      refresh: isNew,
      next: ({ data }) =>
        isNew
          ? navigate('PurchaseRetailOrder', { query: { ordersSn: data.order.ordersSn }, replace: true })
          : renew(load),
    })
  }
  function submit() {
    const { supplier, storehouse, account } = order.value
    const isComplete = passes([
      [supplier, '请选择供应商'],
      [storehouse, '请选择仓库'],
      [account, '请选择结算账户'],
    ])
    // False, with no request sent, when one of the three is missing. The draft button calls `save`
    // directly, so a draft may lack them.
    return isComplete && save(submitPurchaseReturn)
  }

  const buttons = computed((): DocumentAction[] => {
    const { state, ordersSn: orderSn } = order.value
    // Comes before the read-only check, so a revoked return has no print button either.
    if (state === REVOKE) return []
    const print = () => openPrintHub({ orderType: 'PURCHASE_RETAIL', orderSn })
    if (readonly.value) return [{ text: '打印', rights: ['materialPurchaseRefundOrderPrint'], act: print }]
    return [
      {
        text: '草稿',
        rights: ['materialPurchaseRefundOrderDraft'],
        act: () => save(savePurchaseReturnDraft),
      },
      { text: '退货', rights: ['materialPurchaseRefundOrderSubmit'], act: submit },
    ]
  })

  function copy() {
    // The number, the state and the attachments are not taken along. `lines` is handed over as the
    // current array, not as a copy.
    const { purchaseSn, supplier, storehouse, account, refund, remark, businessTime } = order.value
    const copied: CopiedReturn = {
      purchaseSn,
      supplier,
      storehouse,
      account,
      refund,
      remark,
      businessTime,
      lines: lines.value,
    }
    return navigate('PurchaseRetailOrder', { params: { copied }, replace: true })
  }
  async function revokeQuestion() {
    // The answer changes only the wording: a question comes back either way, and `revoke` sends
    // the same request after it.
    const { data: hasMoved } = await checkPurchaseReturnRevoking({ query: sn() })
    return hasMoved ? '存在关联的分批出库记录，继续撤销会将分批出库记录同步撤销' : '确认撤销采购退货单？'
  }
  const actions = computed((): DocumentAction[] => {
    const remove = () =>
      run({
        question: '确认删除该记录？',
        confirmText: '删除',
        cancelled: '取消删除',
        request: () => deletePurchaseReturnDraft({ query: sn() }),
        done: '删除成功',
      })
    const revoke = () =>
      run({
        question: revokeQuestion,
        confirmText: '确认撤销',
        cancelled: '取消撤销',
        request: () => revokePurchaseReturn({ query: sn() }),
        done: '撤销成功',
        next: load,
      })
    const { state } = order.value
    // Checked before `readonly`, so a draft can be deleted in either mode. Past this point an
    // editable return offers nothing, a revoked one copying alone, and the remaining ones copying
    // and revoking.
    if (state === DRAFT) {
      const rights = ['materialPurchaseRefundOrderDeleteDraft'] as const
      return [{ text: '删除', icon: 'delete', danger: true, rights, act: remove }]
    }
    if (!readonly.value) return []
    const copying = { text: '复制', rights: rolePermission.materialPurchaseRefundOrderEdit, act: copy }
    if (state === REVOKE) return [copying]
    const rights = ['materialPurchaseRefundOrderDestroy'] as const
    return [copying, { text: '撤销', danger: true, rights, act: revoke }]
  })

  /** Everything that still waits, at once. */
  const storeOutAll = () =>
    run({
      question: '确认全部出库',
      request: () => storeOutPurchaseReturn({ query: sn() }),
      done: '全部出库成功',
      duration: 1000,
    })

  return { actions, buttons, storeOutAll, leave, passes }
}
