import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { loadSettled } from './loadSettled'

it.each([
  ['is open', async () => true, 0],
  ['was settled', async () => false, 1],
  ['is gone', () => Promise.reject(new RequestError('单据不存在', { status: 400 })), 1],
  ['cannot be asked for', () => Promise.reject(new RequestError('网络异常')), 0],
  ['is hidden by a gateway', () => Promise.reject(new RequestError('请求发生错误', '<html>')), 0],
])('a document that %s is loaded anew %#', async (_, isOpen, times) => {
  const load = vi.fn(async () => {})
  await loadSettled(load, isOpen)()
  expect(load).toHaveBeenCalledTimes(times)
})
