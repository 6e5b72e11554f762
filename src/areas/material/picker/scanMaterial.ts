import { showFailToast } from 'vant'
import { SCANNED } from '@/api/orNothing'
import { scanCode } from '@/platform/scanner'
import { getMaterialSkuList, type PickedMaterialSku } from '../records/lookUps.api'
import { getMaterialList } from '../records/materials.api'

/** Reads the label of a SKU, or that of a material with several; nothing when there is none, which the user is told. */
export async function scanMaterial(): Promise<
  { sku: PickedMaterialSku; materialId?: undefined } | { sku?: undefined; materialId: number } | undefined
> {
  const code = await scanCode('扫码失败')
  if (!code) return undefined
  const one = { query: { page: 1, limit: 1 }, hideLoading: true, ...SCANNED }
  const [sku] = (await getMaterialSkuList({ body: { skuBarcode: code, state: 1 }, ...one })).data.list
  if (sku) return { sku }
  const [material] = (await getMaterialList({ body: { barcode: code, state: 1 }, ...one })).data.list
  if (material) return { materialId: material.id }
  showFailToast(`找不到${code}的物料`)
  return undefined
}
