import { ref } from 'vue'
import { RequestError } from '@/api/client'

/** Loads what a page shows: at once, and again after a failure. Nothing to load is done from the start. */
export function useLoad(load?: () => Promise<unknown>) {
  const state = ref<'loading' | 'done' | 'failed'>(load ? 'loading' : 'done')

  async function start() {
    if (!load) return
    state.value = 'loading'
    try {
      await load()
      state.value = 'done'
    } catch (error) {
      state.value = 'failed'
      // A refusal has been shown; anything else is a fault of the page.
      if (!(error instanceof RequestError)) throw error
    }
  }
  void start()

  return { state, start }
}
