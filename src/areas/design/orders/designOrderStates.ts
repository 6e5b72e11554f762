import { DESIGN_ORDER_STATUS } from './designOrder'

const { AUDITING, AUDIT_REJECT, DIDNTSTART, PROCESSING, PAPER_TRASH, COMPLETE, REVOKE } = DESIGN_ORDER_STATUS
const given = { bgColor: '#F8F8F9', textColor: '#6A6C6C' }

/** How a state is tagged; one that is not known has an empty tag. */
export const DESIGN_ORDER_STATE_TAGS: Record<
  number,
  { text: string; color?: string; bgColor?: string; textColor?: string }
> = {
  [AUDITING]: { text: '审批中', color: 'orange' },
  [AUDIT_REJECT]: { text: '拒绝', color: 'lightRed' },
  [DIDNTSTART]: { text: '未开始', color: 'zd' },
  [PROCESSING]: { text: '进行中', color: 'orange' },
  [PAPER_TRASH]: { text: '废版', ...given },
  [COMPLETE]: { text: '已结束', color: 'green' },
  [REVOKE]: { text: '撤销', ...given },
}
