import { showToast } from 'vant'
import { computed, ref, shallowRef } from 'vue'
import { nothingIfRefused } from '@/api/refusal'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { fillUntouched } from '@/common/requests/fillUntouched'
import { latestOnly } from '@/common/requests/latestOnly'
import { isChangedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { firstOfPairs, isSamePair, linesAt, writeCount } from '../results/counts'
import type { WorkedProcess } from '../results/qualityLine'
import { getRepairSource, type SourceDocument } from '../repairs/repairs.api'
import {
  defectOf,
  defectRows,
  defectsOfSku,
  reworkLines,
  storedDefects,
  withinRoom,
  type DefectLine,
} from './defects'
import {
  REWORK_SOURCE,
  REWORK_STATUS,
  type ReworkDetail,
  type ReworkSave,
  type ReworkSkuLine,
  type ReworkSource,
} from './rework'

const newForm = () => ({
  goodsId: 0,
  goodsSn: '',
  produceOrdersSn: '',
  produceBatchSn: '',
  inspectionOrdersSn: '',
  businessId: '' as number | string,
  storehouseId: 0,
  storehouseName: '',
  supplierId: 0,
  supplierName: '',
  remark: '',
  businessTime: Date.now(),
})

/** Defects that go back to the factory that made them. */
export function useReworkForm() {
  const source = ref<ReworkSource>(REWORK_SOURCE.PRODUCE_ORDER)
  const form = ref(newForm())
  const draft = shallowRef<ReworkDetail['order']>()
  const files = ref<UploadItem[]>([])
  const skus = shallowRef<ReworkSkuLine[]>([])
  const processes = shallowRef<WorkedProcess[]>([])
  /** By an inspection; of these new lines are made. */
  const findings = shallowRef<DefectLine[]>([])
  const lines = ref<DefectLine[]>([])

  const isInspection = computed(() => source.value.value === REWORK_SOURCE.INSPECTION.value)

  function takeSkus({
    order,
    orderGoodsList,
    workProcessList = [],
    inspectionOrderDtDTOList = [],
  }: SourceDocument) {
    const { goodsName, goodsImgUrl, goodsSn } = order
    skus.value = orderGoodsList.map(sku => ({ ...sku, goodsName, goodsImgUrl, goodsSn }))
    processes.value = workProcessList
    findings.value = inspectionOrderDtDTOList.map(line => ({
      ...defectOf({ ...line, number: line.number ?? 0 }),
      inspectionDtId: line.id,
    }))
  }

  /** Of an inspection what was found, as far as it can still go back; of an order any of its pieces. */
  const freshLines = () =>
    isInspection.value ? withinRoom(findings.value, skus.value) : skus.value.map(sku => defectsOfSku(sku))

  const ask = ({ inspectionOrdersSn, produceOrdersSn, businessId } = form.value) =>
    getRepairSource({
      body: {
        businessItem: source.value.asked,
        businessSn: isInspection.value ? inspectionOrdersSn : produceOrdersSn,
        businessId,
        isQueryCanReworkCount: 1,
      },
    })
  /** Without its data a document is not chosen, so that its picker offers it once more. */
  const choose = latestOnly(
    async (document: Partial<ReturnType<typeof newForm>>) => {
      const own = form.value
      // Whoever keeps what is shown keeps what he has entered, and wants nothing that is still on its way.
      if (own.businessId && document.businessId === own.businessId) return undefined
      const fill = fillUntouched(own)
      const { data } = await ask({ ...own, ...document })
      return { own, fill, document, data }
    },
    answer => {
      // Another kind of document may be wanted since.
      if (answer?.own !== form.value) return
      const { own, fill, document, data } = answer
      const {
        goodsId,
        goodsSn = '',
        supplierId = 0,
        supplierName = '',
        storehouseId = 0,
        storehouseName = '',
      } = data.order
      Object.assign(own, document, { goodsId, goodsSn, supplierId, supplierName })
      fill({ storehouseId, storehouseName })
      takeSkus(data)
      lines.value = freshLines()
    },
  )

  function chooseSource(chosen: ReworkSource) {
    source.value = chosen
    form.value = newForm()
    skus.value = []
    lines.value = []
  }

  /** Since it was stored, pieces may have gone back by other orders. */
  function stillPossible(stored: DefectLine[]) {
    const kept = withinRoom(stored, skus.value)
    const isLowered = kept.some((line, index) => {
      const { canReworkNumber = 0 } = skus.value.find(sku => isSamePair(sku, line)) ?? {}
      return line.number < Number(stored[index]?.number) && canReworkNumber >= 0
    })
    if (isLowered) showToast('次品数量超过可返厂数，已重置为【可返厂数】')
    return kept
  }

  async function open(stored: ReworkDetail) {
    const { order, attachmentList } = stored
    const isByInspection = order.businessItem === REWORK_SOURCE.INSPECTION.stored
    source.value = isByInspection ? REWORK_SOURCE.INSPECTION : REWORK_SOURCE.PRODUCE_ORDER
    draft.value = order.state === REWORK_STATUS.DRAFT ? order : undefined
    const fields = Object.keys(newForm()) as (keyof ReturnType<typeof newForm>)[]
    const kept = Object.fromEntries(fields.map(field => [field, order[field] ?? newForm()[field]]))
    form.value = {
      ...newForm(),
      ...kept,
      businessId: (isByInspection ? order.inspectionOrderId : order.produceOrderId) ?? order.businessId ?? '',
    }
    // Each save brings them anew, so that a copy takes none away from the order that it comes from.
    files.value = copiedFiles(attachmentList)
    // The document may be gone; what was entered is not.
    const answer = await ask().catch(nothingIfRefused)
    takeSkus(answer?.data ?? { ...stored, order: { ...order, goodsId: order.goodsId ?? 0 } })
    lines.value = stillPossible(storedDefects(stored))
  }

  /** A colleague may have sent the same pieces back. What was entered stays, as far as there is so much left. */
  const isSentBack = () =>
    isChangedMeanwhile(
      async () => {
        const own = form.value
        const answer = own.businessId ? await ask().catch(nothingIfRefused) : undefined
        if (!answer || own !== form.value) return
        takeSkus(answer.data)
        lines.value = withinRoom(lines.value, skus.value)
      },
      () => accSum(skus.value.map(({ canReworkNumber }) => canReworkNumber)),
      '可返厂数已改变，请核对后再返厂',
    )

  /** All that can go back of the colours and sizes that have one line or none yet, or nothing. */
  function fill(all: boolean) {
    if (!all) {
      lines.value = lines.value.map(line => ({ ...line, number: 0 }))
      return
    }
    for (const sku of firstOfPairs(skus.value)) {
      const at = { colorId: sku.colorId, sizeId: sku.sizeId }
      const room = Math.max(0, sku.canReworkNumber ?? 0)
      if (linesAt(lines.value, at).length > 1) continue
      lines.value = writeCount(lines.value as DefectLine[], at, room, () => defectsOfSku(sku, room))
    }
  }

  const exceedsDefects = () =>
    defectRows(skus.value, lines.value).some(
      ({ number, defectiveNumber }) => defectiveNumber !== undefined && number > defectiveNumber,
    )

  function body(): ReworkSave {
    const { storehouseName: _, supplierName: __, ...fields } = form.value
    return {
      order: {
        ...fields,
        businessTime: keepDateWithNowTime(fields.businessTime),
        businessItem: source.value.stored,
        ...(draft.value && { ordersSn: draft.value.ordersSn }),
      },
      ...reworkLines(lines.value, skus.value, fields.goodsId),
      attachmentList: toFileRecords(files.value),
    }
  }

  return {
    source,
    form,
    draft,
    files,
    skus,
    processes,
    findings,
    lines,
    isInspection,
    chooseSource,
    choose,
    open,
    isSentBack,
    fill,
    exceedsDefects,
    body,
  }
}
