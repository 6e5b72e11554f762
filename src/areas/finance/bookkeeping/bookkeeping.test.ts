/*
 * Runs the bookkeeping screens against the test backend and compares the booked rows before and
 * after. It covers incomplete entries, repeated taps, a save that fails at first, and the reading
 * of a claim from a link. `open` comes first in the tests with a screen, since it logs in, mounts
 * and switches to fake timers.
 */
import { accountFlow } from '#backend/books/books'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { claimPayment, type BookkeepingDraft } from './bookkeepingDraft'
import BookkeepingEntry from './BookkeepingEntry.vue'
import BookkeepingForm from './BookkeepingForm.vue'

useBackend('accountRecordPay')
useEmptyScreens()

const account = { id: 1, name: '现金' }
const item = { id: 15, name: '水电费' }
const onBack = vi.fn()

async function open(screen: object, props: object) {
  logIn(['accountRecordPay'])
  // The mock is shared by the tests, so calls from the one before must not be counted.
  onBack.mockReset()
  const form = mount(screen, { props: { onBack, ...props }, attachTo: document.body })
  await settled()
  // Faked once the screen has settled, so that loading still runs on real timers. From here on
  // time passes when a test advances it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  return form
}
/**
 * Amounts carry their sign as in the books: an expense of 0.1 is read as -0.1.
 */
const booked = () => accountFlow.rows({ businessItem: item.id }).map(({ amount }) => amount)
const shown = () => document.querySelector('.van-toast')?.textContent

// The first draft lacks the item, the second the amount; the message has to name what is missing.
it.each<[BookkeepingDraft, string]>([
  [{ account, amount: 5 }, '账目类型不能为空！'],
  [{ account, item }, '金额不能为空！'],
])('books nothing that is incomplete: %o', async (draft, text) => {
  const before = booked()
  await open(BookkeepingEntry, { draft })
  tap('保存')
  await flushPromises()
  expect(shown()).toBe(text)
  expect(booked()).toEqual(before)
})

it('books an expense once, however often the button is tapped before the screen has changed', async () => {
  const before = booked()
  // The screen that shows the entry is slow to come.
  onBack.mockReturnValue(new Promise(() => {}))
  await open(BookkeepingEntry, { draft: { account, item, amount: 0.1, direction: 'outAmount' } })
  tap('保存')
  tap('保存')
  await flushPromises()
  // The third tap comes a second of fake time after the first two, and still one row is expected.
  await vi.advanceTimersByTimeAsync(1000)
  tap('保存')
  expect(booked()).toEqual([...before, -0.1])
  // Called once, with true and the new number, which starts with JZ.
  expect(onBack.mock.calls).toEqual([[true, expect.stringMatching(/^JZ\d+$/)]])
})

it('keeps what was typed until wages are paid', async () => {
  // Rejects the first save and answers the second with a number. The amount must still be 350.5
  // the second time, though nothing is typed again.
  const save = vi.fn().mockRejectedValueOnce(new RequestError('工资已变动')).mockResolvedValue('JZ1')
  const draft = { account, item, amount: 350.5, direction: 'outAmount' }
  const form = await open(BookkeepingForm, { draft, fixed: true, save, saved: onBack })
  expect(form.text()).toMatch(/^新增支出.*￥350.50/)
  tap('保存')
  await flushPromises()
  expect(onBack).not.toHaveBeenCalled()
  tap('保存')
  await flushPromises()
  expect(onBack.mock.calls).toEqual([['JZ1']])
  expect(save).toHaveBeenLastCalledWith(expect.objectContaining({ accountId: 1, outAmount: 350.5 }))
})

// A link can hold anything. The text '1e999' is too large for a number and counts as 0; `{}` as an
// item becomes NaN and gives no item. `Object` turns null into an empty object, so reading its
// fields does not throw.
it.each([
  [{ amount: 200, businessItem: 12, businessItemName: '差旅费' }, 200, { id: 12, name: '差旅费' }],
  [{ amount: '1e999', businessItem: {} }, 0, undefined],
  ['[]', 0, undefined],
  [null, 0, undefined],
])('reads the claim of a link: %o', (editForm, amount, item) => {
  expect(claimPayment(editForm)).toEqual({ direction: 'outAmount', amount, item })
})
