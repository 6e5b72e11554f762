import { watch, type Ref } from 'vue'
import { leaveDialog } from '@/platform/dialogs'
import { useInSight } from '../page/useInSight'
import { useOnce } from '../useOnce'

/**
 * What an editor does with a confirmed value: it is saved, then told, and the editor closes. `save` keeps the editor
 * open with what was typed by answering false, or when its request fails.
 */
export function useTaking<Value>(shown: Ref<boolean>, tell: (value: Value) => void) {
  const { once } = useOnce()
  const isInSight = useInSight()
  let opening = 0
  watch(shown, () => opening++, { flush: 'sync' })

  return (value: Value, save?: (value: Value) => unknown) =>
    once(async () => {
      const own = opening
      if ((await save?.(value)) === false) return
      // Whoever is about to close it without saving is asked no more: it is saved.
      if (save && own === opening && isInSight()) leaveDialog()
      // Whoever has left meanwhile is told all the same: it is saved.
      tell(value)
      // To close it costs a cheap phone as much again, and what has changed lies in sight.
      await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
      if (own === opening) shown.value = false
    })
}
