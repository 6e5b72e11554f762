import type { PermissionKey } from '@/common/permissions'
import type { Icon } from '../icons/icons'

/** A button of a document; who lacks all of its rights is told so. */
export interface DocumentAction {
  text: string
  icon?: Icon
  rights?: readonly PermissionKey[]
  act: () => unknown
}
