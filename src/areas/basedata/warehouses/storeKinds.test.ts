/*
 * Checks, for several offers and linked systems, which tabs are shown and what the first of them
 * asks the server for.
 */
import { expect, it } from 'vitest'
import { storeTabs, type StoreOffer } from './storeKinds'

const [INVENTORY, JUSHUITAN, KUAIMAI] = [2, 3, 4]

it.each<{ offer?: StoreOffer; linked: number[]; tabs: string; filter: object }>([
  { linked: [INVENTORY], tabs: '全部', filter: {} },
  { offer: 'own', linked: [INVENTORY], tabs: '全部', filter: { type: 1 } },
  {
    offer: 'factory',
    linked: [INVENTORY],
    tabs: '全部',
    filter: { type: 1, isVirtualStorehouse: 1 },
  },
  {
    offer: 'byKind',
    linked: [INVENTORY],
    tabs: '全部 生产仓库 虚拟加工厂仓库 进销存仓库',
    filter: { types: [1, 2] },
  },
  {
    offer: 'outside',
    linked: [INVENTORY, KUAIMAI, JUSHUITAN],
    tabs: '全部 进销存仓库 聚水潭仓库 快麦仓库',
    filter: { types: [2, 3, 4] },
  },
])('offers $offer with $linked linked', ({ offer, linked, tabs, filter }) => {
  const shown = storeTabs(offer, linked)
  expect(shown.map(({ title }) => title).join(' ')).toBe(tabs)
  // The first tab covers the others: with 2, 4 and 3 linked, `outside` gives types [2, 3, 4],
  // sorted whatever the order of linking.
  expect(shown[0].filter).toEqual(filter)
})
