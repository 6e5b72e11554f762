import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { onlyPositiveInteger } from '@/common/inputFilters'
import { settled } from '@/platform/testing'
import EditPopup from './EditPopup.vue'

async function open(props: InstanceType<typeof EditPopup>['$props']) {
  const popup = mount(EditPopup, { props: { modelValue: true, ...props }, attachTo: document.body })
  await flushPromises()
  return popup
}
const field = () => document.querySelector<HTMLInputElement>('input, textarea')
const button = (name: string) =>
  [...document.querySelectorAll('button')].find(
    element => element.textContent?.trim() === name || element.getAttribute('aria-label') === name,
  )

async function type(text: string) {
  const input = field()
  if (!input) return
  input.value = text
  input.dispatchEvent(new Event('input'))
  // Taps within the millisecond in which a button appears do not count.
  await settled()
}

it('starts with the caret behind the value, which it returns unchanged when untouched', async () => {
  const popup = await open({ defaultVal: 12 })
  expect(document.activeElement).toBe(field())
  expect(field()?.selectionStart).toBe(2)
  expect(button('清空')).toBeUndefined()
  button('确定')?.click()
  button('确定')?.click()
  await flushPromises()
  expect(popup.emitted()).toMatchObject({ onConfirmCb: [[12]], 'update:modelValue': [[false]] })
})

it.each([
  { typed: '12a3', shown: '123' },
  { typed: '-1.5', shown: '-1.5' },
  { typed: '12..5', shown: '12.' },
  { typed: '3-4', shown: '3' },
  { typed: '1.5', shown: '15', pipeEditFn: onlyPositiveInteger },
])('filters while $typed is typed', async ({ typed, shown, pipeEditFn }) => {
  await open({ type: 'number', pipeEditFn })
  await type(typed)
  expect(field()?.value).toBe(shown)
  button('清空')?.click()
  await flushPromises()
  expect(field()?.value).toBe('')
})

it('stays open with a value that the check rejects', async () => {
  const checkFormat = vi.fn((value: unknown) =>
    value === '好' ? undefined : Promise.reject(new Error('no')),
  )
  const popup = await open({ tagType: 'textarea', defaultVal: '坏', checkFormat })
  button('确定')?.click()
  await flushPromises()
  expect(popup.emitted()).not.toHaveProperty('onConfirmCb')
  expect(field()?.value).toBe('坏')
})

it('forgets what was not confirmed', async () => {
  const popup = await open({ defaultVal: '旧' })
  await type('新')
  button('取消')?.click()
  await popup.setProps({ modelValue: false })
  await popup.setProps({ modelValue: true })
  await flushPromises()
  expect(field()?.value).toBe('旧')
  expect(popup.emitted()).not.toHaveProperty('onConfirmCb')
})
