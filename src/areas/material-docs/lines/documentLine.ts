import type { MaterialLine, NewMaterialLine } from '@/areas/material'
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

const specText = (values: readonly { propertyValue?: string }[] = []) => ({
  specList: values.map(({ propertyValue }) => propertyValue).join('-') || '默认',
  noSpec: !values.length,
})

/** As the server describes it. */
export function documentLine(facts: MaterialSkuFacts, number: number): DocumentLine {
  const { materialId, materialSkuId, materialSn, materialName, materialTypeName = '', price } = facts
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
    ...specText(facts.materialSkuPropertyList),
  }
}

/** As somebody has picked or scanned it. */
export function addedLine({ sku, materialId, materialSkuId, number, price }: NewMaterialLine): DocumentLine {
  const { materialSn, materialName, materialTypeName = '', imgUrl = '', colorName = '' } = sku
  return {
    materialId,
    materialSkuId,
    materialSn,
    materialName,
    materialTypeName,
    price,
    number,
    imgUrl,
    colorName,
    ...specText(sku.materialSkuRelationPropertyDTOList),
  }
}

export const isFabric = ({ materialTypeName }: DocumentLine) => materialTypeName === '面料'
