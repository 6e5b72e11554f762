import { onBeforeUnmount, ref } from 'vue'
import { querySupplierAssistantList } from './suppliers.api'

export type SupplierBinding = ReturnType<typeof useSupplierBinding>

/** Whether a supplier gets the news of his orders through WeChat. */
export function useSupplierBinding(supplierId: () => number | undefined) {
  const isBound = ref(false)
  /** That it does is told for a moment, that it does not until it does. */
  const isNews = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined
  onBeforeUnmount(() => clearTimeout(timer))

  async function check() {
    const id = supplierId()
    if (!id) return
    const { data } = await querySupplierAssistantList({ body: [id], hideLoading: true })
    isBound.value = data.length > 0
    isNews.value = true
    clearTimeout(timer)
    if (isBound.value) timer = setTimeout(() => (isNews.value = false), 3000)
  }

  return { isBound, isNews, check }
}
