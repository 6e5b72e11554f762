import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { PagedList } from '@/api/reply'

/** A message as an alert shows it. */
export interface UnAlertMessage {
  /** The user's copy, which bears the marks for read and alerted. */
  mapId: number
  msgId: number
  name: string
  content: string
  /** JSON text of the target; empty without one. */
  msgKeyword?: string
}

/** A kind of message with the latest of it. */
export interface LastMessage {
  msgTypeId: number
  msgTypeName: string
  unReadMessageCount: number
  content?: string
  contentText?: string
  createTime?: number
  unAlertMessageList?: UnAlertMessage[]
}

/** A mark shows with the messages alone: it makes no other list out of date, and no form waits for it. */
const MARK = { changes: false }

/** Lets the server gather what is new for the user. */
export const refreshMessage = command('push/message/refreshMessage', MARK)
export const queryLastMessageList = listEndpoint<LastMessage>('push/message/queryLastMessageList')
export const updateMessageAlert = command<{ unAlertMessageList: Pick<UnAlertMessage, 'mapId' | 'msgId'>[] }>(
  'push/message/updateMessageAlert',
  MARK,
)

/** A message as its user has it. */
export interface PushMessage {
  /** The user's copy. */
  id: number
  msgId: number
  msgTypeId: number
  name: string
  content: string
  createTime?: number
  isRead: number
  msgKeyword?: string
}

export const queryMessageTypeList = listEndpoint<
  Pick<LastMessage, 'msgTypeId' | 'msgTypeName' | 'unReadMessageCount'>
>('push/message/queryMessageTypeList')
export const queryMessageListByType = endpoint<
  PagedList<PushMessage>,
  void,
  { msgTypeId: number | string; page: number; PageSize: number }
>('push/message/queryMessageListByType')
export const setAllMessageReadByType = command<void, { msgTypeId: number | string }>(
  'push/message/setAllMessageReadByType',
  MARK,
)
export const updateMessageRead = command<void, { id: number; msgId: number }>(
  'push/message/updateMessageRead',
  MARK,
)
