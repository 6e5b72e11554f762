import { colorsOf, sizesOf, skuKey, type StyleForm, type StyleSku } from '../record/styleForm'
import { keyed } from '../record/styleValues'

/** One colour, with the barcode of each size under the size's key. */
export interface BarcodeRow {
  color: string
  colorKey: number
  [sizeKey: string]: string | number
}

/** The colours and sizes that are in use. */
export function shownValues(style: StyleForm) {
  const inUse = (values: ReturnType<typeof colorsOf>) => keyed(values).filter(({ able }) => able)
  return { colors: inUse(colorsOf(style)), sizes: inUse(sizesOf(style)) }
}

export function barcodeRows(style: StyleForm): BarcodeRow[] {
  const { colors, sizes } = shownValues(style)
  return colors.map(({ id: colorKey, name: color }) => ({
    color,
    colorKey,
    ...Object.fromEntries(
      sizes.map(({ id }) => [String(id), style.skus[skuKey(colorKey, id)]?.skuBarCode ?? '']),
    ),
  }))
}

const shownKeys = (style: StyleForm) => {
  const { colors, sizes } = shownValues(style)
  return colors.flatMap(color => sizes.map(size => skuKey(color.id, size.id)))
}

/** The SKUs whose barcode somebody has to change first. */
export const takenKeys = (style: StyleForm) => shownKeys(style).filter(key => style.skus[key]?.isTaken)

/** Whether another colour or size of the style has the barcode. */
export const isUsedWithin = (style: StyleForm, barcode: string, except: string) =>
  shownKeys(style).some(key => key !== except && style.skus[key]?.skuBarCode === barcode)

export const withSku = (
  skus: StyleForm['skus'],
  key: string,
  change: Partial<StyleSku>,
): StyleForm['skus'] => ({
  ...skus,
  [key]: { skuBarCode: '', ...skus[key], ...change },
})
