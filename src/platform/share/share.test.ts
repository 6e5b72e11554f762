/*
 * Checks what sharing hands to the phone's plugins, and how long pictures are divided into pages
 * and written as a PDF. The plugin tests install a simulated shell, run a share function and
 * compare the calls that the shell recorded. Where a permission is refused, the test must let the
 * dialog appear and tap it before the share can end. The tests of page starts and of the PDF need
 * no shell and look only at the returned values.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { SOCIALSHARINGTYPE } from '@/common/constants'
import { freshOverlays, installShell, settled, tap } from '../testing'
import { miniProgramPath, shareMiniProgramCard } from './miniProgramCard'
import { createPageStarts } from './pageStarts'
import { pdfOfPictures } from './pdf'
import { saveBase64ToGallery } from './saveBase64ToGallery'
import { shareImages, shareImagesToApp } from './shareSheet'

beforeEach(freshOverlays)
// Optional, because the tests of page starts and of the PDF install no shell.
afterEach(() => window.testShell?.remove())

const PICTURES = ['https://a.cn/1.jpg', 'https://a.cn/2.jpg', 'https://a.cn/3.jpg']

// Only Android has a method of its own for several pictures in the timeline; iOS gets just the
// first one there. The package name of the target app is passed on Android alone, so the iOS call
// to QQ carries nothing but the files.
it.each([
  ['android', 'timeline', 'shareMultiImagesToWechatTimeline', { files: PICTURES }],
  ['android', 'friend', 'shareWithOptions', { files: PICTURES, appPackageName: SOCIALSHARINGTYPE.WeChat }],
  ['ios', 'timeline', 'shareWithOptions', { files: PICTURES.slice(0, 1) }],
  ['ios', 'qq', 'shareWithOptions', { files: PICTURES }],
] as const)('shares pictures on %s to %s', async (platform, kind, method, options) => {
  installShell({ platform })
  await shareImages(kind, [...PICTURES])
  expect(window.testShell.calls).toEqual([{ name: `socialsharing.${method}`, args: [options] }])
})

it('says why nothing was shared', async () => {
  installShell()
  await expect(shareImages('friend', [])).rejects.toThrow('请勾选需要分享的图片')
  window.testShell.failNext('socialsharing.shareWithOptions')
  await expect(shareImagesToApp('', ['a.jpg'])).rejects.toThrow('分享失败')
  // One call only: the empty list was rejected before it reached a plugin. The empty target leaves
  // out appPackageName, which opens the system's sheet.
  expect(window.testShell.callsOf('socialsharing.shareWithOptions')).toEqual([[{ files: ['a.jpg'] }]])
})

it('saves a picture without the head of its data URL', async () => {
  // Must come before the shell is installed, as this error depends on the plugin being absent.
  await expect(saveBase64ToGallery('abc')).rejects.toThrow('插件未定义')
  installShell()
  await saveBase64ToGallery('data:image/jpeg;base64,/9j/4AA')
  await saveBase64ToGallery('/9j/4AA')
  // The empty method name is used up by the proxy, which then calls the plugin itself, so the
  // picture is the first argument recorded.
  const call = ['/9j/4AA', { prefix: 'img_', mediaScanner: true }]
  expect(window.testShell.callsOf('base64ToGallery')).toEqual([call, call])
})

it('leads a share card to its document', async () => {
  // Both spellings are present, and the expected path takes the value of the capitalised one, with
  // its + and = left as they are.
  const signed = { cid: 7, signature: '', Signature: 'a+b=', signatureTimestamp: 1700000000000 }
  const rest = '&cid=7&signature=a+b=&signatureTimestamp=1700000000000&scene=1036&sid=12'
  const page = 'pages/role_select/role_select?formPage='
  const path = miniProgramPath({ formPage: 'productionOrderDetail', ordersSn: 'SC0001' }, 12, signed)
  expect(path).toBe(`${page}productionOrderDetail&ordersSn=SC0001${rest}`)
  // The path for outwardDetail begins with a slash, unlike the other two.
  expect(miniProgramPath({ formPage: 'outwardDetail', ordersSn: 'WF1' }, 12, signed)).toBe(
    `/${page}outwardDetail&ordersSn=WF1${rest}`,
  )
  // The & in the supplier's name has to arrive as %26, or it would end paramStr early.
  expect(miniProgramPath({ formPage: 'statement', statement: { supplierName: '菲&娅' } }, 12, signed)).toBe(
    `${page}statement&paramStr=%7B%22supplierName%22%3A%22%E8%8F%B2%26%E5%A8%85%22%7D${rest}`,
  )

  installShell()
  const card = { title: '【生产单】连衣裙(A001)', webpageUrl: 'https://a.cn/app', userName: 'gh_1', path }
  await shareMiniProgramCard(card)
  expect(window.testShell.callsOf('wechat.share')).toMatchObject([
    [
      {
        message: { title: card.title, media: { path, withShareTicket: false, miniprogramType: 0 } },
        scene: 0,
      },
    ],
  ])
  await expect(shareMiniProgramCard({ ...card, webpageUrl: '' })).rejects.toThrow('链接无效')

  window.testShell.remove()
  installShell({ refused: ['WRITE_EXTERNAL_STORAGE'] })
  // Not awaited yet: the promise stays open until the permission dialog is answered by the tap
  // below.
  const declined = shareMiniProgramCard(card)
  await settled()
  tap('不同意')
  expect(await declined).toBe(false)
})

it('waits for no answer of WeChat, but tells a refusal', async () => {
  installShell()
  const card = { webpageUrl: 'https://a.cn/app', userName: 'gh_1', path: 'pages/1' }
  // The answer is held back, so the true on the next line can't have come from WeChat.
  window.testShell.holdNext('wechat.share')
  expect(await shareMiniProgramCard(card)).toBe(true)
  window.testShell.answerLate()

  const told = async (reason: string) => {
    window.testShell.failNext('wechat.share', reason)
    await shareMiniProgramCard(card)
    // The card's promise doesn't wait for the refusal, so the message needs this extra moment to
    // reach the page.
    await settled()
    return document.body.textContent
  }
  expect(await told('未安装微信')).toContain('未安装微信')
  expect(await told('用户取消')).not.toContain('用户取消')
})

// Each row gives the blocks, the whole height and the expected starts for pages of 100. A block
// ending exactly at 100 still fits. The row at 80 would end at 120, so it opens a page at 80. The
// picture at 30 is 250 long: it opens a page at 30 and is then cut at 130 and 230.
it.each<[string, [top: number, height: number][], number, number[]]>([
  [
    'one page',
    [
      [0, 40],
      [40, 60],
    ],
    100,
    [0],
  ],
  [
    'a row across the end of a page',
    [
      [0, 40],
      [40, 40],
      [80, 40],
      [120, 40],
    ],
    160,
    [0, 80],
  ],
  [
    'a row that begins exactly at the end',
    [
      [0, 100],
      [100, 40],
    ],
    140,
    [0, 100],
  ],
  [
    'a picture longer than two pages',
    [
      [0, 30],
      [30, 250],
      [280, 30],
    ],
    310,
    [0, 30, 130, 230],
  ],
])('starts pages for %s', (_, blocks, height, starts) => {
  const pages = createPageStarts(100)
  for (const [top, blockHeight] of blocks) pages.keepTogether(top, blockHeight)
  expect(pages.finish(height)).toEqual(starts)
})

it('writes a PDF whose table finds every object', async () => {
  const jpeg = new Blob([new Uint8Array([0xff, 0xd8, 0xff, 0xd9])])
  const picture = { jpeg, columns: 10, rows: 20, left: 20, top: 10, width: 550, height: 800 }
  const bytes = new Uint8Array(await pdfOfPictures([picture, picture]).arrayBuffer())
  // One character for each byte keeps string positions equal to byte offsets; decoding as UTF-8
  // would replace the JPEG's bytes and shift them.
  const text = Array.from(bytes, byte => String.fromCharCode(byte)).join('')
  const offsets = [...text.matchAll(/(\d{10}) 00000 n/g)].map(match => Number(match[1]))
  // Catalog and page list, then three objects for each of the two pictures: 2 + 2 * 3 = 8. The
  // free entry 0 ends in f and isn't matched.
  expect(offsets).toHaveLength(8)
  offsets.forEach((offset, index) => expect(text.slice(offset)).toMatch(new RegExp(`^${index + 1} 0 obj`)))
  expect(text.slice(Number(/startxref\n(\d+)/.exec(text)?.[1]))).toMatch(/^xref/)
})
