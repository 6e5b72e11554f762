/*
 * Replaces `axios.get` to count the requests behind the remote config, first with an answer and
 * then offline.
 */
import { expect, it, vi } from 'vitest'
import { axios } from '@/api/transport'
import { getRemoteConfig, loadRemoteConfig } from './remoteConfig'

it('answers everybody from the one fetch of the start, and without pictures when that fails', async () => {
  const config = { bannerList: [{ url: 'https://a.cn/1.jpg' }] }
  const get = vi.spyOn(axios, 'get').mockResolvedValue({ status: 200, data: config })
  void loadRemoteConfig()
  expect(await Promise.all([getRemoteConfig(), getRemoteConfig()])).toEqual([config, config])
  expect(get).toHaveBeenCalledOnce()
  expect(get.mock.calls[0]?.[0]).toMatch(/\.json\?t=\d+$/)

  get.mockRejectedValue(new Error('offline'))
  void loadRemoteConfig()
  expect(await getRemoteConfig()).toBeUndefined()
  // The count includes the request of the first half, since `mockRejectedValue` changes the answer
  // but keeps the recorded calls.
  expect(get).toHaveBeenCalledTimes(2)
  get.mockRestore()
})
