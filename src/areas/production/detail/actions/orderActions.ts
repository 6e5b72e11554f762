/*
 * Turns an order record into the two sets of actions on its page. For the menu, `menuOf` picks
 * names by state and type, and a table here supplies what each name does; for the foot, a filter
 * on state and one right decides. Building either set sends nothing: requests and navigation wait
 * for `act`. Changes to the order are confirmed first and then handed to the page's `change`,
 * while `rights` are passed along with the action and not tested here.
 */
import { rolePermission } from '@/common/permissions'
import { ORDER_STATUS } from '@/common/states/productionStates'
import type { DocumentAction, FootAction } from '@/kit/document/documentAction'
import { openPrintHub } from '@/navigation/openPrintHub'
import { navigate } from '@/navigation/router'
import { confirm } from '@/platform/dialogs'
import { hasRight, includeAuthoritySync } from '@/store/authority'
import { useUserStore } from '@/store/user'
import { shareOrder } from '../../card/shareOrder'
import { finishProduceOrder, renewProduceOrder, revokeProduceOrder } from '../../record/orderSaving.api'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { buyMaterial, issueMaterial, pickMaterial, recoverMaterial, sendOut, storeIn } from './orderDocuments'
import { menuOf, type MenuEntry } from './orderMenu'

const { COMPLETE, WITHDRAW, WAITACCEPT, REJECTACCEPT } = ORDER_STATUS
const { produceOrderEdit, materialIssueOrderEdit, materialRecoveryOrderEdit } = rolePermission

const REVOKES = `该生产已经有关联的数据(可能是进度汇报、外发记录、入库等一种或多种数据)，撤销单据将关联数据删除或撤销,确认撤销?
特殊情况：工资结算单、成衣成本的记一笔/已报销的记账单不会撤销。`

interface Page {
  record: ProduceOrderRecord
  /** Makes a change to the order, and shows what it is then. */
  change(request: () => Promise<unknown>): Promise<unknown>
  /** Shows the review of a sample as it is printed. */
  printSample(): unknown
}

/** In the bar: new orders, and what becomes of this one. */
export function menuActions({ record, change, printSample }: Page): DocumentAction[] {
  // The handlers below keep hold of this order, so the actions have to be built again once
  // `change` has brought in a new record.
  const { order } = record
  const { ordersSn, produceBatchSn, id: businessId } = order

  // Returns a handler and runs nothing yet. If the question is declined no request is made; if
  // accepted, `change` receives the request as a function and so decides when it starts.
  const changing =
    (command: typeof finishProduceOrder, question: Parameters<typeof confirm>[0]) => async () => {
      if (await confirm(question)) await change(() => command({ query: { ordersSn } }))
    }
  const grey = { cancelButtonColor: '#8D8E8E' }

  // The `Record` type demands an action for each `MenuEntry`, so a new name in the menu does not
  // compile until it is given one here.
  const entries: Record<MenuEntry, Omit<DocumentAction, 'text'>> = {
    发料: { rights: materialIssueOrderEdit, act: () => issueMaterial(order) },
    回料: { rights: materialRecoveryOrderEdit, act: () => recoverMaterial(order) },
    质检单: {
      act: () =>
        navigate('addFinishedInspection', {
          query: { orderType: 1, businessSn: ordersSn, produceBatchSn, businessId },
        }),
    },
    生产出库: { act: () => navigate('AddOutboundOrder', { query: { selectedOrder: order } }) },
    扫菲计件: { act: () => navigate('scanCount', { params: { isAdd: true } }) },
    打印审版: { act: printSample },
    结束生产: {
      rights: ['produceOrderSubmit'],
      act: changing(finishProduceOrder, {
        message: '完成生产将不可再更新进度、操作入库等',
        confirmButtonText: '结束生产',
        ...grey,
      }),
    },
    恢复生产: {
      rights: produceOrderEdit,
      act: changing(renewProduceOrder, {
        message: '恢复生产将可以重新汇报进度等',
        confirmButtonText: '恢复生产',
        ...grey,
      }),
    },
    撤销: {
      rights: ['produceOrderDestroy'],
      danger: true,
      act: changing(revokeProduceOrder, {
        message: REVOKES,
        messageAlign: 'left',
        confirmButtonText: '撤销',
        confirmButtonColor: '#E11919',
        ...grey,
      }),
    },
  }

  // Without a record the `copyOrder` key is absent, not undefined, so a plain new order gets empty
  // params.
  const add = (copyOrder?: ProduceOrderRecord) =>
    navigate('addPro', { params: { ...(copyOrder && { copyOrder }) } })
  const offered = menuOf(order, {
    issues: useUserStore().switches.isOpenMaterialIssue,
    inspects: includeAuthoritySync(rolePermission.inspectionOrderEdit, true).check,
  })
  // These two come first in any state. A revoked sample, for example, gets 新增, 复制, 打印审版 and, if
  // the user may inspect, 质检单.
  return [
    { text: '新增', rights: produceOrderEdit, act: () => add() },
    { text: '复制', rights: produceOrderEdit, act: () => add(record) },
    ...offered.map(text => ({ text, ...entries[text] })),
  ]
}

/** At the foot: the documents that follow an order while it is made. */
export function footActions(record: ProduceOrderRecord): FootAction[] {
  const { order } = record
  const { ordersSn } = order
  const seesNodes = hasRight('produceWorkProcessGet')
  // An order in one of these four states keeps just 分享 and 打印, which stand outside the filter
  // below.
  const isMade = ![COMPLETE, WITHDRAW, WAITACCEPT, REJECTACCEPT].some(state => state === order.state)
  const following: FootAction[] = [
    {
      text: '采购',
      icon: 'shop',
      main: true,
      rights: rolePermission.materialPurchaseOrderEdit,
      act: () => buyMaterial(order),
    },
    {
      text: '领料',
      icon: 'material',
      rights: rolePermission.materialPickOrderEdit,
      act: () => pickMaterial(order),
    },
    { text: '外发', icon: 'truck', rights: ['outwardOrderSubmit'], act: () => sendOut(order) },
    { text: '入库', icon: 'ruku', act: () => storeIn(record) },
    { text: '编菲', icon: 'scissors', act: () => navigate('ProcessingFlow', { query: { ordersSn } }) },
  ]
  // The filter knows 外发 by its text, so renaming that button means changing the comparison too. A
  // user without the right to see nodes still gets 采购, 领料, 入库 and 编菲 while the order is being
  // made.
  return [
    { text: '分享', icon: 'share', act: () => shareOrder(order) },
    ...following.filter(({ text }) => isMade && (seesNodes || text !== '外发')),
    {
      text: '打印',
      icon: 'print',
      rights: ['produceOrderPrint'],
      act: () => openPrintHub({ orderType: 'PRODUCE', orderSn: ordersSn }),
    },
  ]
}
