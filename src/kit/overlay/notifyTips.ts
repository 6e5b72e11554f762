import { h } from 'vue'
import { ask } from '@/platform/dialogs'

/** What changed, by the local storage key that says it was read. */
const REMINDERS = {
  'newUpdateReminder-isHidePrice': {
    text: '生产工序支持隐藏工序单价，单价隐藏后无权限账号将不能查看未结算的工序价格，同时工资汇总也不计算被隐藏部分的工序工资',
  },
  'newUpdateReminder-includingLossNumber': {
    text: '设计款信息、商品信息的物料bom模块支持显示物料“含损耗单件用量”及含损耗单件成本',
    note: '含损耗用量=物料用量*（1+损耗率）/（1-缩水率）',
  },
  'newUpdateReminder-6.23.0': {
    text: '“版单审批”和“物料采购审批”支持多级审批，可为同一审批流程配置多个审批人',
    note: '采购审核的“待办任务规则”更新为审批配置的“通知设置”（将向有权限的审批人发送审批提醒）',
  },
} satisfies Record<string, { text: string; note?: string }>

/** Explains a changed feature until a user of this phone has confirmed having read it. */
export async function renderNotifyTips(key: keyof typeof REMINDERS, kind: 'update' | 'feature' = 'update') {
  if (localStorage.getItem(key) !== null) return
  const { text, note }: { text: string; note?: string } = REMINDERS[key]
  const answer = await ask({
    title: kind === 'update' ? '更新提醒' : '新功能提醒',
    message: () =>
      h('div', { style: 'color: var(--danger)' }, [
        h('p', text),
        note && h('p', { style: 'margin-top: 16px; font-size: 12px' }, `注意：\n${note}`),
      ]),
    messageAlign: 'left',
    showCancelButton: false,
    confirmButtonText: '我已知晓',
    confirmButtonColor: '#F94A56',
  })
  if (answer === 'confirm') localStorage.setItem(key, 'true')
}
