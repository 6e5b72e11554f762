/*
 * Runs each pair both ways, since a text shortened to 11 must still mean the last two channels.
 */
import { expect, it } from 'vitest'
import { channelsIn, channelText } from './auditSettings'

it.each([
  ['111', ['扫菲计件', '小程序', 'app']],
  ['100', ['扫菲计件']],
  ['11', ['小程序', 'app']],
  ['1', ['app']],
  ['', []],
])('reads and writes the audited channels %o without leading zeros', (text, channels) => {
  expect(channelsIn(text)).toEqual(channels)
  expect(channelText(channels)).toBe(text)
})
