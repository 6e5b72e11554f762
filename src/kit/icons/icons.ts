import { shallowRef } from 'vue'
import { coreIcons } from './core'

const icons = shallowRef(coreIcons)
let loading: Promise<void> | undefined

const loadRest = () =>
  import('./all').then(
    ({ allIcons }) => void (icons.value = { ...coreIcons, ...allIcons }),
    () => (loading = undefined),
  )

/** The icon's drawing; empty while the set that holds it is on its way. */
export function drawIcon(name: string): string {
  const drawing = icons.value[name.replace(/^icon-/, '')]
  if (drawing === undefined && name) loading ??= loadRest()
  return drawing ?? ''
}
