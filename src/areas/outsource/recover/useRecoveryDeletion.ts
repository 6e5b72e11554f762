import { showDone } from '@/kit/overlay/showDone'
import { useOnce } from '@/kit/useOnce'
import { confirmInRed } from '@/platform/dialogs'
import { deleteRecovery } from '../recovery.api'

/** A delivery was entered by mistake. */
export function useRecoveryDeletion(deleted: () => unknown) {
  const { once } = useOnce()
  const remove = (recoverId: number) =>
    once(async () => {
      if (!(await confirmInRed('确定删除该记录吗？', '删除'))) return
      await deleteRecovery({ query: { recoverId } })
      await showDone('删除成功！', 200)
      await deleted()
    })
  return { remove }
}
