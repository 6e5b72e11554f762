import { computed, reactive, shallowRef } from 'vue'
import { getFlowChartPath, PURCHASE_FLOW, type FlowStep } from '@/api/flow.api'
import { nothingIfRefused } from '@/api/refusal'
import { latestOnly } from '@/common/requests/latestOnly'
import type { DocumentAction } from '@/kit/document/documentAction'
import { useOpening } from '@/kit/overlay/useOpening'
import { useUserStore } from '@/store/user'

const UNDER_APPROVAL = 10

/** A purchase, or the purchases of a group under their common number. */
interface Approvable {
  ordersSn: string
  /** The group that it belongs to, and is approved with. */
  groupOrdersSn?: string
  state: number
}

/**
 * The approval of the purchase that a page shows:
 *
 *     const approval = useApproval(() => order.value)
 *     await approval.look(loaded)
 *     <DocumentPage :buttons="[…, ...approval.buttons]">
 *       <ApprovalCard :approval @decided="renew(load)" />
 */
export function useApproval(order: () => Approvable | undefined) {
  const user = useUserStore()
  const steps = shallowRef<FlowStep[]>([])
  const decision = useOpening<{ ordersSn: string; agrees: boolean }>()

  const ask = latestOnly(
    ({ ordersSn, groupOrdersSn, state }: Approvable) =>
      getFlowChartPath({
        body: {},
        query: {
          flowCode: PURCHASE_FLOW,
          ...(groupOrdersSn
            ? { businessId: groupOrdersSn, subBusinessId: ordersSn }
            : { businessId: ordersSn }),
        },
        hideLoading: state !== UNDER_APPROVAL,
      }),
    ({ data }) => (steps.value = data?.list ?? []),
  )
  /** With every load of the purchase: whoever is asked cannot decide without it. Later it only tells more. */
  async function look(purchase: Approvable) {
    const asked = ask(purchase)
    if (purchase.state === UNDER_APPROVAL) await asked.catch(nothingIfRefused)
    else asked.catch(() => {})
  }

  const buttons = computed<DocumentAction[]>(() => {
    const { state, groupOrdersSn, ordersSn = '' } = order() ?? {}
    const people = steps.value.at(-1)?.users ?? []
    const isAsked = people.some(({ userId }) => userId === user.userLoginInfo.id)
    if (state !== UNDER_APPROVAL || groupOrdersSn || !isAsked) return []
    return [
      { text: '拒绝', danger: true, act: () => decision.open({ ordersSn, agrees: false }) },
      { text: '同意', act: () => decision.open({ ordersSn, agrees: true }) },
    ]
  })

  return reactive({ steps, buttons, decision, look })
}
