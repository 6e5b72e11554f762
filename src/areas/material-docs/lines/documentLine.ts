import type { MaterialLine, NewMaterialLine } from '@/areas/material'
import { specText } from '@/common/specText'
import type { MaterialSkuFacts } from '../picking/picking.api'

/** A material SKU in the table of a document. */
export interface DocumentLine extends MaterialLine {
  materialSn: string
  materialName: string
  materialTypeName: string
  imgUrl: string
  colorName: string
  /** The values of its specs; without any it has none. */
  specList: string
  noSpec: boolean
}

/** As the server describes it. */
export function documentLine(facts: MaterialSkuFacts, number: number): DocumentLine {
  const { materialId, materialSkuId, materialSn, materialName, materialTypeName = '', price } = facts
  const specs = facts.materialSkuPropertyList ?? []
  return {
    materialId,
    materialSkuId,
    materialSn,
    materialName,
    materialTypeName,
    price,
    number,
    imgUrl: facts.imgUrl || facts.materialImgUrl || '',
    colorName: facts.colorName || facts.materialColor || '',
    specList: specText(specs),
    noSpec: !specs.length,
  }
}

/** As somebody has picked or scanned it. */
export function addedLine({ sku, materialSkuId, number, price }: NewMaterialLine): DocumentLine {
  const materialSkuPropertyList = sku.materialSkuRelationPropertyDTOList
  return documentLine({ ...sku, materialSkuId, price, materialSkuPropertyList }, number)
}

export const isFabric = ({ materialTypeName }: DocumentLine) => materialTypeName === '面料'
