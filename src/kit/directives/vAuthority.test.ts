/*
 * Checks the directive that hides elements and the one that guards clicks, both against rights put
 * into the user store. Only supplierEdit is granted, and the remarks supply the names that a
 * refusal shows.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { closeToast } from 'vant'
import { beforeEach, expect, it, vi } from 'vitest'
import { useUserStore } from '@/store/user'
import { vAuthority } from './vAuthority'
import { vAuthorityToast } from './vAuthorityToast'

beforeEach(() => {
  closeToast(true)
  useUserStore().SET_PERMISSIONS({
    permissions: ['supplierEdit'],
    permissionRemarkMap: { supplierEdit: '编辑供应商', supplierRecordPay: '供应商付款' },
  })
})

// Without a modifier one missing key hides the element; with some, a single key is enough, and
// with general, one complete group.
it.each([
  ['v-authority="\'supplierEdit\'"', true],
  ["v-authority=\"['supplierEdit', 'supplierRecordPay']\"", false],
  ["v-authority.some=\"['supplierEdit', 'supplierRecordPay']\"", true],
  ["v-authority.general=\"[['supplierRecordPay'], ['supplierEdit']]\"", true],
])('<p %s> is shown: %s', async (attribute, shown) => {
  const screen = mount({ directives: { authority: vAuthority }, template: `<p ${attribute}>付款</p>` })
  // Before the browser draws: timers and frames come later.
  for (let step = 0; step < 5; step++) await Promise.resolve()
  expect(screen.element.hasAttribute('data-forbidden')).toBe(!shown)
})

it('hides what nobody can tell the right for', async () => {
  useUserStore().$reset()
  // A promise that never settles keeps the check waiting, so the mark set on mounting must remain.
  useUserStore().GET_USERAUTHS = () => new Promise(() => {})
  const screen = mount({ directives: { authority: vAuthority }, template: `<p v-authority="'goodsGet'" />` })
  await flushPromises()
  expect(screen.element.hasAttribute('data-forbidden')).toBe(true)
})

it('runs the action, or tells which right is missing; the row gets the tap in either case', async () => {
  const pay = vi.fn()
  const edit = vi.fn()
  const openRow = vi.fn()
  const row = mount({
    directives: { authorityToast: vAuthorityToast },
    setup: () => ({ pay, edit, openRow }),
    template: `<div @click="openRow">
      <button v-authority-toast:supplierEdit="edit" /><button v-authority-toast:supplierRecordPay="pay" />
    </div>`,
  })
  for (const button of row.findAll('button')) await button.trigger('click')
  await flushPromises()
  // The function runs without arguments: the click event is not handed on.
  expect(edit).toHaveBeenCalledExactlyOnceWith()
  expect(pay).not.toHaveBeenCalled()
  // One tap on each button, the refused one included.
  expect(openRow).toHaveBeenCalledTimes(2)
  // The refusal names the right by its remark, not by its key.
  expect(document.body.textContent).toContain('「供应商付款」权限')
})
