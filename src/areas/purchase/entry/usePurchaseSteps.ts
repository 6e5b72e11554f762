/*
 * Holds the three follow-up steps of a purchase as 0 or 1, starting from the remembered choice
 * where they are offered and from 0 elsewhere. The switches stay as set, while taken derives from
 * them what is sent.
 */
import { computed, reactive } from 'vue'
import { useRemembered } from '@/kit/useRemembered'
import type { PurchaseSteps } from '../purchases.api'

type Step = keyof PurchaseSteps
const isOn = (value: unknown) => (value ? 1 : 0)

/** What follows a purchase at once, as the last time; each step needs the one before. */
export function usePurchaseSteps(isOffered: boolean) {
  const last = {
    isDirectStoreIn: useRemembered<number>('lastIsDirectStoreIn', 0),
    isDirectPick: useRemembered<number>('lastIsDirectPick', 0),
    isDirectPickStoreOut: useRemembered<number>('lastIsDirectPickStoreOut', 0),
  }
  const names = Object.keys(last) as Step[]
  const steps = reactive(
    Object.fromEntries(names.map(name => [name, isOffered ? isOn(last[name].value) : 0])) as Record<
      Step,
      0 | 1
    >,
  )

  // Leaves out a step whose predecessor is off, since spreading 0 adds nothing: with 1, 0, 1 only
  // the first two are sent, as 1 and 0.
  const taken = computed((): PurchaseSteps => {
    const { isDirectStoreIn, isDirectPick, isDirectPickStoreOut } = steps
    return {
      isDirectStoreIn,
      ...(isDirectStoreIn && { isDirectPick, ...(isDirectPick && { isDirectPickStoreOut }) }),
    }
  })
  return {
    isOffered,
    steps,
    taken,
    /** Those of a draft or a copy. */
    take(from: PurchaseSteps) {
      // A step that the draft lacks becomes 0.
      for (const name of names) steps[name] = isOn(from[name])
    },
    remember() {
      if (isOffered) for (const name of names) last[name].value = steps[name]
    },
  }
}
