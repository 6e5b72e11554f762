import type { DOMWrapper } from '@vue/test-utils'

/** Types into a field key by key, each meeting what the field has made of those before it, and leaves it. */
export async function typeKeys(field: DOMWrapper<HTMLInputElement> | undefined, text: string) {
  let typed = ''
  await field?.setValue('')
  for (const key of text) {
    await field?.setValue(typed + key)
    typed = field?.element.value ?? ''
  }
  await field?.trigger('blur')
}
