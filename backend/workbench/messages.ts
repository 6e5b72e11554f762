import {
  queryLastMessageList,
  refreshMessage,
  updateMessageAlert,
} from '@/areas/workbench/messages/messages.api'
import { formatTime } from '@/common/dates'
import { updateMessageReadAndAlert } from '@/navigation/messages.api'
import { Collection } from '../collection'
import { staff } from '../organisation/staff'
import { serve } from '../serve'
import { tasks } from './tasks'

interface StoredMessage {
  /** The user's copy; `msgId` is the message itself. */
  id: number
  msgId: number
  userId: number
  msgTypeId: number
  name: string
  content: string
  createTime: number
  msgKeyword: string
  isRead: boolean
  isAlerted: boolean
}

const TYPES = [
  { msgTypeId: 9, msgTypeName: '审核消息' },
  { msgTypeId: 10, msgTypeName: '生产消息' },
]

/** Has been away from the phone: new messages are still to be shown. */
const awayId = staff.all().find(({ loginName }) => loginName === 'hexiaolin')?.id

/** Whoever is given a task is told so. */
const messages = new Collection<StoredMessage>(
  '消息',
  tasks.all().map(({ id, taskName, ordersSn, title, executorId, deadlineTime, createTime }) => {
    const isAudit = taskName.endsWith('审核')
    const isAway = executorId === awayId
    return {
      id,
      msgId: 1000 + id,
      userId: executorId,
      msgTypeId: isAudit ? 9 : 10,
      name: isAudit ? '待审核提示' : `${taskName}提醒`,
      content: `${taskName} ${ordersSn}，${title}，请在 ${formatTime(deadlineTime, 'M月D日')} 前处理`,
      createTime,
      msgKeyword: JSON.stringify({ name: 'todoDetail', query: { id } }),
      isRead: !isAway && deadlineTime < Date.now(),
      isAlerted: !isAway,
    }
  }),
)

serve(refreshMessage, () => null)

serve(queryLastMessageList, ({ session }) =>
  TYPES.flatMap(type => {
    const ofType = messages
      .all()
      .filter(({ userId, msgTypeId }) => userId === session.userId && msgTypeId === type.msgTypeId)
      .toSorted((a, b) => b.createTime - a.createTime)
    const [latest] = ofType
    if (!latest) return []
    return {
      ...type,
      unReadMessageCount: ofType.filter(({ isRead }) => !isRead).length,
      content: latest.content,
      contentText: latest.content,
      createTime: latest.createTime,
      unAlertMessageList: ofType
        .filter(({ isAlerted }) => !isAlerted)
        .map(({ id: mapId, msgId, name, content, msgKeyword }) => ({
          mapId,
          msgId,
          name,
          content,
          msgKeyword,
        })),
    }
  }),
)

function mark(userId: number, id: unknown, marks: Partial<StoredMessage>) {
  const message = messages.find(Number(id))
  if (message?.userId === userId) messages.update(message.id, marks)
}

serve(updateMessageAlert, ({ body, session }) => {
  for (const { mapId } of body.unAlertMessageList) mark(session.userId, mapId, { isAlerted: true })
  return null
})

serve(updateMessageReadAndAlert, ({ query, session }) => {
  mark(session.userId, query.id, { isAlerted: true, isRead: true })
  return null
})
