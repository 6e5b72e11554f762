import type { Directive } from 'vue'
import type { AuthorityKeys } from '@/store/authority'
import { useAction } from '../useAction'
import { modeOf, type AuthorityModifier } from './authorityMode'
import { latestCallback } from './latestCallback'

const callback = latestCallback<() => unknown>()

/**
 * A tap runs the function when the user has the right named as argument, and else tells which right is missing:
 * `v-authority-toast:supplierEdit="save"`. Further taps do nothing until it is done. Enclosing elements get the tap
 * in any case.
 */
export const vAuthorityToast: Directive<HTMLElement, () => unknown, AuthorityModifier, AuthorityKeys> = {
  created: callback.keep,
  beforeUpdate: callback.keep,
  mounted(element, { arg, modifiers }) {
    const { act } = useAction()
    element.addEventListener('click', () => act(() => callback.of(element)?.(), arg, modeOf(modifiers)))
  },
}
