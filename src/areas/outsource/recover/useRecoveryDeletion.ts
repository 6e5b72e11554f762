import { onScopeDispose } from 'vue'
import { showDone } from '@/kit/overlay/showDone'
import { useOnce } from '@/kit/useOnce'
import { confirmInRed } from '@/platform/dialogs'
import { deleteRecovery } from '../recovery.api'

/** A delivery was entered by mistake. `load` shows what it belonged to without it, unless that is left. */
export function useRecoveryDeletion(load: () => Promise<unknown>, deleted: () => unknown = load) {
  const { once } = useOnce({ load })
  let isLeft = false
  onScopeDispose(() => (isLeft = true))
  const remove = (recoverId: number) =>
    once(async () => {
      if (!(await confirmInRed('确定删除该记录吗？', '删除'))) return
      await deleteRecovery({ query: { recoverId } })
      await showDone('删除成功！', 200)
      // Whoever has left meanwhile stays where he is.
      if (!isLeft) await deleted()
    })
  return { remove }
}
