import { showToast } from 'vant'
import { rolePermission, type PermissionKey } from '@/common/permissions'
import { openOrderBySn } from '@/navigation/openOrderBySn'
import { navigate } from '@/navigation/router'
import { ask, askInRed } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import type { WorkProcessNode } from '../record/workProcessNode'
import {
  cancelNodeAudit,
  revokeNodeAudit,
  startOrderNodeAudit,
  startStyleNodeAudit,
  submitNodeAudit,
} from './editAudit.api'

type Step = 'submit' | 'cancel' | 'revoke' | 'startForGoods' | 'startForProduceOrder'
export type NodeAuditAction = Step | 'orderDetail' | 'editOrder' | 'editGoods'

interface Concerned {
  /** 1 the nodes of a style, 2 those of an order. */
  businessSource?: number
  /** What is submitted. */
  workProcesses?: readonly WorkProcessNode[]
}

const ofOrder: PermissionKey = 'produceOrderSubmit'
const ofGoods: PermissionKey = 'goodsDataWorkProcessEdit'

const start = { question: '开启审核需要重新提交审核并审核通过才能生效', button: '确认开启' }

interface StepRule {
  right?: PermissionKey
  question: string
  button: string
  /** Takes something back. */
  danger?: boolean
  request: (id: number | string) => Promise<unknown>
}

/** Without a right of their own they need that of whoever edits the nodes. */
const STEPS: Record<Step, StepRule> = {
  submit: {
    question: '确认提交审核？',
    button: '确认',
    request: id => submitNodeAudit({ query: { processId: Number(id) } }),
  },
  cancel: {
    question: '确认取消审核？撤回后需要重新提交审核',
    button: '确认取消审核',
    danger: true,
    request: id => cancelNodeAudit({ query: { processId: Number(id) } }),
  },
  revoke: {
    right: 'workProcessAuditDestory',
    question: '确认撤销审核？',
    button: '确认撤销审核',
    danger: true,
    request: id => revokeNodeAudit({ query: { processId: Number(id) } }),
  },
  startForGoods: {
    ...start,
    right: ofGoods,
    request: id => startStyleNodeAudit({ query: { goodsId: Number(id) } }),
  },
  startForProduceOrder: {
    ...start,
    right: ofOrder,
    request: id => startOrderNodeAudit({ query: { produceOrdersSn: String(id) } }),
  },
}

/** Opens the style or the order behind an audit. */
async function open(action: Exclude<NodeAuditAction, Step>, id: number | string) {
  if (action === 'editGoods') {
    const mayOpen =
      (await checkAuthorityWithToast(ofGoods)) &&
      (await checkAuthorityWithToast(rolePermission.goodsGet, true))
    if (mayOpen) await navigate('editGoods', { params: { id } })
  } else if (await checkAuthorityWithToast(ofOrder)) {
    openOrderBySn(String(id), null, {}, action === 'editOrder' ? { fromPage: 'processAudit' } : {})
  }
}

/**
 * One step in the audit of changed nodes, behind its right and its question. The id is that of the audit, the style
 * or the order, as the action says. A refused request has been shown, and rejects.
 */
export async function handleWorkProcessAudit(
  action: NodeAuditAction,
  id: number | string | undefined,
  onDone?: () => unknown,
  { businessSource, workProcesses = [] }: Concerned = {},
) {
  if (!id) return
  if (action === 'orderDetail' || action === 'editOrder' || action === 'editGoods') return open(action, id)
  if (action === 'submit' && workProcesses.length === 0) return void showToast('请先设置工序再提交')

  const {
    right = businessSource === 2 ? ofOrder : ofGoods,
    question,
    button,
    danger,
    request,
  } = STEPS[action]
  if (!(await checkAuthorityWithToast(right))) return
  const answer = danger ? askInRed(question, button) : ask({ message: question, confirmButtonText: button })
  if ((await answer) !== 'confirm') return
  await request(id)
  await onDone?.()
  showToast('操作成功！')
}
