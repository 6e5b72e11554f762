import './authority.css'
import type { Directive } from 'vue'
import { includeAuthorityAsync, type AuthorityKeys } from '@/store/authority'
import { modeOf, type AuthorityModifier } from './authorityMode'

/** Hides what the user has no right to see: before it is first drawn, unless the rights are still to be loaded. */
export const vAuthority: Directive<HTMLElement, AuthorityKeys, AuthorityModifier> = {
  async mounted(element, { value, modifiers }) {
    const { check } = await includeAuthorityAsync(value, modeOf(modifiers))
    element.toggleAttribute('data-forbidden', !check)
  },
}
