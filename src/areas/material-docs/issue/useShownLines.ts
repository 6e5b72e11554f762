import { computed, ref } from 'vue'
import { useRemembered } from '@/kit/useRemembered'
import { isFabric } from '../lines/documentLine'
import type { IssueLine } from './issueLine'

/** Which lines are shown, and so sent; each by the key under which the phone remembers it. */
const KINDS = [
  { id: 'showMaterialIssueTypeZero', name: '辅料等' },
  { id: 'showMaterialIssueTypeOne', name: '面料' },
  { id: 'showMaterialIssueZeroNumber', name: '发料数为0' },
] as const

type Kind = (typeof KINDS)[number]['id']

/** New orders begin with the kinds that were shown last; a saved one is shown whole, lest lines of others get lost. */
export function useShownLines(lines: () => IssueLine[], isSaved: () => boolean, readonly: () => boolean) {
  const remembered = KINDS.map(({ id }) => ({ id, isOn: useRemembered<number>(id, 1) }))
  const chosen = ref<Kind[]>(KINDS.map(({ id }) => id))

  const kinds = computed({
    get: () => (isSaved() ? chosen.value : remembered.filter(({ isOn }) => isOn.value).map(({ id }) => id)),
    set(ids) {
      if (isSaved()) chosen.value = ids
      else for (const { id, isOn } of remembered) isOn.value = ids.includes(id) ? 1 : 0
    },
  })
  const kindOf = (line: IssueLine): Kind =>
    isFabric(line) ? 'showMaterialIssueTypeOne' : 'showMaterialIssueTypeZero'
  const isShown = (line: IssueLine) =>
    kinds.value.includes(kindOf(line)) &&
    (line.number !== 0 || kinds.value.includes('showMaterialIssueZeroNumber'))

  return {
    KINDS,
    kinds,
    shown: computed(() => (readonly() ? lines() : lines().filter(isShown))),
    /** Whoever has just added a line wants to see it. */
    reveal(line: IssueLine) {
      if (!kinds.value.includes(kindOf(line))) kinds.value = [...kinds.value, kindOf(line)]
      return line
    },
  }
}
