import { copiedFiles, toFileRecords } from '@/common/attachments'
import { accAdd } from '@/common/decimals'
import { counter, firstOfPairs, isSamePair, roomFor } from '../results/counts'
import type { QualityLine } from '../results/qualityLine'
import type { ReworkDetail, ReworkedPieces, ReworkRepair, ReworkSkuLine } from './rework'

/** Pieces with one fault that go back. */
export interface DefectLine extends QualityLine {
  inspectionDtId?: number
}

export const newDefect = (fields: Partial<DefectLine> = {}): DefectLine => ({
  number: 0,
  workProcessList: [],
  problemId: '',
  problemName: '',
  remark: '',
  attachmentList: [],
  ...fields,
})

/** Whether somebody has said what is wrong with the pieces. */
export const isDescribed = ({ workProcessList, problemId, remark, attachmentList }: DefectLine) =>
  Boolean(workProcessList?.length || problemId || remark || attachmentList?.length)

/** That many pieces of a colour and size. */
export const defectsOfSku = (
  { colorId, colorName, sizeId, sizeName, goodsId, skuId }: ReworkSkuLine,
  number = 0,
) => newDefect({ colorId, colorName, sizeId, sizeName, goodsId, skuId, number })

/** What was found stays with its process, and not with whoever paid for it. */
export const defectOf = ({ workProcessList = [], attachmentList, ...line }: ReworkRepair): DefectLine => ({
  ...newDefect(),
  ...line,
  workProcessList: workProcessList.filter(({ type }) => !type),
  attachmentList: copiedFiles(attachmentList),
})

/** What went back; nobody has said anything of defects that were found while they were stored in. */
export const storedDefects = ({ orderGoodsList, inspectionDtRepairs }: ReworkDetail) =>
  inspectionDtRepairs?.length
    ? inspectionDtRepairs.map(defectOf)
    : orderGoodsList.map(sku => defectsOfSku(sku, sku.defectiveNumber))

/** One row for each colour and size: what there is, and what of it goes back now. */
export function defectRows(skus: readonly ReworkSkuLine[], lines: readonly DefectLine[]) {
  const count = counter(lines)
  return firstOfPairs(skus).map(sku => ({
    ...sku,
    number: count({ colorId: sku.colorId, sizeId: sku.sizeId }),
  }))
}
export type DefectRow = ReturnType<typeof defectRows>[number]

/** The most that can go back of a colour and size; unknown figures do not limit, a colour without a size has none. */
export function reworkLimit(skus: readonly ReworkSkuLine[], at: DefectLine | ReworkSkuLine) {
  const sku = firstOfPairs(skus).find(one => isSamePair(one, at))
  if (!sku) return 0
  return Math.max(0, Math.min(sku.defectiveNumber ?? Infinity, sku.canReworkNumber ?? Infinity))
}

/** No more than can still go back: of a colour and size the first lines come first. Unknown figures do not limit. */
export function withinRoom(lines: readonly DefectLine[], skus: readonly ReworkSkuLine[]): DefectLine[] {
  const kept: DefectLine[] = []
  for (const line of lines) {
    const room = skus.find(sku => isSamePair(sku, line))?.canReworkNumber
    const left = room === undefined ? line.number : roomFor(kept, { ...line, number: 0 }, room)
    kept.push({ ...line, number: Math.min(line.number, left) })
  }
  return kept
}

/** As the server takes the pieces: all faults of a SKU together, and each fault by itself. */
export function reworkLines(lines: readonly DefectLine[], skus: readonly ReworkSkuLine[], goodsId: number) {
  const repairs: ReworkRepair[] = lines
    .filter(({ number }) => number > 0)
    .map(line => {
      const sku = skus.find(one => isSamePair(one, line))
      const { inspectionDtId, number, remark, problemId, workProcessList } = line
      return {
        inspectionDtId,
        goodsId: line.goodsId || goodsId,
        // A colour or size that was chosen anew has another one.
        skuId: sku?.skuId || line.skuId || '',
        number,
        remark,
        problemId,
        // Not who has worked on them: of many tickets that would be most of what is sent.
        workProcessList: workProcessList?.map(({ workProcessId, workProcessName, workProcessItem }) => ({
          workProcessId,
          workProcessName,
          workProcessItem,
          type: 0,
        })),
        attachmentList: toFileRecords(line.attachmentList),
      }
    })
  const bySku = new Map<number, ReworkedPieces>()
  for (const { skuId, number, goodsId: ofGoods } of repairs) {
    if (!skuId) continue
    const same = bySku.get(skuId)?.number ?? 0
    bySku.set(skuId, { goodsId: ofGoods || goodsId, skuId, number: accAdd(same, number) })
  }
  return { inspectionDtRepairs: repairs, orderGoodsList: [...bySku.values()] }
}
