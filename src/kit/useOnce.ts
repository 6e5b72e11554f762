import { ref } from 'vue'
import { RequestError } from '@/api/client'

/** Work that a second tap must not start again, such as saving. */
export function useOnce() {
  const busy = ref(false)

  async function once(work: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await work()
    } catch (error) {
      // A refusal has been shown, and what was typed stays for another try.
      if (!(error instanceof RequestError)) throw error
    } finally {
      busy.value = false
    }
  }

  return { busy, once }
}
