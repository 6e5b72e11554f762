/*
 * Deletes a goods category after checking the permission and asking the user; a failed request
 * rejects, so neither the message nor `true` follows.
 */
import { showDone } from '@/kit/overlay/showDone'
import { confirm } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { deleteCategory } from './categories.api'

/** Asks first; true once the category is gone. */
export async function removeCategory(id: number) {
  if (!(await checkAuthorityWithToast('categoryEdit'))) return false
  if (!(await confirm('您确定要删除该分类？'))) return false
  await deleteCategory({ body: { id } })
  await showDone('删除成功', 600)
  return true
}
