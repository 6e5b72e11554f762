import type { PublicProps } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'
import type { RouteName } from './routes'
import { visitOf } from './visits'

/** The screens by their routes. Each area adds its own, so that the compiler knows what they take. */
export interface Screens {}

type PropsOf<Screen> = Screen extends () => Promise<{
  default: abstract new (...args: never) => { $props: infer Props }
}>
  ? Props
  : never

/** A callback is for whoever has the screen in a popup. */
type Declared<Props> = {
  [Key in keyof Props as Key extends keyof PublicProps | `on${string}` ? never : Key]?: Props[Key]
}

/** What a screen can be opened with. */
export type ScreenInputs<Name extends RouteName> = Name extends keyof Screens
  ? Declared<PropsOf<Screens[Name]>>
  : never

const CALLBACK = /^on[A-Z]/

/**
 * A screen gets those members of its query and params that it declares. Vue would hand the rest on to its element,
 * where a name such as `innerHTML` acts as markup and `onclick` as script.
 */
export function screenInputs(name: RouteName, route: RouteLocationNormalized) {
  const screen = route.matched.find(record => record.name === name)?.components?.default
  const { props = {} } = screen as { props?: string[] | Record<string, unknown> }
  const declared = Array.isArray(props) ? props : Object.keys(props)
  const { query, params } = visitOf(route)
  const given = { ...query, ...params }
  return Object.fromEntries(
    declared.filter(key => !CALLBACK.test(key) && Object.hasOwn(given, key)).map(key => [key, given[key]]),
  )
}
