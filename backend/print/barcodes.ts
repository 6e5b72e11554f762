/*
 * Gives 13-digit barcodes to goods and materials that lack one. The settings for both are kept per
 * company and replaced whole on saving. Generating reads them, builds a counter from the start
 * code and the codes in use, and fills the blanks row by row. Codes of styles, SKUs and both kinds
 * of material row are looked through together, so goods and materials under one factory code do
 * not get the same number.
 */
import {
  goodsNumbering,
  materialNumbering,
  type BarcodeNumberingConfig,
} from '@/areas/print/barcodes/numbering.api'
import { withCheckDigit } from '../server/checkDigit'
import { ofEachCompany } from '../company'
import { skus, styles } from '../goods/styles'
import { materials, materialSkus } from '../material/materials'
import { refuse, serve } from '../serve'

const begin = (factoryCode: number): BarcodeNumberingConfig => ({
  status: 1,
  state: 1,
  barcodeType: 'ean13',
  barcodeItem: 1,
  factoryCode,
  startCode: 0,
})
/**
 * Goods and materials begin with different factory codes, so their numbers run separately until
 * someone sets the same code for both.
 */
const configs = ofEachCompany(() => ({ goods: begin(69712340), material: begin(69712341) }))

const allCodes = () => [
  ...styles.all().map(({ barCode }) => barCode),
  ...skus.all().map(({ skuBarCode }) => skuBarCode),
  ...materials.all().map(({ barcode }) => barcode),
  ...materialSkus.all().map(({ barcode }) => barcode),
]

/** Gives the next code at each call: after the start, and after the largest that the company has. */
function numberer({ factoryCode, startCode }: BarcodeNumberingConfig) {
  // Shorter codes are padded in front, so 690123 becomes 00690123. A missing code turns into zeros
  // and is refused below, as is one of more than eight digits.
  const factory = String(factoryCode ?? '').padStart(8, '0')
  if (!Number(factory) || factory.length > 8) refuse('请设置8位厂商识别码')
  const used = allCodes().flatMap(code => (code?.length === 13 && code.startsWith(factory) ? code : []))
  // Characters 9 to 12 hold the product number: 6901234512359 gives 1235. The start code is
  // treated as already used, so a start of 1234 leads to 1235 as well.
  let last = Math.max(startCode ?? 0, ...used.map(code => Number(code.slice(8, 12))))
  return () => {
    // Four digits remain for the product. With `last` at 9998 one more call succeeds and the one
    // after it is refused.
    if (++last > 9999) refuse('产品代码已用完，请更换厂商识别码')
    return withCheckDigit(factory + String(last).padStart(4, '0'))
  }
}

/** Those without a code get one; gives how many. */
function fill<Row extends { id: number }>(
  rows: Row[],
  codeOf: (row: Row) => string | undefined,
  put: (id: number) => void,
) {
  // The blanks are picked before the first is filled, and each `put` draws one number, so numbers
  // follow the order of the rows.
  const missing = rows.filter(row => !codeOf(row))
  for (const { id } of missing) put(id)
  return { totalCount: missing.length }
}

serve(goodsNumbering.read, () => configs().goods)
serve(goodsNumbering.save, ({ body }) => void (configs().goods = body))
serve(goodsNumbering.generate, () => {
  const { goods } = configs()
  // Built anew for each run: it scans the used codes once and from then on relies on its own
  // count.
  const next = numberer(goods)
  // An item of 1 numbers whole styles; any other value numbers their SKUs.
  return goods.barcodeItem === 1
    ? fill(
        styles.all(),
        ({ barCode }) => barCode,
        id => styles.update(id, { barCode: next() }),
      )
    : fill(
        skus.all(),
        ({ skuBarCode }) => skuBarCode,
        id => skus.update(id, { skuBarCode: next() }),
      )
})

serve(materialNumbering.read, () => configs().material)
serve(materialNumbering.save, ({ body }) => void (configs().material = body))
serve(materialNumbering.generate, () => {
  const { material } = configs()
  const next = numberer(material)
  const barcode = (row: { barcode?: string }) => row.barcode
  // Dropped material SKUs get no new code, yet allCodes still counts the ones they have.
  return material.barcodeItem === 1
    ? fill(materials.all(), barcode, id => materials.update(id, { barcode: next() }))
    : fill(materialSkus.where({ isDropped: false }), barcode, id =>
        materialSkus.update(id, { barcode: next() }),
      )
})
