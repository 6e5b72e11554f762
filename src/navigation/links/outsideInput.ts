import { isRecord } from '@/common/values'
import { isRouteName, type RouteName } from '../routes'

/** A screen hands params that it does not know on to its element, where these would act as markup or script. */
const ACTS_ON_PAGE = /^(on|[^a-z])|html$|^(style|class)$/i

/** What a link or message brings along for its screen: a record of data, nothing else. */
export function outsideRecord(value: unknown): Record<string, unknown> {
  const entries = isRecord(value) ? Object.entries(value) : []
  return Object.fromEntries(entries.filter(([key]) => !ACTS_ON_PAGE.test(key)))
}

/** `Redirect` would lead past the right that its target asks for. */
export function isOpenToOutside(name: unknown): name is RouteName {
  return isRouteName(name) && name !== 'Redirect'
}
