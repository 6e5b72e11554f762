import { uniqueIdNamePairs } from '@/common/lists'
import type { ColorOrSize, ValueType } from './colorsAndSizes.api'

/** A colour or size chosen for a style or a material. */
export interface SelectedValueRow extends Partial<ColorOrSize> {
  id: number
  name: string
  groupName?: string
  /** False takes it out of orders and keeps it in the style. */
  able?: boolean
  /** SKUs of the style that carry it; none as long as it is newly chosen. */
  skuIds?: number[]
  /** What stood here when the style was loaded; another id means that this one replaces it. */
  originId?: number
  /** The same for what is new: the editor of the style knows it by this, whatever takes its place. */
  newKey?: number
}

/** A SKU of a style or of a design. */
export interface StyleSku {
  id: number
  colorId: number
  colorName?: string
  designSkuColorName?: string
  sizeId: number
  sizeName?: string
  designSkuSizeName?: string
  isDisable?: number | boolean | null
}

const FIELDS = {
  color: { id: 'colorId', name: 'colorName', designName: 'designSkuColorName' },
  size: { id: 'sizeId', name: 'sizeName', designName: 'designSkuSizeName' },
} as const

/** The colours or sizes of a style, from its SKUs; those of designs have names of their own. */
export function createList(type: ValueType, skus: readonly StyleSku[], ofDesign = false): SelectedValueRow[] {
  const fields = FIELDS[type]
  const nameField = ofDesign ? fields.designName : fields.name
  return uniqueIdNamePairs(skus, fields.id, nameField).map(({ id, name = '' }) => {
    const carriers = skus.filter(sku => sku[fields.id] === id)
    return {
      id,
      name,
      originId: id,
      able: carriers.some(({ isDisable }) => !isDisable),
      skuIds: carriers.map(sku => sku.id),
    }
  })
}
