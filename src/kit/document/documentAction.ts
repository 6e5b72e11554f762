import type { PermissionKey } from '@/common/permissions'
import type { Icon } from '../icons/icons'

/** A button of a document; who lacks all of its rights is told so, and it waits until `act` is done. */
export interface DocumentAction {
  text: string
  icon?: Icon
  rights?: readonly PermissionKey[]
  act: () => unknown
  /** Red: deletes, revokes, refuses. */
  danger?: boolean
  /** Always stands under 更多. */
  more?: boolean
}

/** With a sign over its word, at the foot of a page; `main` marks the usual one. */
export type FootAction = DocumentAction & ({ icon: Icon; main?: boolean } | { more: true; main?: never })

interface Placed {
  shown: readonly DocumentAction[]
  /** Under 更多. */
  hidden: readonly DocumentAction[]
}

/** Beside the title there is room for one action, or for two short words. */
export function placeInBar(actions: readonly DocumentAction[]): Placed {
  const shown = actions.filter(({ more }) => !more)
  const hidden = actions.filter(({ more }) => more)
  const words = [...shown.map(({ text }) => text), ...(hidden.length ? ['更多'] : [])]
  const fits = words.length < 2 || (words.length === 2 && words.every(({ length }) => length <= 2))
  return fits ? { shown, hidden } : { shown: [], hidden: actions }
}

/** The foot has room for three buttons; of more, the last two stay. */
export function placeAtFoot(buttons: readonly DocumentAction[]): Placed {
  const candidates = buttons.filter(({ more }) => !more)
  const shown = candidates.length > 3 ? candidates.slice(-2) : candidates
  return { shown, hidden: buttons.filter(button => !shown.includes(button)) }
}
