import type { PermissionKey } from '@/common/permissions'

/** A button of a document; who lacks all of its rights is told so. */
export interface DocumentAction {
  text: string
  icon?: string
  rights?: readonly PermissionKey[]
  act: () => unknown
}
