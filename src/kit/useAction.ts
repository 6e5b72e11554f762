import { checkAuthorityWithToast, type AuthorityKeys, type AuthorityMode } from '@/store/authority'
import { useOnce } from './useOnce'

/** What a button does: who lacks the right is told so, and further taps do nothing until it is done. */
export function useAction() {
  const { busy, once } = useOnce()
  /** Of several rights one is enough, unless told otherwise. */
  const act = (work?: () => unknown, right?: AuthorityKeys, mode: AuthorityMode = true) =>
    once(async () => {
      if (await checkAuthorityWithToast(right, mode)) await work?.()
    })
  return { busy, act }
}
