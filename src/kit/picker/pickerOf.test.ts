import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, type Component } from 'vue'
import { settled, tap } from '@/platform/testing'
import ListPicker from './ListPicker.vue'
import { pickerOf } from './pickerOf'

interface Supplier {
  id: number
  supplierName: string
}
const [dyer, weaver] = [
  { id: 1, supplierName: '恒昌染厂' },
  { id: 2, supplierName: '永盛纺织' },
]

const SupplierSelect = defineComponent({
  props: { chosen: Array<Supplier>, multiple: Boolean, offer: String, clearable: Boolean },
  emits: { confirm: (rows: Supplier[]) => rows.length > 0, back: () => true },
  setup: (props, { emit }) => {
    const confirm = () => emit('confirm', props.multiple ? [...(props.chosen ?? []), weaver] : [weaver])
    return () => h('button', { onClick: confirm }, `${props.offer} ${props.clearable}`)
  },
})
const SupplierPicker = pickerOf(
  async () => ({ __esModule: true, default: SupplierSelect }),
  ({ supplierName }) => supplierName,
  ['clearable'],
)

it.each([
  [true, [dyer, weaver], '恒昌染厂、永盛纺织', []],
  [false, weaver, '永盛纺织', undefined],
])('opens its list and shows what was chosen there, several %s', async (multiple, chosen, text, none) => {
  const form = mount(SupplierPicker as Component, {
    props: {
      multiple,
      offer: 'factory',
      clearable: true,
      modelValue: multiple ? [dyer] : dyer,
      'onUpdate:modelValue': (modelValue: unknown) => form.setProps({ modelValue }),
    },
    attachTo: document.body,
  })
  const held = () => form.findComponent(ListPicker).props('modelValue') as unknown
  await form.get('.van-field').trigger('click')
  // Nobody taps in the very moment in which a button appears.
  await settled()
  tap('factory true')
  await settled()
  expect(held()).toEqual(chosen)
  expect(form.get('.van-field__control').text()).toBe(text)
  await form.get('.van-field__right-icon *').trigger('click')
  expect(held()).toEqual(none)
})
