import { whileBusy } from '../busy'
import { within } from '../shell/within'

/** An older phone gives a blank picture, and no error, above this. */
const MAX_AREA = 4096 * 4096
const MAX_HEIGHT = 32767

/** Old web views cannot split texts into words; the letters do for Chinese. */
function provideSegmenter() {
  if ('Segmenter' in Intl) return
  const Segmenter = class {
    segment = (text: string) => Array.from(text, segment => ({ segment }))
  }
  Object.assign(Intl, { Segmenter })
}

/** In the picture a row would be painted over the cells that reach into it from above. */
function clearSpannedRows(element: HTMLElement) {
  for (const cell of element.querySelectorAll<HTMLTableCellElement>('[rowspan]')) {
    let row = cell.parentElement
    for (let left = cell.rowSpan; left > 1; left--) {
      row = (row?.nextElementSibling as HTMLElement | null) ?? null
      if (row) row.style.background = 'none'
    }
  }
}

/**
 * Fails when the picture cannot be drawn. A copy that the phone keeps from showing it may not name this page as
 * one that may, since some servers do so only when asked.
 */
export async function fetchForDrawing(url: string) {
  const load = () => {
    const picture = new Image()
    picture.crossOrigin = 'anonymous'
    picture.src = url
    return picture.decode()
  }
  await within(
    20_000,
    load().catch(async () => {
      await fetch(url, { cache: 'reload' })
      await load()
    }),
  )
}

/** Draws the whole element, also what is scrolled out of view. Fails rather than leave out a picture that it shows. */
export async function renderElement(element: HTMLElement, scale: number): Promise<HTMLCanvasElement> {
  provideSegmenter()
  const pictures = [...element.querySelectorAll('img')].filter(({ naturalWidth }) => naturalWidth > 0)
  try {
    await Promise.all(pictures.map(({ currentSrc }) => fetchForDrawing(currentSrc)))
  } catch (error) {
    throw new Error('生成图片失败', { cause: error })
  }
  const { default: html2canvas } = await import('html2canvas-pro')
  const { scrollWidth: width, scrollHeight: height } = element
  return html2canvas(element, {
    scale: Math.min(scale, Math.sqrt(MAX_AREA / (width * height)), MAX_HEIGHT / height),
    useCORS: true,
    logging: false,
    backgroundColor: '#ffffff',
    height,
    windowHeight: height,
    onclone(_page, copy) {
      // What scrolls by itself would be cut off where it ends on the screen.
      Object.assign(copy.style, { overflow: 'visible', height: `${height}px` })
      clearSpannedRows(copy)
    },
  })
}

/** The element as a JPEG data URL. */
export async function captureElementToImage(element: HTMLElement, scale = 2, quality = 1): Promise<string> {
  const canvas = await whileBusy('加载中...', () => renderElement(element, scale), 2000)
  return canvas.toDataURL('image/jpeg', quality)
}
