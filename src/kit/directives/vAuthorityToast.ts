import type { Directive } from 'vue'
import { checkAuthorityWithToast, type AuthorityKeys } from '@/store/authority'
import { modeOf, type AuthorityModifier } from './authorityMode'
import { latestCallback } from './latestCallback'

const callback = latestCallback<() => void>()

/**
 * A tap runs the function when the user has the right named as argument, and else tells which right is missing:
 * `v-authority-toast:supplierEdit="save"`. Enclosing elements get the tap in either case.
 */
export const vAuthorityToast: Directive<HTMLElement, () => void, AuthorityModifier, AuthorityKeys> = {
  created: callback.keep,
  beforeUpdate: callback.keep,
  mounted(element, { arg, modifiers }) {
    element.addEventListener('click', async () => {
      if (await checkAuthorityWithToast(arg, modeOf(modifiers))) callback.of(element)?.()
    })
  },
}
