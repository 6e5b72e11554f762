import { listEndpoint } from '@/api/endpoint'
import type { MaterialSku, MaterialUnitConvert } from '@/areas/material'

/** How much of one material SKU goes into one piece of one SKU of the style, as it is saved. */
export interface GoodsMaterialBody {
  materialId: number
  materialSkuId: number
  goodsColorId: number
  goodsSizeId: number
  /** Base units; empty as long as nobody has entered it. */
  number?: number | ''
  /** Of a base unit and of a purchase unit; absent for who may not see them: the server keeps its own. */
  price?: number
  purchasePrice?: number
  /** Base units in one purchase unit. */
  convertRate?: number
  supplierId?: number
  materialTypeId?: number
  /** Where in the garment it is used. */
  materialPart?: string
  materialPostProcess?: string
}

/** The same as it is loaded. */
export interface GoodsMaterial extends Omit<GoodsMaterialBody, 'goodsColorId' | 'goodsSizeId'> {
  supplierName?: string
  materialTypeName?: string
  materialFabricWidth?: number
  materialGramWeight?: number
  materialQunce?: number
  materialComposition?: string
  /** In percent. */
  materialLossRate?: number
  shrinkRate?: number
  goodsSkuDTO: { colorId: number; colorName: string; sizeId: number; sizeName: string }
  materialSkuDTO: Pick<MaterialSku, 'colorName' | 'materialSkuUnitConvertList'> &
    Partial<Pick<MaterialSku, 'materialSkuRelationPropertyDTOList'>> & {
      materialName: string
      materialSn?: string
      unitName?: string
      fabricType?: number
    }
}

/** The same by SKU of the style, as orders take it over; `amount` is what it costs in one piece. */
export interface GoodsMaterialLink extends Omit<GoodsMaterial, 'goodsSkuDTO' | 'materialSkuDTO'> {
  goodsId: number
  goodsSkuId: number
  amount?: number
  goodsSkuDTO?: { colorName: string; sizeName: string }
  materialName?: string
  materialSn?: string
  materialColor?: string
  materialUnit?: string
  fabricType?: number
  materialSkuPropertyList?: { propertyValue?: string }[]
  materialSkuUnitConvertList?: MaterialUnitConvert[]
  /** In stock and not promised to anybody. */
  materialAvailableNumber?: number
  remark?: string
}

export const selectGoodsMaterial = listEndpoint<GoodsMaterialLink, void, { goodsId: number }>(
  'goods/selectGoodsMaterial',
)
