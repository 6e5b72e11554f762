import { command, endpoint } from '@/api/endpoint'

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

/** Lets the server gather what is new for the user. */
export const refreshMessage = command('push/message/refreshMessage')
export const queryLastMessageList = endpoint<LastMessage[]>('push/message/queryLastMessageList', {
  optional: true,
})
export const updateMessageAlert = command<{ unAlertMessageList: Pick<UnAlertMessage, 'mapId' | 'msgId'>[] }>(
  'push/message/updateMessageAlert',
)
