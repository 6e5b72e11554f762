import { renderElement } from './captureElement'
import { createPageStarts } from './pageStarts'
import { PAGE_HEIGHT, pdfOfPictures, type PdfPicture } from './pdf'

const MARGIN = 10
/** The pictures stand in the middle of this width. */
const WIDTH = 592.28

export interface PdfOptions {
  element: HTMLElement
  /** Width of the element on the page, in points. */
  contentWidth?: number
  scale?: number
  /** Whether a part, such as a table row, must not be cut by the end of a page. */
  isSplitFn?: (part: Element) => boolean
}

/** Where the lines of a text stand. */
function linesOf(part: Element) {
  const text = document.createRange()
  text.selectNodeContents(part)
  return text.getClientRects()
}

function findPageStarts({ element, contentWidth = 550, isSplitFn }: PdfOptions, height: number) {
  const ratio = contentWidth / element.scrollWidth
  const origin = element.getBoundingClientRect().top
  const starts = createPageStarts(PAGE_HEIGHT - 2 * MARGIN)
  const keep = ({ top, height }: DOMRect) => starts.keepTogether(ratio * (top - origin), ratio * height)
  const walk = (part: Element) => {
    const box = part.getBoundingClientRect()
    if (part instanceof HTMLImageElement || isSplitFn?.(part)) return keep(box)
    starts.pass(ratio * (box.top - origin))
    if (part.children.length) for (const inner of part.children) walk(inner)
    else for (const line of linesOf(part)) keep(line)
  }
  for (const part of element.children) walk(part)
  return starts.finish(height)
}

/** A strip of the drawing, as a JPEG. */
function cut(drawing: HTMLCanvasElement, top: number, height: number): Promise<Blob> {
  const strip = document.createElement('canvas')
  strip.width = drawing.width
  strip.height = height
  strip.getContext('2d')?.drawImage(drawing, 0, -top)
  return new Promise((resolve, reject) => {
    strip.toBlob(jpeg => (jpeg ? resolve(jpeg) : reject(new Error('生成图片失败'))), 'image/jpeg', 0.6)
  })
}

/** The element on A4 pages. */
export async function createPdfFromElement(options: PdfOptions): Promise<Blob> {
  const { element, contentWidth = 550, scale = 2 * window.devicePixelRatio } = options
  const drawing = await renderElement(element, scale)
  const pixels = drawing.width / contentWidth
  const height = drawing.height / pixels
  const starts = findPageStarts(options, height)
  const pictures: PdfPicture[] = []
  for (const [index, start] of starts.entries()) {
    const top = Math.round(start * pixels)
    const rows = Math.round((starts[index + 1] ?? height) * pixels) - top
    pictures.push({
      jpeg: await cut(drawing, top, rows),
      columns: drawing.width,
      rows,
      left: (WIDTH - contentWidth) / 2,
      top: MARGIN,
      width: contentWidth,
      height: rows / pixels,
    })
  }
  return pdfOfPictures(pictures)
}
