import { command, endpoint } from '@/api/endpoint'
import { QUIET } from '@/api/orNothing'
import type { MaterialRecord, MaterialSku } from './materials.api'

/** Without an id: a new one, unless the material has one of this colour and these values already. */
export type SavedMaterialSku = Omit<MaterialSku, 'id' | 'materialId' | 'colorName'> & { id?: number }

/**
 * What is not there is cleared, prices excepted: the server keeps those that are missing or empty, as they are from
 * users who may not see them.
 */
export type SavedMaterial = Omit<MaterialRecord, 'id' | 'materialSkuDTOList'> & {
  /** 1 when it has specs. */
  enableProperty: number
  materialSkuDTOList: SavedMaterialSku[]
}

/** Answers with the new id. */
export const insertMaterial = endpoint<number, SavedMaterial>('material/insertMaterial', {
  changes: true,
  optional: true,
})
export const updateMaterial = command<SavedMaterial & { id: number }>('material/updateMaterial')
/** False: documents hold it, so that it stays. */
export const deleteMaterial = endpoint<boolean, { id: number }>('material/deleteMaterial', {
  changes: true,
  optional: true,
})

/** A free number for a new material. */
export const generateMaterialSn = endpoint<string>('material/generateMaterialSn', { optional: true })

/** Asked while somebody types, who is not to be disturbed. */
const quiet = { optional: true, always: QUIET } as const

/** These three answer whether another one has it already. */
export const checkoutMaterialSn = endpoint<boolean, void, { materialSn: string; id?: number }>(
  'material/checkoutMaterialSn',
  quiet,
)
export const checkoutMaterialBarcode = endpoint<boolean, void, { barcode: string; id?: number }>(
  'material/checkoutMaterialBarcode',
  quiet,
)
export const checkoutMaterialSkuBarcode = endpoint<boolean, void, { barcode: string; id?: number }>(
  'material/checkoutMaterialSkuBarcode',
  quiet,
)
