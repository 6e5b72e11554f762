/*
 * Mounts the editor of a number rule and checks what it lets through: how a typed prefix is cut
 * down, and which gaps stop the confirm event.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import OrdersSnRulesConfig from './OrdersSnRulesConfig.vue'

const rule = { prefix: 'SC', type: 2, length: 4, enable: 1 }

it('keeps eight characters of a prefix, and of these what a number can hold', async () => {
  const editor = mount(OrdersSnRulesConfig, { props: { rule } })
  const prefix = editor.get('input')
  await prefix.setValue('AB#12(3)XY')
  // The cut to eight comes first: 'AB#12(3)XY' becomes 'AB#12(3)', and dropping '#' leaves seven
  // characters. The other order would have kept the X.
  expect(prefix.element.value).toBe('AB12(3)')
  await editor.get('footer button').trigger('click')
  expect(editor.emitted('confirm')).toEqual([[{ ...rule, prefix: 'AB12(3)' }]])
})

// With both gaps the length is asked for before the prefix. A rule of type 3 is confirmed even
// with an empty prefix.
it.each([
  [{ ...rule, prefix: '' }, '请输入前缀字段'],
  [{ ...rule, prefix: '', length: 0 }, '请选择后缀数字长度'],
  [{ ...rule, prefix: '', type: 3 }, undefined],
])('says what %o lacks', async (incomplete, message) => {
  const editor = mount(OrdersSnRulesConfig, { props: { rule: incomplete } })
  await editor.get('footer button').trigger('click')
  await nextTick()
  expect(document.querySelector('.van-toast')?.textContent).toBe(message)
  expect(Boolean(editor.emitted('confirm'))).toBe(!message)
})
