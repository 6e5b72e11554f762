import { getMaterialInfo, type MaterialInfo } from './lookUps.api'
import { getMaterialDetail, type MaterialDetail, type MaterialSku } from './materials.api'

const wholeSku = <Sku extends MaterialSku>(sku: Sku): Sku => ({
  ...sku,
  materialSkuRelationPropertyDTOList: sku.materialSkuRelationPropertyDTOList ?? [],
})

/** The server leaves out lists that have nothing in them, such as the specs of most materials. */
const whole = <Material extends MaterialDetail | MaterialInfo>(material: Material): Material => ({
  ...material,
  materialUnitConvertList: material.materialUnitConvertList ?? [],
  materialRelationColorDTOList: material.materialRelationColorDTOList ?? [],
  materialRelationPropertyDTOList: material.materialRelationPropertyDTOList ?? [],
  materialSkuDTOList: (material.materialSkuDTOList ?? []).map(wholeSku),
})

export async function loadMaterialDetail(id: number): Promise<MaterialDetail> {
  const { data } = await getMaterialDetail({ body: { id } })
  return {
    ...whole(data),
    materialRelationPropertySortDTOList: data.materialRelationPropertySortDTOList ?? [],
  }
}

/** One material for documents: `loadMaterialInfo({ body: { id, state: 1, storehouseId } })`. */
export async function loadMaterialInfo(...call: Parameters<typeof getMaterialInfo>) {
  return whole((await getMaterialInfo(...call)).data)
}
