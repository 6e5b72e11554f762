/** A text on a page, in points from its upper left corner; `right` puts its end there. */
export interface PdfText {
  x: number
  y: number
  text: string
  size?: number
  right?: boolean
}

const PAGE = { width: 595, height: 842 }
/** Every reader has a font for these names; letters and digits take half the room of a Chinese character. */
const FONT = [
  '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
  '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500] /FontDescriptor 5 0 R' +
    ' /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
  '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0' +
    ' /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
]

const widthOf = (text: string, size: number) =>
  [...text].reduce((width, letter) => width + (letter < '\u0080' ? size / 2 : size), 0)

function drawn({ x, y, text, size = 10, right }: PdfText) {
  const left = right ? x - widthOf(text, size) : x
  const letters = Buffer.from(text, 'utf16le').swap16().toString('hex')
  return `BT /F ${size} Tf ${left} ${PAGE.height - y} Td <${letters}> Tj ET`
}

/** A PDF of texts, one list a page. */
export function pdfOfTexts(pages: readonly PdfText[][]): Uint8Array {
  const kids = pages.map((_, index) => `${6 + 2 * index} 0 R`)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids.join(' ')}] /Count ${pages.length} /MediaBox [0 0 ${PAGE.width} ${PAGE.height}]` +
      ' /Resources << /Font << /F 3 0 R >> >> >>',
    ...FONT,
    ...pages.flatMap((texts, index) => {
      const content = texts.map(drawn).join('\n')
      return [
        `<< /Type /Page /Parent 2 0 R /Contents ${7 + 2 * index} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const table = file.length
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`
  return new TextEncoder().encode(file)
}
