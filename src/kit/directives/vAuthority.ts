import './authority.css'
import type { Directive } from 'vue'
import { includeAuthorityAsync, type AuthorityKeys } from '@/store/authority'
import { modeOf, type AuthorityModifier } from './authorityMode'

/** Shows what the user has a right to see, and nothing before the rights are known. */
export const vAuthority: Directive<HTMLElement, AuthorityKeys, AuthorityModifier> = {
  async mounted(element, { value, modifiers }) {
    element.toggleAttribute('data-forbidden', true)
    const { check } = await includeAuthorityAsync(value, modeOf(modifiers))
    element.toggleAttribute('data-forbidden', !check)
  },
}
