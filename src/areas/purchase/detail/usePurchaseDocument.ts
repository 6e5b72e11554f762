/*
 * Keeps the loaded purchase or group together with its approval and the actions that end it.
 * `load` is the one place that sets `order`, and the approval buttons, `ending` and `state` are
 * all computed from it. The caller supplies the requests, so single purchases and groups share the
 * same course.
 */
import { computed, shallowRef } from 'vue'
import type { Endpoint } from '@/api/endpoint'
import type { ApiResponse } from '@/api/reply'
import type { DocumentAction } from '@/kit/document/documentAction'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useApproval } from '../approval/useApproval'
import { PURCHASE_STATE, purchaseStates } from '../states'
import { revokeQuestion } from './revokeQuestion'

interface Posted {
  ordersSn: string
  groupOrdersSn?: string
  state: number
  orderDeliveryState?: number
}

interface BySn {
  ordersSn: string
}

/**
 * `get` takes the number in the body, the other two take it in the query.
 */
interface Calls<Order> {
  get: Endpoint<ApiResponse<Order>, BySn>
  remove: Endpoint<ApiResponse, void, BySn>
  revoke: Endpoint<ApiResponse, void, BySn>
}

/** A purchase or a group on its page: loaded, approved, deleted as a draft, revoked later. */
export function usePurchaseDocument<Order extends Posted>(
  ordersSn: string,
  { get, remove, revoke }: Calls<Order>,
) {
  // Shallow, so the page follows only when the whole order is replaced; changing a field of it
  // updates nothing.
  const order = shallowRef<Order>()
  const approval = useApproval(() => order.value)
  async function load() {
    const { data } = await get({ body: { ordersSn } })
    // Comes before `order` is set, so a purchase under approval does not appear before its steps
    // have been asked for. In other states `look` does not wait for the answer.
    await approval.look(data)
    return (order.value = data)
  }
  const { run } = useDocumentEditor({ load, list: 'purchase' })
  const sn = { query: { ordersSn } }

  const removal: DocumentAction = {
    text: '删除',
    icon: 'delete',
    rights: ['materialPurchaseOrderDeleteDraft'],
    danger: true,
    act: () =>
      run({
        question: '确认删除该采购单？',
        confirmText: '确认删除',
        request: () => remove(sn),
        refresh: true,
        done: '删除物料采购草稿单成功',
      }),
  }
  // Unlike after a removal, the document still exists, so it is loaded again; in its revoked state
  // `ending` is empty.
  const revocation: DocumentAction = {
    text: '撤销',
    rights: ['materialPurchaseOrderDestroy'],
    danger: true,
    act: () =>
      run({
        // Others may have stored some of it in meanwhile.
        question: async () => revokeQuestion(await load()),
        confirmText: '确认撤销',
        request: () => revoke(sn),
        done: '撤销成功！',
        duration: 500,
        next: load,
      }),
  }
  /** How it can be done away with, as long as it stands. */
  const ending = computed(() => {
    // Until something is loaded the state counts as revoked, so neither action is offered too
    // early.
    const { state = PURCHASE_STATE.REVOKED } = order.value ?? {}
    if (state === PURCHASE_STATE.REVOKED) return []
    return [state === PURCHASE_STATE.DRAFT ? removal : revocation]
  })

  return {
    order,
    load,
    approval,
    run,
    ending,
    state: computed(() => purchaseStates.find(({ val }) => val === order.value?.state)),
  }
}
