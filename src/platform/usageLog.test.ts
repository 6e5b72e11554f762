/*
 * Drives the tracker on a fake clock with a replaced sendBeacon, and reads the batches back from
 * the JSON bodies passed to it. The order of calls counts: the tracker must exist before a record
 * is logged, and the login must be set first because a record copies its cid when it is added.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useUserStore } from '@/store/user'
import { getTracker, trackLog } from './usageLog'

/**
 * Returning true ends send at the beacon, so no XMLHttpRequest is opened.
 */
const sent = vi.fn((_url: string, _body: string) => true)
const batches = () =>
  sent.mock.calls.map(([, body]) => Object.values(JSON.parse(body) as Record<string, object[]>)[0])

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubEnv('VITE_LOG_HOST', 'scm.log.example.com')
  navigator.sendBeacon = sent as typeof navigator.sendBeacon
})
afterEach(() => {
  vi.unstubAllEnvs()
  sent.mockClear()
})

it('sends ten records at once and a lone one after ten seconds, with nothing of the login but its company', () => {
  trackLog('mobileUuid', 0) // Before the tracker: dropped.
  getTracker()
  useUserStore().userLoginInfo = { token: 'secret', cid: 578 }
  // The record with log 9 fills the batch and its flush clears the timer started by 0; 10 then
  // starts a fresh one.
  for (let i = 0; i < 11; i++) trackLog('mobileUuid', i)
  expect(batches().map(batch => batch?.length)).toEqual([10])
  expect(sent.mock.calls[0]?.[0]).toBe(
    'https://scm.log.example.com/logstores/log_store_tracking/track?APIVersion=0.6.0',
  )
  vi.advanceTimersByTime(9_999)
  expect(sent).toHaveBeenCalledOnce()
  vi.advanceTimersByTime(1)
  expect(batches()[1]).toEqual([
    {
      client: 'zerare',
      agent: 'ios',
      appVersion: '6.27.0',
      topic: 'mobileUuid',
      extra: '',
      channel: 'zd-ios-scm',
      log: '10',
      cid: '578',
      uuid: '0',
    },
  ])
})
