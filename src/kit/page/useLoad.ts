import { inject, onScopeDispose, provide, ref, type InjectionKey } from 'vue'
import { changesDone } from '@/api/changes'
import { RequestError } from '@/api/client'

type Load = () => Promise<unknown>

const pages = new WeakMap<object, Load>()

/**
 * The `load` of a page as the page itself runs it: should it fail, that is said in place of what is out of date. Any
 * other work stays as it is.
 */
export const renewing = <Next extends (reply: never) => unknown>(load: Next) => pages.get(load) ?? load

/** Loads anew what a page shows, after a change: `<ScreenPopup :opening="editor" @changed="renew(load)">`. */
export const renew = (load: Load) => renewing(load)()

const FORM: InjectionKey<true> = Symbol('form')
/**
 * For a screen whose page holds a form: that loads once all that was sent is answered. Whoever comes back so soon goes on
 * with what he has saved.
 */
export const loadsAsForm = () => provide(FORM, true)

/** Loads what a page shows: at once, and again after a failure. Nothing to load is done from the start. */
export function useLoad(load?: Load) {
  const state = ref<'loading' | 'done' | 'failed'>(load ? 'loading' : 'done')
  const isForm = inject(FORM, false)

  async function show() {
    try {
      await load?.()
      state.value = 'done'
    } catch (error) {
      state.value = 'failed'
      // A refusal has been shown; anything else is a fault of the page.
      if (!(error instanceof RequestError)) throw error
    }
  }
  async function start() {
    state.value = 'loading'
    if (isForm) await changesDone()
    return show()
  }
  if (load) {
    // A form that opens over the page may load the same record first.
    if (!pages.has(load)) {
      pages.set(load, show)
      onScopeDispose(() => pages.delete(load))
    }
    void start()
  }

  return { state, start }
}
