import { inject, provide, type InjectionKey } from 'vue'
import { useWhileShown } from './useWhileShown'

/** Who takes the back key on one layer: the screen, or a popup over it. The newest comes first. */
type BackTakers = Set<() => void>

const LAYER: InjectionKey<BackTakers> = Symbol('who takes the back key')
const screen: BackTakers = new Set()

function press(takers: BackTakers) {
  const take = [...takers].at(-1)
  take?.()
  return take !== undefined
}

/** False when the screen leaves the key to the general rule. */
export const pressBackOnScreen = () => press(screen)

/** For an overlay: whether something in it has taken the key, which would else close it. */
export function provideBackKey() {
  const takers: BackTakers = new Set()
  provide(LAYER, takers)
  return () => press(takers)
}

/**
 * The phone's back key does what the back arrow does, on a screen as in a popup. A screen that is kept alive
 * takes the key only while it is shown.
 */
export function useBackKey(back: () => void) {
  useWhileShown(inject(LAYER, screen), back)
}
