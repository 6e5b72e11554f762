/*
 * Checks which addresses get a style suffix, for cards and for sharing. Hosts are passed in, so
 * the results do not depend on the environment's settings.
 */
import { expect, test } from 'vitest'
import { dealWithPic, shareImageUrl } from './pictureAddress'

/**
 * The video and product hosts lie below the maker's domain, so they match it too; the code has to
 * tell them apart.
 */
const hosts = {
  maker: 'maker.example',
  video: 'video.maker.example',
  product: 'img-scm.maker.example,imgdev-scm.maker.example',
}

// Only the host counts, not a maker's name in the path. An address with a query or a style already
// stays as it is.
test.each([
  [
    'https://img-scm.maker.example/a.jpg',
    'https://img-scm.maker.example/a.jpg?x-image-process=style/pic200wh',
  ],
  ['https://img-scm.maker.example/a.jpg?v=1', 'https://img-scm.maker.example/a.jpg?v=1'],
  ['https://img-scm.maker.example/a.gif', 'https://img-scm.maker.example/a.gif'],
  ['https://pic.maker.example/a.jpg', 'https://pic.maker.example/a.jpg@!pic200wh'],
  ['https://pic.maker.example/a.jpg@!pic50wh', 'https://pic.maker.example/a.jpg@!pic50wh'],
  ['https://other.example/maker.example/a.jpg', 'https://other.example/maker.example/a.jpg'],
  ['', ''],
])('a card shows %s from %s', (address, shown) => {
  expect(dealWithPic(address, 'pic200wh', hosts)).toBe(shown)
})

// Without a kind the download style applies, and an unknown kind such as pic800 is itself the
// style.
test.each([
  ['https://pic.maker.example/a.jpg', undefined, 'https://pic.maker.example/a.jpg@!downloadHDPic'],
  ['https://pic.maker.example/a.jpg', 'share', 'https://pic.maker.example/a.jpg@!sharePic'],
  ['https://pic.maker.example/a.jpg', 'pic800', 'https://pic.maker.example/a.jpg@!pic800'],
  ['https://pic.maker.example/a.jpg@!pic50wh', 'share', 'https://pic.maker.example/a.jpg@!pic50wh'],
  ['https://video.maker.example/a.mp4', 'share', 'https://video.maker.example/a.mp4'],
  ['https://img-scm.maker.example/a.jpg', 'share', 'https://img-scm.maker.example/a.jpg'],
  ['data:image/png;base64,AA==', 'share', 'data:image/png;base64,AA=='],
])('%s for %s goes out as %s', (address, kind, shared) => {
  expect(shareImageUrl(address, kind, hosts)).toBe(shared)
})
