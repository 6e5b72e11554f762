/*
 * Runs the store's remembered choices against a test backend, where the account or warehouse
 * chosen last is looked up again before it is offered. The answer is written back into the store
 * unless the choice was replaced while the request was under way.
 */
import { accounts } from '#backend/finance/accounts'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { useDefaultConfigStore } from './defaultConfig'

useBackend()

// SET_ACCOUNT ignores id 0, so that lookup goes out without an id and takes the first enabled
// account.
it.each([
  { remembered: 0, offered: '现金' },
  { remembered: 3, offered: '支付宝' },
  // It was disabled since.
  { remembered: 5, offered: '现金' },
])('offers account $remembered as $offered', async ({ remembered, offered }) => {
  const store = useDefaultConfigStore()
  store.SET_ACCOUNT({ id: remembered, name: '旧名称' })
  expect((await store.GET_DEFAULT_ACCOUNT()).name).toBe(offered)
})

it('offers no account once all are closed', async () => {
  // With status 0 everywhere, the lookup by id 3 and the one without an id both find nothing,
  // which leaves the initial account.
  for (const account of accounts.all()) accounts.update(account.id, { ...account, status: 0 })
  const store = useDefaultConfigStore()
  store.SET_ACCOUNT({ id: 3, name: '支付宝' })
  expect((await store.GET_DEFAULT_ACCOUNT()).id).toBe(0)
})

it('keeps the account that was chosen while the last one was looked up', async () => {
  const store = useDefaultConfigStore()
  // Not awaited, so the choice below replaces the remembered object before the answer arrives, and
  // the answer is dropped.
  const lookedUp = store.GET_DEFAULT_ACCOUNT()
  store.SET_ACCOUNT({ id: 3, name: '支付宝' })
  expect((await lookedUp).id).toBe(3)
})

it.each([
  { id: 24, name: '虎门富民档口' },
  { id: 9, name: '恒发制衣厂加工厂仓库' },
  { id: 7, name: '大岭山周转仓' },
])('begins with an open warehouse of our own where $name was chosen last', async last => {
  const store = useDefaultConfigStore()
  store.storeHouse = last
  expect((await store.GET_OWN_STOREHOUSE()).name).toBe('面辅料仓')
  // The search for an own warehouse returns its find without storing it, so the last choice still
  // stands.
  expect((await store.GET_DEFAULT_STOREHOUSE()).name).toBe(last.name)
})
