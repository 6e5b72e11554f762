import { checkAuthorityWithToast, type AuthorityKeys, type AuthorityMode } from '@/store/authority'
import { useOnce } from './useOnce'

/**
 * What a button does: who lacks the right is told so, and further taps do nothing until it is done. `load` shows anew
 * what a refused or lost change was about.
 */
export function useAction(options?: Parameters<typeof useOnce>[0]) {
  const { busy, once } = useOnce(options)
  /** Of several rights one is enough, unless told otherwise. */
  const act = (work?: () => unknown, right?: AuthorityKeys, mode: AuthorityMode = true) =>
    once(async () => {
      if (await checkAuthorityWithToast(right, mode)) await work?.()
    })
  return { busy, act }
}
