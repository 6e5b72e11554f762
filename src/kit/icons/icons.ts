import { shallowRef } from 'vue'
import type { allIcons } from './all'
import { coreIcons } from './core'

type IconName = keyof typeof coreIcons | keyof typeof allIcons
export type Icon = IconName | `icon-${IconName}`

const icons = shallowRef<Partial<Record<string, string>>>(coreIcons)
let loading: Promise<void> | undefined

const loadRest = () =>
  import('./all').then(
    ({ allIcons }) => void (icons.value = { ...coreIcons, ...allIcons }),
    () => (loading = undefined),
  )

/** The icon's drawing; empty while the set that holds it is on its way. */
export function drawIcon(name: Icon | ''): string {
  const drawing = icons.value[name.replace(/^icon-/, '')]
  if (drawing === undefined && name) loading ??= loadRest()
  return drawing ?? ''
}
