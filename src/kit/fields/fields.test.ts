import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick, type Component } from 'vue'
import NumberField from './NumberField.vue'
import NumberInput from './NumberInput.vue'
import TextField from './TextField.vue'

/** A field and what its record holds; keys arrive one by one, "<" deletes the one before the caret. */
async function open(part: Component, held: unknown, props: object = {}) {
  const field = mount(part, {
    props: {
      ...props,
      modelValue: held,
      'onUpdate:modelValue': (modelValue: unknown) => field.setProps({ modelValue }),
    },
    attachTo: document.body,
  })
  // What happens in the very moment in which a field appears does not count.
  await new Promise(resolve => setTimeout(resolve, 2))
  const box = field.get<HTMLInputElement>('input, textarea').element
  return {
    box,
    held: () => field.props('modelValue') as unknown,
    async type(keys: string) {
      box.focus()
      for (const key of keys) {
        const caret = box.selectionStart ?? 0
        const before = box.value.slice(0, key === '<' ? caret - 1 : caret)
        box.value = before + (key === '<' ? '' : key) + box.value.slice(caret)
        const behind = before.length + (key === '<' ? 0 : 1)
        box.setSelectionRange(behind, behind)
        box.dispatchEvent(new InputEvent('input', { bubbles: true }))
        await nextTick()
      }
    },
    async leave() {
      box.blur()
      await nextTick()
    },
  }
}

const price = { places: 2 }

it.each([
  { keys: '0.05', ...price, shown: '0.05', number: 0.05 },
  { keys: '1.', ...price, shown: '1.', number: 1, left: '1' },
  { keys: '.5', ...price, shown: '.5', number: 0.5, left: '0.5' },
  { keys: '1.239', ...price, shown: '1.23', number: 1.23 },
  { keys: '1..2', ...price, shown: '1.2', number: 1.2 },
  { keys: '12.5', shown: '12.', number: 12, left: '12' },
  { keys: '-3', minus: true, shown: '-3', number: -3 },
  { keys: '-', minus: true, shown: '-', number: '', left: '' },
  { held: 0, keys: '-3', minus: true, shown: '-3', number: -3 },
  { keys: '-3', shown: '3', number: 3 },
  { keys: '-3', money: true, shown: '￥-', number: '', left: '' },
  { keys: '-3', money: true, unsigned: true, shown: '￥3', number: 3 },
  { keys: '1a2', shown: '12', number: 12 },
  { keys: '１２。５', ...price, shown: '12.5', number: 12.5 },
  { keys: '12，5', ...price, shown: '12.5', number: 12.5 },
  { held: 100, keys: '<<<20', shown: '20', number: 20 },
  { held: 100, keys: '<<<', shown: '', number: '' },
  { held: 0, keys: '5', shown: '5', number: 5 },
  { keys: '1234567890', shown: '999999999', number: 999999999 },
  { keys: '100001', max: 100000, shown: '100000', number: 100000 },
  { keys: '123456789', maxlength: 8, shown: '12345678', number: 12345678 },
  { keys: '8.5', ...price, money: true, shown: '￥8.5', number: 8.5 },
  {
    keys: '1234567.89',
    ...price,
    money: true,
    shown: '￥1234567.89',
    number: 1234567.89,
    left: '￥1,234,567.89',
  },
])(
  'typing $keys over $held shows $shown',
  async ({ held = '', keys, shown, number, left = shown, ...rule }) => {
    const field = await open(NumberField, held, rule)
    await field.type(keys)
    expect([field.box.value, field.held()]).toEqual([shown, number])
    await field.leave()
    expect(field.box.value).toBe(left)
  },
)

it('shows a number as it was given, and keeps it until somebody types', async () => {
  const field = await open(NumberField, 1234567890.1234)
  await field.type('')
  await field.leave()
  expect([field.box.value, field.held()]).toEqual(['1234567890.1234', 1234567890.1234])
})

it('corrects a digit in the middle without losing its place', async () => {
  const field = await open(NumberField, 1250)
  field.box.focus()
  field.box.setSelectionRange(2, 2)
  await field.type('<x3')
  expect(field.held()).toBe(1350)
})

it.each([
  [NumberField, 1250, 125],
  [TextField, '云锦', '云'],
])('goes on behind the text after a tap beside it', async (part, held, left) => {
  const field = await open(part, held)
  field.box.focus()
  field.box.setSelectionRange(0, 0)
  await new Promise(resolve => setTimeout(resolve))
  await field.type('<')
  expect(field.held()).toBe(left)
})

it('goes on behind a number after a second tap beside it too', async () => {
  const field = await open(NumberField, 960)
  field.box.focus()
  field.box.setSelectionRange(0, 0)
  field.box.click()
  await new Promise(resolve => setTimeout(resolve))
  await field.type('5')
  expect(field.held()).toBe(9605)
})

it('is emptied by its cross, but not by the second half of a double tap', async () => {
  const field = await open(TextField, '云锦')
  const tapCross = async () => {
    const cross = document.querySelector('.van-field__clear')
    cross?.dispatchEvent(new Event('touchstart', { bubbles: true, cancelable: true }))
    await nextTick()
    return field.held()
  }
  field.box.focus()
  await nextTick()
  expect(await tapCross()).toBe('云锦')
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 600)
  expect(await tapCross()).toBe('')
  clock.mockRestore()
})

it.each([
  { held: '', keys: ' Hall 2 ', text: 'Hall 2' },
  { held: '杭州云锦', keys: '服饰', text: '杭州云锦服' },
  // Longer than what can be typed, but stored so.
  { held: '杭州云锦服饰有限公司', keys: '厂', text: '杭州云锦服饰有限公司' },
  { held: '杭州云锦服饰有限公司', keys: '<厂', text: '杭州云锦服饰有限公' },
  { held: '', keys: '款A-1_2', filter: (text: string) => text.replace(/[^\w-]|_/g, ''), text: 'A-12' },
])('typing $keys behind $held gives $text', async ({ held, keys, text, ...props }) => {
  const field = await open(TextField, held, { trim: true, maxlength: text === 'Hall 2' ? 9 : 5, ...props })
  expect(field.held()).toBe(held)
  await field.type(keys)
  await field.leave()
  expect([field.held(), field.box.value]).toEqual([text, text])
})

it.each([
  [TextField, '永盛纺织'],
  [NumberField, 100],
])('shows what it holds when it can be changed after all', async (part, modelValue) => {
  const field = mount(part as Component, { props: { modelValue, readonly: true } })
  await field.setProps({ readonly: false })
  expect(field.get('input').element.value).toBe(String(modelValue))
})

it('shows the number that its caller keeps, also when he keeps what was there', async () => {
  const cap = (number: number | '') => input.setProps({ modelValue: Math.min(Number(number), 25) })
  const input = mount(NumberInput, { props: { modelValue: 25, 'onUpdate:modelValue': cap } })
  await input.setValue('1000')
  await nextTick()
  expect(input.element.value).toBe('25')
})
