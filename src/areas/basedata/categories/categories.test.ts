/*
 * Tests the shared category picker and editor with `goodsCategories` as their kind, from taps down
 * to the rows kept in the backend. Taps go by exact text, and `save` also moves the faked clock
 * on. Results are read from `categories` after saving, or from the rows that the picker emits.
 */
import { categories } from '#backend/goods/categories'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import CategoryEditor from '@/kit/tree/CategoryEditor.vue'
import ListPicker from '@/kit/picker/ListPicker.vue'
import CategorySelect from '@/kit/tree/CategorySelect.vue'
import { useUserStore } from '@/store/user'
import { goodsCategories } from './goodsCategories'

useBackend('categoryEdit')
beforeEach(() => {
  // Fakes `setTimeout` alone, so `save` can skip its delay while other timers and promises run as
  // usual.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  useUserStore().permissions = ['categoryEdit']
})

/**
 * Reads the row afresh at each call, so it shows what a save has changed; an unknown name fails
 * here and not in a later expectation.
 */
const find = (name: string) => {
  const found = categories.all().find(category => category.name === name)
  if (!found) throw new Error(`No category ${name}`)
  return found
}

async function tap(text: string) {
  // What has opened last stands last.
  const found = [...document.querySelectorAll<HTMLElement>('*')]
  // Elements that wrap nothing but this text match too. The last in document order is the
  // innermost of them, and its click bubbles up to the others.
  found.findLast(({ textContent }) => textContent?.trim() === text)?.click()
  await vi.dynamicImportSettled()
  await flushPromises()
}

async function save() {
  await tap('保存')
  await vi.advanceTimersByTimeAsync(600)
  await flushPromises()
}

it('chooses a category as a whole, and one that was just added at once', async () => {
  const picker = mount(CategorySelect, {
    props: { kind: goodsCategories, chosen: [find('卫衣')] },
    attachTo: document.body,
  })
  await flushPromises()
  await tap('卫衣')
  await tap('短袖T恤')
  await tap('新增')
  await picker.findComponent(CategoryEditor).get('input').setValue(' 冲锋衣 ')
  await save()
  // One entry for each step: the tap on the category already chosen clears it, the next gives a
  // whole row, and the added one is confirmed without a tap of its own. Its name has lost the
  // spaces that were typed around it.
  expect(picker.emitted('confirm')).toEqual([
    [[]],
    [[expect.objectContaining({ executeStandardName: 'GB/T 22849-2024 针织T恤衫', deepLength: 3 })]],
    [[expect.objectContaining({ id: find('冲锋衣').id, name: '冲锋衣', deepLength: 1 })]],
  ])
})

const editing = { kind: goodsCategories, onBack() {}, onChanged() {} }

// The columns are the category, its new parent, the level of that parent and the parent expected
// after saving. The category itself is put on level 2. Below a parent on level 8 it does not move
// and stays under 上装; without a parent it goes to the top, where no category is found for its
// `pid`.
it.each([
  ['背心', '短袖T恤', 3, '短袖T恤'],
  // Below one of its own: the two change places.
  ['T恤', '长袖T恤', 3, '长袖T恤'],
  ['毛衫', '下装', 8, '上装'],
  ['毛衫', '', 0, undefined],
])('moves %s below %s, which lies on level %i: %s', async (name, parentName, deepLength, expected) => {
  const category = { ...find(name), deepLength: 2 }
  const parent = parentName ? { ...find(parentName), deepLength } : undefined
  const editor = mount(CategoryEditor, { props: { category, ...editing }, attachTo: document.body })
  await flushPromises()
  await editor.findComponent(ListPicker).setValue(parent)
  await save()
  expect(categories.find(find(name).pid)?.name).toBe(expected)
})

// The first case configures another field, so the form has no input for the code: `[0]?.` then
// skips the typing and the old code WY must survive the save. In the second case W-1 is typed and
// stored.
it.each([
  ['seasonCode', 'WY'],
  ['categoryCode', 'W-1'],
])('asks for a code where the numbers of styles are made of it: %s', async (businessField, code) => {
  const configValue = JSON.stringify({ goodsSnPrefixConfigs: [{ businessField }] })
  useUserStore().sysConfigList = [{ configKey: 'goodsSnGenerate', configValue }]
  const category = { ...find('卫衣'), deepLength: 2 }
  const editor = mount(CategoryEditor, { props: { category, ...editing }, attachTo: document.body })
  await flushPromises()
  await editor.findAll('[placeholder^=请输入1-4位]')[0]?.setValue('W-1')
  await save()
  expect(find('卫衣').code).toBe(code)
})
