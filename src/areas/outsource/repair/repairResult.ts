/*
 * Builds the starting form for a repair result, with every faulty piece entered as mended until
 * the user changes it.
 */
import { newInspectionLine, type InspectionLine } from '@/areas/quality'
import type { UploadItem } from '@/common/attachments'
import type { RepairedLine } from './outwardRepair'

/** What the factory has made of the faulty pieces, while it is entered. */
export interface RepairResultForm {
  lines: InspectionLine[]
  remark: string
  files: UploadItem[]
}

/**
 * Fields are picked one by one, so the pictures attached to the fault are not taken over.
 */
export const allGood = (repaired: readonly RepairedLine[]): InspectionLine[] =>
  repaired.map(({ goodsId, skuId, colorId, colorName, sizeId, sizeName, number }) =>
    newInspectionLine({ goodsId, skuId, colorId, colorName, sizeId, sizeName, number, problemId: 0 }),
  )
export const newRepairResult = (repaired: readonly RepairedLine[]): RepairResultForm => ({
  lines: allGood(repaired),
  remark: '',
  files: [],
})
