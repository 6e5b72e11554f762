import { QUIET } from '@/api/orNothing'
import { rolePermission, type PermissionKey } from '@/common/permissions'
import { leaveDialog } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { useUserStore } from '@/store/user'
import { updateMessageReadAndAlert } from './linkedMessages.api'
import { isOpenToOutside, outsideRecord } from './outsideInput'
import { openScreen, type Destination } from '../router'
import type { RouteName } from '../routes'
import { mayLeaveScreen } from '../unsaved'

interface DeepLink {
  /** Without a name the link leads to the workbench. */
  name?: RouteName
  params: Record<string, unknown>
}

/** At a cold start the login screen gives way to the workbench first. */
const DELAY = 1000

const REQUIRED: Partial<Record<RouteName, readonly PermissionKey[]>> = {
  nodeDetail: rolePermission.produceOrderGet,
  todoDetail: ['todoTaskGetScope'],
}

/** What a link carried. While `isUpdateRead` is true its message is about to be marked read. */
type ShareParams = Record<string, unknown> & { isUpdateRead: boolean }

/** Of the last link: the workbench holds back its own alert of a message that is about to be read. */
export let shareParams: ShareParams = { isUpdateRead: false }

/** Nothing for a link that cannot be read or names no screen. */
function readDeepLink(link: string): DeepLink | undefined {
  // Encoded like an address, not like a form: a plus is a plus.
  const fields = new URLSearchParams(link.slice(link.indexOf('?') + 1).replaceAll('+', '%2B'))
  const name = fields.get('name') || undefined
  if (name !== undefined && !isOpenToOutside(name)) return undefined
  try {
    return { name, params: outsideRecord(JSON.parse(fields.get('params') || '{}')) }
  } catch {
    return undefined
  }
}

const idText = (id: unknown) => (id === undefined ? undefined : String(id))

async function markRead(shared: ShareParams) {
  const { messageMapId, messageId } = shared
  const query = { id: idText(messageMapId), msgId: idText(messageId), readChannel: 2 } as const
  // Should it fail, the message stays unread, and is alerted like the others.
  await updateMessageReadAndAlert({ query, ...QUIET }).catch(() => {})
  shared.isUpdateRead = false
}

function destinationOf({ name, params }: DeepLink): Destination {
  if (!name) return {}
  if (name === 'nodeDetail') return { params: { ...params, workProcessId: Number(params.workProcessId) } }
  if (name === 'todoDetail') return { query: { id: Number(params.taskId) }, params }
  return { query: params, params }
}

/**
 * Marks the message behind a link as read and opens its screen, unless the login has ended meanwhile, or the user goes
 * on with what he was writing.
 */
async function openDeepLink(link: DeepLink, shared: ShareParams, token: string) {
  if (useUserStore().userToken !== token || !(await mayLeaveScreen())) {
    shared.isUpdateRead = false
    return
  }
  void markRead(shared)
  // A question of the screen that is left would lie over the one that comes.
  leaveDialog()
  void openScreen(link.name ?? 'home', destinationOf(link))
}

/** Opens a link from outside for a user of its company who may see the target. */
export async function enterDeepLink(text: string) {
  const link = readDeepLink(text)
  if (!link) return
  const { userToken, userLoginInfo } = useUserStore()
  const isOurs = userToken !== '' && link.params.cid === userLoginInfo.cid
  const shared = (shareParams = { ...link.params, isUpdateRead: isOurs })
  if (!isOurs) return
  // Right after a login the rights are still on their way.
  const mayOpen = await checkAuthorityWithToast(link.name && REQUIRED[link.name], true)
  if (mayOpen) setTimeout(openDeepLink, DELAY, link, shared, userToken)
  else shared.isUpdateRead = false
}
