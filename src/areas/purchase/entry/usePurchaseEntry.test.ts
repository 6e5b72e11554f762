import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { useBackend } from '#backend/testing'
import { http } from '@/api/transport'
import { usePurchaseEntry, type PurchaseEntry } from './usePurchaseEntry'

useBackend()
beforeEach(() => setActivePinia(createPinia()))

/** Holds back the first answer of the path until it is released. */
function delay(path: string) {
  const answer = vi.mocked(http.request).getMockImplementation()
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  let isFirst = true
  vi.mocked(http.request).mockImplementation(async config => {
    const isHeld = isFirst && config.url?.includes(path)
    if (isHeld) isFirst = false
    const reply = await answer?.(config)
    if (isHeld) await released
    return reply
  })
  return release
}

function open() {
  let entry: PurchaseEntry | undefined
  mount({
    setup() {
      entry = usePurchaseEntry(false)
      return () => null
    },
  })
  if (!entry) throw new Error('The screen has not begun')
  return entry
}

const order = (produceOrdersSn: string) => [{ produceOrdersSn }]

it('buys for the orders that were chosen last, whichever answer comes first', async () => {
  const { link, links, purchases } = open()
  const release = delay('getMaterialSkuByProduceOrdersSnList')
  const early = link(order('SC260308'))
  await link(order('SC260322'))
  const needed = purchases.value[0]?.rows.map(({ materialSkuId }) => materialSkuId)
  release()
  await early
  expect([links.value, purchases.value[0]?.relations]).toEqual([order('SC260322'), order('SC260322')])
  expect(purchases.value[0]?.rows.map(({ materialSkuId }) => materialSkuId)).toEqual(needed)
})

it('leaves a quantity that is typed before the stock is known', async () => {
  const { link, purchases, countRule } = open()
  countRule.value = 1
  const release = delay('selectMaterialStoredList')
  const linking = link(order('SC260308'))
  await vi.waitUntil(() => purchases.value[0]?.rows.length)
  const [typed, other] = purchases.value[0]?.rows ?? []
  if (typed) typed.purchaseNumber = 7
  release()
  await linking
  expect([typed?.purchaseNumber, Boolean(other?.purchaseNumber)]).toEqual([7, true])
})

it('buys nothing by a rule that needs a stock which nobody knows', async () => {
  const { link, purchases, countRule, isUnfilled, refill } = open()
  countRule.value = 2
  const isBought = () => purchases.value[0]?.rows.some(({ purchaseNumber }) => Boolean(purchaseNumber))
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async config => {
    if (config.url?.includes('selectMaterialStoredList')) throw new Error('offline')
    return answer?.(config)
  })
  await link(order('SC260316'))
  expect([isUnfilled.value, isBought()]).toEqual([true, false])

  if (answer) vi.mocked(http.request).mockImplementation(answer)
  await refill()
  expect([isUnfilled.value, isBought()]).toEqual([false, true])
})
