/*
 * Saves the nodes of an order. With isSynReport set, it first looks up the wages reported for the
 * order and stops with a message if one of them is paid or settled.
 */
import { saveWorkProcess, type OrderNodesBody } from '@/areas/nodes'
import { getOrderRegistrations } from '@/areas/wage'
import { showDone } from '@/kit/overlay/showDone'
import { alert, confirm } from '@/platform/dialogs'

interface Opens {
  /** Shows the entries that have paid the wages. */
  payments(businessSns: string[]): void
}

/** New prices cannot reach wages that were settled or paid. */
async function mayUpdateReports(ordersSn: string, opens: Opens) {
  const { data } = await getOrderRegistrations({ query: { produceOrdersSn: ordersSn } })
  const earned = [...(data.workTicketReportList ?? []), ...(data.reportList ?? [])]
  // Payment is tested before settlement, so a report that is both gets the payment message.
  // Looking at the payments does not resume the save: the answer is false whichever button is
  // tapped.
  if (earned.some(({ payState }) => payState === 1)) {
    const wantsToSee = await confirm({
      message: '该生产单的汇报记录已经有关联的支付记录，无法修改工价。请先撤销支付记录再修改',
      confirmButtonText: '查看支付记录',
      confirmButtonColor: '#1684FC',
    })
    if (wantsToSee) opens.payments(data.accountRecordBusinessSnList ?? [])
    return false
  }
  if (!earned.some(({ settleState }) => settleState === 1)) return true
  await alert('该生产单的扫菲记录已经有关联的结算记录，无法修改工价。请先撤销结算记录再修改')
  return false
}

/** True once the nodes are saved. */
export async function saveNodes(body: OrderNodesBody, opens: Opens) {
  // With isSynReport 0 the look-up is skipped, so nodes can be saved even where wages are paid.
  if (body.isSynReport && !(await mayUpdateReports(body.ordersSn, opens))) return false
  await saveWorkProcess({ body })
  await showDone('保存成功！')
  return true
}
