import { expect, it } from 'vitest'
import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { isCacheable, screenName } from '@/navigation/keepAliveConfig'
import { otherRoutes } from './routeTable'

async function nameOf({ component }: RouteRecordRaw) {
  const load = component as () => Promise<{ default: Component & { __name?: string } }>
  const { name, __name } = (await load()).default
  return name ?? __name
}

it('keeps screens alive under the names that they bear', async () => {
  const routes = otherRoutes().flatMap(route => [route, ...(route.children ?? [])])
  for (const route of routes.filter(({ name }) => isCacheable(name))) {
    expect(await nameOf(route), String(route.name)).toBe(screenName(route.name))
  }
}, 60_000)
