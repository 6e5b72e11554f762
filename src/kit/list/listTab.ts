import type { StateOption } from '@/common/states/documentStates'
import { ZdTagColor } from '@/common/states/tagColors'

export interface ListTab {
  value: number | string
  title: string
  /** Stands after the title, 0 too. */
  count?: number
  /** Of the count; red unless told otherwise, and grey for none. */
  color?: string
}

/**
 * A tab for each state, with the number that the list's count summary has for it. Lists of documents begin with
 * `defaultOrderState`: `stateTabs([...defaultOrderState, ...materialPickingState])`.
 */
export function stateTabs(states: readonly StateOption[], counts?: object): ListTab[] {
  const countOf = new Map<string, unknown>(Object.entries(counts ?? {}))
  return states.map(({ val, text, color, sumCountField }) => ({
    value: val,
    title: text,
    // Nothing is known as long as none of them has come.
    ...(sumCountField &&
      countOf.size > 0 && {
        count: Number(countOf.get(sumCountField) ?? 0),
        color: color && ZdTagColor[color].textColor,
      }),
  }))
}
