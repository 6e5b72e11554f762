/*
 * Checks that a file's kind comes from the extension in its address, with the given `type` only as
 * the fallback, and that a video address stays one parameter of the player page.
 */
import { expect, it } from 'vitest'
import { kindOf } from './mediaFile'
import { playerAddress } from './playerAddress'

it.each([
  ['https://a.cn/1.JPG', 'image'],
  ['https://a.cn/1.jpg@!pic200wh', 'image'],
  ['https://a.cn/1.jpg?x-image-process=style/pic200wh', 'image'],
  ['https://a.cn/1.mp4', 'video'],
  ['https://a.cn/工艺单.v2.PDF', 'pdf'],
  ['https://a.cn/file/1', 'told'],
])('%s is of the kind %s', (url, kind) => {
  expect(kindOf({ url, type: 'told' })).toBe(kind)
})

it('keeps a video address from adding parameters of its own', () => {
  const address = playerAddress('https://a.cn/1.mp4?a=1&autoplay=false#', '', 'https://maker.cn')
  // `&` and `#` are escaped, so the page's own `autoplay=true` stands.
  expect(address).toContain('&pSrc=https://a.cn/1.mp4?a=1%26autoplay=false%23&pCover=&autoplay=true')
})
