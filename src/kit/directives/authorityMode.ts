import type { AuthorityMode } from '@/store/authority'

/** `general`: one complete group of keys is enough; `some`: one key is enough; neither: all keys are needed. */
export type AuthorityModifier = 'general' | 'some'

export function modeOf({ general, some }: Partial<Record<AuthorityModifier, boolean>>): AuthorityMode {
  return general ? 'general' : Boolean(some)
}
