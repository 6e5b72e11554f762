/*
 * Answers the workbench's message calls: a summary by type, the lists, and the marks for read and
 * alerted. The calls that read or mark messages keep to those of the session's user. A message
 * points through msgId to a task, whose state decides whether it still calls for attention. At
 * load, a scene marks the messages that are already there.
 */
import {
  queryLastMessageList,
  queryMessageListByType,
  queryMessageTypeList,
  refreshMessage,
  setAllMessageReadByType,
  updateMessageAlert,
  updateMessageRead,
} from '@/areas/workbench/messages/messages.api'
import { TODO_TASK_STATE } from '@/areas/workbench/todo/todo.api'
import { updateMessageReadAndAlert } from '@/navigation/links/linkedMessages.api'
import { MESSAGE_TYPE, messages, tasks, type Message } from '../books/tasks'
import { page } from '../collection'
import { staff } from '../organisation/staff'
import { serve } from '../serve'
import { scene } from '../story'

/**
 * Both summaries run through this list, so a message of any other type is counted in neither.
 */
const TYPES = [
  { msgTypeId: MESSAGE_TYPE.AUDIT, msgTypeName: '审核消息' },
  { msgTypeId: MESSAGE_TYPE.PRODUCTION, msgTypeName: '生产消息' },
]

// All but one have looked at their phones since, and read what they had to do.
scene(0, 'owner', () => {
  const [away] = staff.where({ loginName: 'hexiaolin' })
  for (const { id, userId, msgId } of messages.all()) {
    // A message whose task is not found counts as done and is marked read, because undefined
    // differs from PENDING.
    const isDone = tasks.find(msgId)?.state !== TODO_TASK_STATE.PENDING
    if (userId !== away?.id) messages.update(id, { isAlerted: 1, isRead: isDone ? 1 : 0 })
  }
})

serve(refreshMessage, () => null)

/** What was done or taken back meanwhile needs nobody's attention. */
function isUrgent({ isAlerted, msgId }: Message) {
  // Here a missing task makes the message not urgent.
  const task = tasks.find(msgId)
  return !isAlerted && task?.state === TODO_TASK_STATE.PENDING && !task.isInvalid
}

serve(queryLastMessageList, ({ session }) =>
  TYPES.flatMap(type => {
    const ofType = messages
      .where({ userId: session.userId, msgTypeId: type.msgTypeId })
      .toSorted((a, b) => b.createTime - a.createTime)
    // The list is sorted newest first, so its head is the latest. A type without messages yields
    // an empty array, which flatMap drops from the answer.
    const [latest] = ofType
    if (!latest) return []
    return {
      ...type,
      unReadMessageCount: ofType.filter(({ isRead }) => !isRead).length,
      content: latest.content,
      contentText: latest.content,
      createTime: latest.createTime,
      unAlertMessageList: ofType.filter(isUrgent).map(({ id: mapId, msgId, name, content, msgKeyword }) => ({
        mapId,
        msgId,
        name,
        content,
        msgKeyword,
      })),
    }
  }),
)

/**
 * Number lets ids from a query, which are text, be used like those from a body. An id that is
 * unknown or belongs to another user changes nothing and raises no error.
 */
function mark(userId: number, id: unknown, marks: Partial<Message>) {
  const message = messages.find(Number(id))
  if (message?.userId === userId) messages.update(message.id, marks)
}

serve(updateMessageAlert, ({ body, session }) => {
  // mapId is the message's own id, as given out in the summary; msgId is the id of its task.
  for (const { mapId } of body.unAlertMessageList) mark(session.userId, mapId, { isAlerted: 1 })
  return null
})

serve(updateMessageReadAndAlert, ({ query, session }) => {
  mark(session.userId, query.id, { isAlerted: 1, isRead: 1 })
  return null
})

/**
 * Not to be confused with the local ofType in the summary above, which is a sorted list.
 */
const ofType = (userId: number, msgTypeId: unknown) =>
  messages.where({ userId, msgTypeId: Number(msgTypeId) })

// Unlike queryLastMessageList, this keeps a type without messages, with a count of 0.
serve(queryMessageTypeList, ({ session }) =>
  TYPES.map(type => ({
    ...type,
    unReadMessageCount: ofType(session.userId, type.msgTypeId).filter(({ isRead }) => !isRead).length,
  })),
)
serve(queryMessageListByType, ({ query, session }) =>
  page(ofType(session.userId, query.msgTypeId).toReversed(), query),
)
serve(setAllMessageReadByType, ({ query, session }) => {
  for (const { id } of ofType(session.userId, query.msgTypeId)) messages.update(id, { isRead: 1 })
})
serve(updateMessageRead, ({ query, session }) => mark(session.userId, query.id, { isRead: 1 }))
