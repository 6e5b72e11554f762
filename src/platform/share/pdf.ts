/** A JPEG on its page, in points from the upper left corner. */
export interface PdfPicture {
  jpeg: Blob
  /** Size in pixels. */
  columns: number
  rows: number
  left: number
  top: number
  width: number
  height: number
}

/** A4 in points. */
const PAGE_WIDTH = 595.28
export const PAGE_HEIGHT = 841.89

/** A PDF of A4 pages with one picture each. */
export function pdfOfPictures(pictures: readonly PdfPicture[]): Blob {
  const parts: BlobPart[] = []
  // Entry i holds the byte position of object i + 1, so the length of this list also gives the
  // number of the object added last.
  const offsets: number[] = []
  let size = 0
  const add = (...added: (string | Blob)[]) => {
    for (const part of added) {
      parts.push(part)
      // The length of a string equals its bytes only while the text is ASCII; other characters
      // would shift each later offset.
      size += typeof part === 'string' ? part.length : part.size
    }
  }
  const addObject = (...content: (string | Blob)[]) => {
    offsets.push(size)
    add(`${offsets.length} 0 obj\n`, ...content, '\nendobj\n')
  }

  add('%PDF-1.4\n')
  addObject('<< /Type /Catalog /Pages 2 0 R >>')
  // Objects 1 and 2 are the catalog and this list. Each picture then adds page, drawing and image
  // in that order, so pages are objects 3, 6, 9.
  const pages = pictures.map((_, index) => `${3 + 3 * index} 0 R`)
  addObject(`<< /Type /Pages /Kids [${pages.join(' ')}] /Count ${pages.length} >>`)
  for (const { jpeg, columns, rows, left, top, width, height } of pictures) {
    const page = offsets.length + 1
    // PDF counts upwards from the lower edge: top 10 and height 800 give 841.89 - 10 - 800 =
    // 31.89.
    const place = [width, 0, 0, height, left, PAGE_HEIGHT - top - height]
      .map(value => value.toFixed(2))
      .join(' ')
    const drawing = `q ${place} cm /Picture Do Q`
    addObject(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE_WIDTH} ${PAGE_HEIGHT}] /Contents ${page + 1} 0 R`,
      ` /Resources << /XObject << /Picture ${page + 2} 0 R >> >> >>`,
    )
    addObject(`<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`)
    addObject(
      `<< /Type /XObject /Subtype /Image /Width ${columns} /Height ${rows} /ColorSpace /DeviceRGB`,
      ` /BitsPerComponent 8 /Filter /DCTDecode /Length ${jpeg.size} >>\nstream\n`,
      jpeg,
      '\nendstream',
    )
  }

  // Taken before the table is added, since startxref must point at its first byte.
  const table = size
  const entries = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`)
  add(`xref\n0 ${offsets.length + 1}\n0000000000 65535 f \n`, ...entries)
  add(`trailer\n<< /Size ${offsets.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`)
  return new Blob(parts, { type: 'application/pdf' })
}
