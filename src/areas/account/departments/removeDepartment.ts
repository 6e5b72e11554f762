import { showDone } from '@/kit/overlay/showDone'
import { confirmInRed } from '@/platform/dialogs'
import { deleteDepartment } from '../organisation.api'

/** Asks first; true once the department is gone. */
export async function removeDepartment(id: number) {
  if (!(await confirmInRed('确认删除该部门吗？', '删除'))) return false
  await deleteDepartment({ body: { id } })
  await showDone('删除成功!')
  return true
}
