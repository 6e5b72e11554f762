/** The function an element is bound to now: an inline one is new at every render. */
export function latestCallback<Callback extends (...given: never[]) => void>() {
  const callbacks = new WeakMap<HTMLElement, Callback>()
  return {
    of: (element: HTMLElement) => callbacks.get(element),
    keep(element: HTMLElement, { value }: { value: Callback }) {
      if (typeof value !== 'function') throw new TypeError('callback must be a function')
      callbacks.set(element, value)
    },
  }
}
