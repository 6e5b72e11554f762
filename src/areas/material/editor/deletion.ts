/*
 * Provides the question, the request and the follow-up for deleting a material. The reply of
 * `request` is handed to `next`, which either leaves the page or explains the refusal.
 */
import { showDone } from '@/kit/overlay/showDone'
import { alert } from '@/platform/dialogs'
import { useRefreshOrderStore } from '@/store/refreshOrder'
import { deleteMaterial } from '../records/saving.api'

/** Deletes a material and leaves it, unless documents hold it: a step for `run`. */
export const deletion = (id: number, back: () => void) => ({
  question: '确认删除该物料？',
  confirmText: '删除',
  async request() {
    const { data: isDeleted } = await deleteMaterial({ body: { id } })
    // Noted only after a real deletion; false and null both count as refused.
    if (isDeleted) useRefreshOrderStore().addMaterial.DELETE = id
    return isDeleted
  },
  async next(isDeleted: boolean | null) {
    if (isDeleted) {
      await showDone('删除成功！')
      back()
    } else {
      const message = '物料已存在关联的业务数据，删除会导致单据数据丢失'
      await alert({ title: '无法删除', message, confirmButtonText: '好的', confirmButtonColor: '#E11919' })
    }
  },
})
