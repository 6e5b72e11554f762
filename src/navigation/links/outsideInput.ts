import { isRecord } from '@/common/values'
import { isRouteName, type RouteName } from '../routes'

/** What a link or message brings along for its screen. */
export function outsideRecord(value: unknown) {
  return isRecord(value) ? value : {}
}

/** `Redirect` would lead past the right that its target asks for. */
export function isOpenToOutside(name: unknown): name is RouteName {
  return isRouteName(name) && name !== 'Redirect'
}
