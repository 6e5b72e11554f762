/*
 * Feeds addresses one by one to recordRoute and compares the way that is left. The stub's name is
 * the part before '?', so 'order?sn=A' and 'order?sn=B' are one screen at two addresses.
 */
import { expect, it } from 'vitest'
import type { RouteLocationNormalized } from 'vue-router'
import { recordRoute } from './routerRecords'

const route = (address: string, meta = {}) => {
  const [name] = address.split('?')
  return { name, fullPath: address, meta } as unknown as RouteLocationNormalized
}

const deduplicate = { deduplicate: true }

it.each([
  ['tabs take the place of one another', ['login', 'home', 'goods', 'home'], ['home']],
  [
    'a return to a list drops what lay after it',
    ['home', 'list?a=1', 'detail', 'list?a=1'],
    ['home', 'list?a=1'],
  ],
  [
    'the same screen with another query is another stop',
    ['home', 'list?a=1', 'list?a=2'],
    ['home', 'list?a=1', 'list?a=2'],
  ],
  [
    'an order visited again takes the place of its first visit',
    ['home', 'order?sn=A', 'goodsDetail', 'order?sn=B'],
    ['home', 'order?sn=B'],
  ],
])('%s', (_, way, kept) => {
  // Only stops beginning with 'order' replace an earlier visit by name, so B ousts A and
  // goodsDetail; lists need an equal address.
  const stops = way.map(stop => route(stop, stop.startsWith('order') ? deduplicate : {}))
  expect(stops.reduce(recordRoute, []).map(({ fullPath }) => fullPath)).toEqual(kept)
})
