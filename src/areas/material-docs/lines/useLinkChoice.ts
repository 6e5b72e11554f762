import { computed, shallowRef } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import type { LinkedDocument } from '../picking/pickingOrder'

/**
 * What a document is linked with, or nothing. The choice shows at once; what follows from it does so once it is known,
 * of two choices only from the later one.
 */
export function useLinkChoice<Found>(
  linked: () => LinkedDocument | undefined,
  ask: (link?: LinkedDocument, storehouse?: Storehouse) => Promise<Found>,
  follow: (found: Found) => unknown,
) {
  const choice = shallowRef<{ link?: LinkedDocument }>()

  async function choose(link?: LinkedDocument, storehouse?: Storehouse) {
    const mine = (choice.value = { link })
    const isLast = () => choice.value === mine
    try {
      const found = await ask(link, storehouse)
      if (isLast()) await follow(found)
    } finally {
      if (isLast()) choice.value = undefined
    }
  }

  return {
    link: computed(() => (choice.value ? choice.value.link : linked())),
    choose,
    /** For the page: another one once what follows from a choice is there, which nobody has seen before. */
    source: computed(() => choice.value ?? linked()?.ordersSn),
  }
}

export type LinkChoice = ReturnType<typeof useLinkChoice>
