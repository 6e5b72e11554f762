import { onActivated, ref } from 'vue'
import { currentScreen } from '@/navigation/router'
import { latestOnly } from '@/common/requests/latestOnly'
import { alertMessages } from './alertMessages'
import { queryLastMessageList, refreshMessage, type LastMessage } from './messages.api'

/** What is unread, kind by kind, looked up each time the screen is shown; new messages are alerted. */
export function useMessageCheck() {
  const unreadTypes = ref<LastMessage[]>([])
  const sumUnReadMessageCount = ref(0)

  function show(types: LastMessage[]) {
    unreadTypes.value = types.filter(({ unReadMessageCount }) => unReadMessageCount > 0)
    const unread = unreadTypes.value.reduce((sum, { unReadMessageCount }) => sum + unReadMessageCount, 0)
    sumUnReadMessageCount.value = unread
    // An alert does not follow the user into other work: it waits for the next visit.
    if (currentScreen() !== 'home') return
    const read = alertMessages(
      types.flatMap(({ unAlertMessageList }) => unAlertMessageList ?? []),
      unread,
    )
    sumUnReadMessageCount.value = Math.max(0, unread - read)
  }

  onActivated(
    latestOnly(
      async () => {
        await refreshMessage({ hideLoading: true })
        return queryLastMessageList({ hideLoading: true })
      },
      ({ data }) => show(data),
    ),
  )
  return { unreadTypes, sumUnReadMessageCount }
}
