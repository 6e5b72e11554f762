/*
 * Drives the address editor and the recipient form as a user would, typing, tapping and reading
 * what is told. Faults found before saving appear as toasts, while the server's refusal arrives in
 * `shown`. Both tests go from refused input to accepted input in one mounted form, so their steps
 * depend on each other.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { settled, tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import RecipientForm from '../method/RecipientForm.vue'
import AddressEditor from './AddressEditor.vue'

const shown = useBackend('deliveryInfoEdit')
beforeEach(() => {
  useUserStore().permissions = ['deliveryInfoEdit']
})

const toast = () => document.querySelector('.van-toast')?.textContent

async function type(form: VueWrapper, texts: string[]) {
  // Texts are matched to boxes by position, so read-only ones must not count.
  const boxes = form.findAll('input, textarea').filter(box => !('readonly' in box.attributes()))
  for (const [place, text] of texts.entries()) await boxes[place]?.setValue(text)
  // Returns every typable box's value; with no texts it merely reads the form.
  return boxes.map(box => (box.element as HTMLInputElement).value)
}

it('says why an address is refused, and loses nothing that was typed', async () => {
  const props = { onBack: vi.fn() }
  const editor = mount(AddressEditor, { props, attachTo: document.body })
  const typed = ['王大姐', '12345678901', '南栅大道 5 号']
  await type(editor, typed)
  tap('保存')
  await flushPromises()
  expect(toast()).toBe('请填写正确的手机号码')

  // Two texts leave the third box, the street, as typed before.
  await type(editor, ['王大姐', '13800138000'])
  tap('保存')
  await flushPromises()
  expect(toast()).toBe('地区不能为空')

  // The null is a county not picked; the address is accepted without it.
  editor.findComponent({ name: 'RegionField' }).vm.$emit('update:modelValue', [440000, 441900, null])
  // Refuses one request only, so the second tap on 保存 reaches the test backend.
  vi.spyOn(http, 'request').mockResolvedValueOnce({ headers: {}, data: { status: 500, message: '系统繁忙' } })
  tap('保存')
  await settled()
  expect(shown).toEqual(['系统繁忙'])
  expect(props.onBack).not.toHaveBeenCalled()
  expect(await type(editor, [])).toEqual(['王大姐', '13800138000', '南栅大道 5 号'])

  tap('保存')
  await expect.poll(() => props.onBack).toHaveBeenCalled()
})

it('tells of a wrong phone number where it stands, and takes none', async () => {
  const form = mount(RecipientForm, {
    props: {
      modelValue: { contactName: '李桂芳', contactPhone: '1392688', toPoint: '' },
      'onUpdate:modelValue': modelValue => form.setProps({ modelValue }),
    },
    attachTo: document.body,
  })
  await form.findAll('input')[1]?.trigger('blur')
  expect(form.text()).toContain('手机号格式错误')
  tap('确认')
  await flushPromises()
  expect(toast()).toBe('请填写正确的手机号码')
  await form.findAll('input')[1]?.setValue('')
  await form.findAll('input')[1]?.trigger('blur')
  expect(form.text()).not.toContain('手机号格式错误')
  tap('确认')
  await flushPromises()
  // One event in all: the tap with 1392688 emitted nothing, and the emptied phone and `toPoint`
  // are left out.
  expect(form.emitted('confirm')).toEqual([[{ contactName: '李桂芳' }]])
})
