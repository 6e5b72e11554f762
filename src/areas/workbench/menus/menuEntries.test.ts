/*
 * Checks the catalogue's size, the lookup by stored keys and the opening of tiles. `logIn` sets
 * the rights for what follows, and `opened` runs a tile through `goFun` before it reports the
 * screen arrived at.
 */
import { expect, it } from 'vitest'
import { arrival, logIn, useEmptyScreens } from '@/navigation/testing'
import { MENU_CATALOGUE, menuParent, type MenuKey } from './menuCatalogue'
import { getMenusByKeys, getMenusByParent, goFun } from './menuEntries'

useEmptyScreens()

const opened = async (key: MenuKey) => {
  await Promise.all(getMenusByKeys([key]).map(goFun))
  return arrival()
}
const shownToast = () => document.querySelector('.van-toast')?.textContent

it('holds every function once', () => {
  // Counts in the order of `menuParent`. They add up to the 60 distinct keys below, so a key used
  // in two categories would fail.
  expect(menuParent.map(({ id }) => getMenusByParent(id).length)).toEqual([18, 13, 6, 5, 8, 10])
  expect(new Set(MENU_CATALOGUE.map(({ key }) => key)).size).toBe(60)
})

// A bare string has no entries even when it is a valid key, because only arrays are read as lists.
it.each([
  [
    ['PRODUCTIONORDER', 'GONE', 'LOGQUERY'],
    ['生产单', '日志查询'],
  ],
  [[], []],
  [null, []],
  ['LOGQUERY', []],
])('the entries of %j are %j', (keys, names) => {
  expect(getMenusByKeys(keys).map(({ name }) => name)).toEqual(names)
})

it('opens a function with what its screen needs', async () => {
  logIn(['materialPurchaseOrderGet', 'outwardOrderGet'])
  expect(await opened('MATERIALPROCUREMENT')).toMatchObject({
    name: 'MaterialManagement',
    query: { dropdownKey: 'PurchaseList' },
    params: {},
  })
  expect(await opened('OUTGOINGMANAGEMENT')).toMatchObject({
    name: 'outsourceList',
  })
})

it('takes the right to see tickets together with one that shows orders', async () => {
  logIn(['produceOrderGet'])
  expect(await opened('CUTBEDBEATPHENANTHRENE')).toMatchObject({ name: 'home' })
  // `cutBedTicketGet` is part of each pair but is named once, and `produceOrderGet`, which the
  // user holds, is left out.
  expect(shownToast()).toContain(
    '「cutBedTicketGet | produceOrderGetByFollower | produceOrderGetByPmc | produceOrderGetByManager | produceOrderGetByPurchaseUser」',
  )
  logIn(['cutBedTicketGet', 'produceOrderGetByPmc'])
  expect(await opened('CUTBEDBEATPHENANTHRENE')).toMatchObject({ name: 'WorkTicketList' })
})
