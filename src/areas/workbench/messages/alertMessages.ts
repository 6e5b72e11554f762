/*
 * Turns new messages into one dialog: a single message shows its own text and can lead to its
 * target, while several are summed up and lead to the list. Either way the server is told before
 * the user answers. `alertMessages` waits for neither the call nor the dialog, so its caller can
 * correct the unread count at once.
 */
import { shareParams } from '@/navigation/links/deepLinks'
import { updateMessageReadAndAlert } from '@/navigation/links/linkedMessages.api'
import { openMessageTarget } from '@/navigation/links/messageTarget'
import { navigate } from '@/navigation/router'
import { confirm } from '@/platform/dialogs'
import { parseJson } from '@/common/requests/parseJson'
import { updateMessageAlert, type UnAlertMessage } from './messages.api'

async function alertOne(message: UnAlertMessage) {
  const { mapId: id, msgId, name, content, msgKeyword } = message
  void updateMessageReadAndAlert({ query: { id, msgId }, hideLoading: true })
  const opens = await confirm({
    title: name,
    message: content,
    messageAlign: 'left',
    confirmButtonText: name === '待审核提示' ? '去审核' : '查看',
    cancelButtonText: '关闭',
  })
  if (opens) openMessageTarget(parseJson(msgKeyword))
}

async function alertSeveral(messages: UnAlertMessage[], unread: number) {
  const unAlertMessageList = messages.map(({ mapId, msgId }) => ({ mapId, msgId }))
  void updateMessageAlert({ body: { unAlertMessageList }, hideLoading: true })
  const opens = await confirm({
    title: '新消息通知',
    message: `您有${messages.length}条新消息，总共${unread}条未读`,
    messageAlign: 'left',
    confirmButtonText: '查看',
    cancelButtonText: '关闭',
  })
  if (opens) void navigate('MessageList')
}

/** Shows what is new, once; the result is how many messages count as read by that. */
export function alertMessages(messages: UnAlertMessage[], unread: number): number {
  const [first] = messages
  // The message behind a link from outside is being read already.
  if (!first || shareParams.isUpdateRead) return 0
  if (messages.length > 1) {
    void alertSeveral(messages, unread)
    // Several messages are only marked as alerted, not read, so nothing comes off the count: 2 new
    // among 4 unread leave 4.
    return 0
  }
  void alertOne(first)
  return 1
}
