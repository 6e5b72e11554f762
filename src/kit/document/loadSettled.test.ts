import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { noteChange } from '@/api/changes'
import { RequestError } from '@/api/client'
import ZdPage from '../page/ZdPage.vue'
import { loadSettled } from './loadSettled'

function open(load: () => Promise<unknown>, isOpen: () => Promise<boolean>) {
  let reload = async () => {}
  mount({
    setup() {
      reload = loadSettled(load, isOpen)
      return () => h(ZdPage, { load })
    },
  })
  return reload
}

it.each([
  ['is open', async () => true, 0],
  ['was settled', async () => false, 1],
  ['is gone', () => Promise.reject(new RequestError('单据不存在', { status: 400 })), 1],
  ['cannot be asked for', () => Promise.reject(new RequestError('网络异常')), 0],
  ['is hidden by a gateway', () => Promise.reject(new RequestError('请求发生错误', '<html>')), 0],
])('a document that %s is loaded anew %#', async (_, isOpen, times) => {
  const load = vi.fn(async () => {})
  const reload = open(load, isOpen)
  await flushPromises()
  load.mockClear()
  await reload()
  expect(load).toHaveBeenCalledTimes(times)
})

it('shows a draft that is opened again as it was saved, however late that is answered', async () => {
  let answer = () => {}
  noteChange(new Promise<void>(resolve => (answer = resolve)))
  const load = vi.fn(async () => {})
  open(load, async () => true)
  await flushPromises()
  expect(load).not.toHaveBeenCalled()
  answer()
  await flushPromises()
  expect(load).toHaveBeenCalledTimes(1)
})
