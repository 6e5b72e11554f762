import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { RequestError } from '@/api/client'
import type { UploadItem } from '@/common/attachments'
import { backButtonManager } from '@/platform/backButtonManager'
import { freshOverlays, settled, tap } from '@/platform/testing'
import { ENTERED } from '../document/useEntered'
import AttachmentEditor from './AttachmentEditor.vue'
import NumberEditor from './NumberEditor.vue'
import TextEditor from './TextEditor.vue'

async function open(editor: Component, props: object) {
  const popup = mount(editor, { props: { modelValue: true, ...props }, attachTo: document.body })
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
  for (const key of text) {
    input.value += key
    input.dispatchEvent(new Event('input'))
  }
  // Taps within the millisecond in which a button appears do not count.
  await settled()
}

it('starts with the caret behind the value, which it returns unchanged when untouched', async () => {
  const popup = await open(NumberEditor, { value: 12.345 })
  expect(document.activeElement).toBe(field())
  expect(field()?.selectionStart).toBe(6)
  expect(button('清空')).toBeUndefined()
  button('确定')?.click()
  button('确定')?.click()
  await settled()
  expect(popup.emitted()).toMatchObject({ confirm: [[12.345]], 'update:modelValue': [[false]] })
})

it.each([
  { typed: '12.5', number: 12 },
  { typed: '12.5', places: 2, number: 12.5 },
  { typed: '-3', minus: true, number: -3 },
  { typed: '80', limit: (typed: string) => Math.min(Number(typed), 50), number: 50 },
  { typed: '1.5', places: 1, limit: (typed: string) => Math.min(Number(typed), 50), number: 1.5 },
  { typed: '', number: '' },
])('takes $number when $typed is typed', async ({ typed, number, ...rule }) => {
  const popup = await open(NumberEditor, rule)
  await type(typed)
  button('确定')?.click()
  await flushPromises()
  expect(popup.emitted('confirm')).toEqual([[number]])
})

it('stays open with what was typed until it is saved', async () => {
  const save = vi
    .fn<(text: string) => unknown>()
    .mockRejectedValueOnce(new RequestError('网络异常'))
    .mockReturnValueOnce(false)
  const popup = await open(TextEditor, { save })
  await type('加急')
  async function confirm() {
    field()?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
    await settled()
  }
  await confirm()
  await confirm()
  expect(save).toHaveBeenCalledTimes(2)
  expect(popup.emitted()).not.toHaveProperty('update:modelValue')
  await confirm()
  expect(popup.emitted()).toMatchObject({ confirm: [['加急']], 'update:modelValue': [[false]] })
})

it('asks before a long text is lost by the back key', async () => {
  freshOverlays()
  const popup = await open(TextEditor, { multiline: true })
  await type('领口起皱')
  backButtonManager.popHandler()
  await settled()
  expect(document.body.textContent).toContain(ENTERED)
  expect(popup.emitted('update:modelValue')).toBeUndefined()
  tap('离开')
  await settled()
  expect(popup.emitted('update:modelValue')).toEqual([[false]])
})

it('asks no more once it is saved', async () => {
  freshOverlays()
  let answer = () => {}
  const save = () => new Promise<void>(resolve => (answer = resolve))
  const popup = await open(TextEditor, { multiline: true, save })
  await type('加急')
  button('确定')?.click()
  await settled()
  backButtonManager.popHandler()
  await settled()
  expect(document.body.textContent).toContain(ENTERED)
  answer()
  await vi.waitFor(() => expect(popup.emitted('update:modelValue')).toEqual([[false]]))
  await settled()
  expect(document.querySelector<HTMLElement>('.van-dialog')?.style.display).toBe('none')
})

it('forgets what was not confirmed', async () => {
  const popup = await open(TextEditor, { value: '旧' })
  await type('新')
  button('取消')?.click()
  await popup.setProps({ modelValue: false })
  await popup.setProps({ modelValue: true })
  await flushPromises()
  expect(field()?.value).toBe('旧')
  expect(popup.emitted()).not.toHaveProperty('confirm')
})

it('hands files over only when all have arrived', async () => {
  const stored: UploadItem = { url: 'https://files/1.jpg', fileId: 1 }
  const value = [stored, { name: 'b.jpg', status: 'uploading' }]
  const popup = await open(AttachmentEditor, { value, label: '图片' })
  expect(document.body.textContent).toContain('图片')
  button('确定')?.click()
  await flushPromises()
  expect(popup.emitted()).not.toHaveProperty('confirm')
  await popup.setProps({ modelValue: false })
  await popup.setProps({ modelValue: true, value: [stored] })
  await new Promise(resolve => setTimeout(resolve, 510))
  button('确定')?.click()
  await flushPromises()
  expect(popup.emitted('confirm')).toEqual([[[stored]]])
})
