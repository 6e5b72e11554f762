import { computed, shallowRef } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import type { Check } from '@/kit/document/useDocumentEditor'
import type { LinkedDocument } from '../picking/pickingOrder'

/** A document shows at once what it is linked with, though the lines of that are still on their way. */
export function useLinkChoice(
  linked: () => LinkedDocument | undefined,
  follow: (link?: LinkedDocument, storehouse?: Storehouse) => Promise<unknown>,
) {
  const choice = shallowRef<{ link?: LinkedDocument }>()

  async function choose(link?: LinkedDocument, storehouse?: Storehouse) {
    const mine = (choice.value = { link })
    try {
      await follow(link, storehouse)
    } finally {
      if (choice.value === mine) choice.value = undefined
    }
  }

  return {
    link: computed(() => (choice.value ? choice.value.link : linked())),
    choose,
    /** Nobody has seen yet what would be sent. */
    hasFollowed: (): Check => [!choice.value, '请先核实物料明细！'],
  }
}

export type LinkChoice = ReturnType<typeof useLinkChoice>
