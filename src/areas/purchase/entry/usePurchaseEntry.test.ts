/*
 * Drives the entry screen's state through a mounted component, with requests answered by the test
 * backend. Most tests link production orders, type into the rows or change the warehouse, rule or
 * types, and then look at what was kept, replaced or hidden. Many of them turn on timing: an
 * answer is held back, something happens meanwhile, and the answer is released. What counts as
 * typed is a quantity that differs from the one the rule last filled in or was allowed to replace.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { suppliers } from '#backend/partner/suppliers'
import { useBackend } from '#backend/testing'
import { http } from '@/api/transport'
import { usePurchaseEntry, type PurchaseEntry } from './usePurchaseEntry'

useBackend()

/** Holds back the first answer of the path until it is released. */
function delay(path: string) {
  // Wraps whatever implementation is in place at the time, so this must be called before the
  // request that is to be held.
  const answer = vi.mocked(http.request).getMockImplementation()
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  let isFirst = true
  vi.mocked(http.request).mockImplementation(async config => {
    const isHeld = isFirst && config.url?.includes(path)
    // Cleared before anything is awaited, so a second request to the same path passes at once,
    // even while the first is held.
    if (isHeld) isFirst = false
    // The backend answers at once and only the delivery waits: the held reply shows the state at
    // the time of asking.
    const reply = await answer?.(config)
    if (isHeld) await released
    return reply
  })
  return release
}

function open(isGroup = false, isOpened = false) {
  let entry: PurchaseEntry | undefined
  // The composable runs inside setup, so its watcher belongs to a component. Setup is synchronous,
  // so entry is filled by the time mount returns.
  mount({
    setup() {
      entry = usePurchaseEntry(isGroup, isOpened)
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
  // Not awaited: its needs are still held when the second choice is made and finished.
  const early = link(order('SC260308'))
  await link(order('SC260322'))
  const needed = purchases.value[0]?.rows.map(({ materialSkuId }) => materialSkuId)
  release()
  // Even when its answer is dropped, this call goes on to count and fill the current purchases, so
  // it is awaited before the check.
  await early
  expect([links.value, purchases.value[0]?.relations]).toEqual([order('SC260322'), order('SC260322')])
  expect(purchases.value[0]?.rows.map(({ materialSkuId }) => materialSkuId)).toEqual(needed)
})

it('keeps what was typed when the same orders are chosen again, and tells when others replace it', async () => {
  const { link, losesTyped, purchases, countRule } = open()
  countRule.value = 1
  await link(order('SC260308'))
  // The quantities differ from 0 here, but the rule has filled them in, so nothing counts as
  // typed.
  expect(losesTyped(order('SC260322'))).toBe(false)
  const [typed] = purchases.value[0]?.rows ?? []
  if (typed) typed.purchaseNumber = 7
  // The same orders in the same sequence keep the rows; the rule then runs again and passes over
  // the typed 7.
  await link(order('SC260308'))
  expect(purchases.value[0]?.rows[0]?.purchaseNumber).toBe(7)
  expect([losesTyped(order('SC260308')), losesTyped(order('SC260322'))]).toEqual([false, true])
})

it('tells that a price, or the head of a group, is lost with other orders', async () => {
  const { link, losesTyped, purchases } = open(true)
  await link(order('SC260316'))
  const others = order('SC260312')
  const [purchase] = purchases.value
  const [row] = purchase?.rows ?? []
  if (!purchase || !row) throw new Error('Nothing is bought')
  const { purchasePrice } = row
  // Removing a line alone is not reported as a loss, as the comparison of the purchase's head
  // leaves its rows out.
  purchase.rows.pop()
  const lost = [losesTyped(others)]
  row.purchasePrice = 11.2
  lost.push(losesTyped(others))
  // Puts the price back, so that the last answer rests on the remark alone.
  row.purchasePrice = purchasePrice
  purchase.remark = '先出缸样'
  expect([...lost, losesTyped(others)]).toEqual([false, true, true])
})

it('asks nobody about lines that were added by hand when they stay', async () => {
  const { link, losesTyped, purchases } = open()
  await link(order('SC260308'))
  const [purchase] = purchases.value
  const [needed] = purchase?.rows ?? []
  // Without a need the row counts as added by hand. It survives only an empty choice of orders on
  // a single purchase; any other choice replaces it, hence false and then true.
  if (needed) purchase?.rows.push({ ...needed, need: undefined, purchaseNumber: 7 })
  expect([losesTyped([]), losesTyped(order('SC260322'))]).toEqual([false, true])
  await link([])
  expect(purchase?.rows.map(({ purchaseNumber }) => purchaseNumber)).toEqual([7])
})

it('brings material to the warehouse of its order, but that of a draft to its own', async () => {
  const stores = [false, true].map(async isOpened => {
    const { link, orderStore, purchases } = open(false, isOpened)
    const [purchase] = purchases.value
    // Set before linking, because the order's warehouse replaces only the one that was there when
    // linking began.
    if (purchase) purchase.store = { id: 2, name: '成品仓' }
    orderStore.value = { id: 1, name: '面辅料仓' }
    await link(order('SC260316'))
    return purchase?.store?.id
  })
  expect(await Promise.all(stores)).toEqual([1, 2])
})

it('makes a group anew once all of its purchases were deleted', async () => {
  const { link, purchases } = open(true)
  await link(order('SC260316'))
  const { length } = purchases.value
  // The orders stay linked, yet with no purchases left the same choice no longer counts as already
  // made, and the needs are asked for again.
  purchases.value = []
  await link(order('SC260316'))
  // The length above 0 is checked too, or two empty groups would also pass as equal.
  expect([length > 0, purchases.value.length]).toEqual([true, length])
})

it('orders nothing from a supplier who was disabled since the material was entered', async () => {
  const bought = async () => {
    const { link, purchases } = open(true)
    await link(order('SC260316'))
    return purchases.value.map(({ supplier }) => supplier?.id)
  }
  // Each call opens a new screen, so the second one makes the group from the changed supplier. The
  // purchase itself remains, only without a supplier.
  const [disabled = 0, ...others] = await bought()
  suppliers.update(disabled, { ...suppliers.get(disabled), status: 0 })
  expect(await bought()).toEqual([undefined, ...others])
})

it('leaves a quantity that is typed before the stock is known', async () => {
  const { link, purchases, countRule } = open()
  countRule.value = 1
  const release = delay('selectMaterialStoredList')
  const linking = link(order('SC260308'))
  // The rows are in place before their stock is asked for, which leaves a moment in which somebody
  // can type.
  await vi.waitUntil(() => purchases.value[0]?.rows.length)
  const [typed, other] = purchases.value[0]?.rows ?? []
  if (typed) typed.purchaseNumber = 7
  release()
  await linking
  expect([typed?.purchaseNumber, Boolean(other?.purchaseNumber)]).toEqual([7, true])
})

it('leaves a quantity that is typed while another warehouse is counted', async () => {
  const { link, move, purchases, countRule } = open()
  countRule.value = 2
  await link(order('SC260316'))
  const [purchase] = purchases.value
  const [typed, other] = purchase?.rows ?? []
  if (!purchase || !typed || !other) throw new Error('Nothing is bought')
  // Both are typed at first. Under rule 2 the move makes both replaceable, so only what is typed
  // after it is kept.
  typed.purchaseNumber = other.purchaseNumber = 7
  const release = delay('selectMaterialStoredList')
  purchase.store = { id: 3, name: '裁片仓' }
  const moving = move(purchase)
  // Has to follow the call of move, which marks the 7 as replaceable before it waits for anything.
  // The 8 then differs from that mark and stays, while the other row is bought by the rule.
  typed.purchaseNumber = 8
  release()
  await moving
  expect([typed.purchaseNumber, other.purchaseNumber]).toEqual([8, other.number])
})

it('leaves what was typed for another warehouse when the rule does not go by stock', async () => {
  const { link, move, purchases, countRule } = open()
  countRule.value = 1
  await link(order('SC260316'))
  const [purchase] = purchases.value
  const [typed] = purchase?.rows ?? []
  if (!purchase || !typed) throw new Error('Nothing is bought')
  // Rule 1 takes no stock off, so move does not release this number, and the rule passes over it
  // afterwards.
  typed.purchaseNumber = 2600
  purchase.store = { id: 3, name: '裁片仓' }
  await move(purchase)
  expect(typed.purchaseNumber).toBe(2600)
})

it('takes off what the warehouse holds, also when a rule is chosen before that is known', async () => {
  const { link, chooseRule, purchases } = open()
  const release = delay('selectMaterialStoredList')
  const linking = link(order('SC260318'))
  await vi.waitUntil(() => purchases.value[0]?.rows.length)
  // Both choices fill in quantities while the stock is still unknown. These are recorded as the
  // rule's own, so they can be replaced once the answer is in.
  chooseRule({ name: '', countRule: 1 })
  chooseRule({ name: '', countRule: 2 })
  release()
  await linking
  expect(purchases.value[0]?.rows.map(({ purchaseNumber }) => purchaseNumber)).not.toContain(80)
})

it('knows the stock of new lines, also when an older question is answered last', async () => {
  const { link, entered, purchases } = open()
  await link(order('SC260308'))
  const [purchase] = purchases.value
  if (!purchase) throw new Error('Nothing is bought')
  const [late, ...others] = purchase.rows
  purchase.rows = late ? [late] : []
  const release = delay('selectMaterialStoredList')
  // Asks about the one remaining row only, and this answer arrives after the one for all rows. It
  // must leave the rows it did not ask about alone, or their stock would become undefined again.
  const counting = entered(purchase)
  purchase.rows = [...purchase.rows, ...others]
  await entered(purchase)
  release()
  await counting
  expect(purchase.rows.map(row => typeof row.storehouseAvailableNumber)).not.toContain('undefined')
})

it('buys what was picked whatever its type, and nothing else of that type', async () => {
  const { link, entered, types, purchases, countRule, shown } = open()
  countRule.value = 1
  types.value = [{ id: 1, name: '面料' }]
  await link(order('SC260316'))
  const [purchase] = purchases.value
  const trim = purchase?.rows.find(({ materialTypeId }) => materialTypeId !== 1)
  if (!purchase || !trim) throw new Error('No trims are needed')
  const trims = () => shown.value[0]?.rows.filter(({ materialTypeId }) => materialTypeId !== 1)
  // Nothing has been typed yet: quantities filled in by the rule do not make a row picked.
  await entered(purchase)
  expect(trims()).toEqual([])
  trim.purchaseNumber = 500
  await entered(purchase)
  expect(trims()).toEqual([trim])
  // Whoever chooses the type once more has done without it.
  types.value = [...types.value]
  // The watcher on the types runs with the next flush, not on assignment. It empties the picked
  // rows and notes those present, so the typed 500 no longer brings the trim back.
  await nextTick()
  await entered(purchase)
  expect(trims()).toEqual([])
})

it('goes on showing what was saved of other types', async () => {
  const draft = open(false, true)
  const rows = () => draft.shown.value[0]?.rows.length
  await draft.open('WLCG260331')
  draft.types.value = [{ id: 1, name: '面料' }]
  // Opening had marked all saved rows as picked; the watcher has to run before they are hidden.
  await nextTick()
  const filtered = rows()
  // Opening again marks the new rows as picked, while the chosen type stays: 0 rows before, 1
  // after.
  await draft.open('WLCG260331')
  expect([filtered, rows()]).toEqual([0, 1])
})

it('opens a draft whose production order is gone', async () => {
  const draft = open()
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async config =>
    config.url?.includes('getMaterialSkuByProduceOrdersSnList')
      ? { headers: {}, data: { status: 400, message: '生产单不存在或已删除', data: null } }
      : answer?.(config),
  )
  await draft.open('WLCG260331')
  expect(draft.purchases.value[0]?.rows.map(row => row.purchaseNumber)).toEqual([3200])
})

it('buys nothing by a rule that needs a stock which nobody knows', async () => {
  const { link, purchases, countRule, isUnfilled, refill } = open()
  countRule.value = 2
  const isBought = () => purchases.value[0]?.rows.some(({ purchaseNumber }) => Boolean(purchaseNumber))
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async config => {
    // A failed count marks the purchase as uncounted instead of rejecting the link. Rule 2 then
    // leaves it unfilled, as taking the unknown stock for 0 would buy too much.
    if (config.url?.includes('selectMaterialStoredList')) throw new Error('offline')
    return answer?.(config)
  })
  await link(order('SC260316'))
  expect([isUnfilled.value, isBought()]).toEqual([true, false])

  const [typed, other] = purchases.value[0]?.rows ?? []
  if (typed) typed.purchaseNumber = 7
  if (answer) vi.mocked(http.request).mockImplementation(answer)
  // Asks only for the purchases left unfilled. With the stock known the rule fills the rest, but
  // not the row where 7 was typed in between.
  await refill()
  expect([isUnfilled.value, typed?.purchaseNumber, Boolean(other?.purchaseNumber)]).toEqual([false, 7, true])
})
