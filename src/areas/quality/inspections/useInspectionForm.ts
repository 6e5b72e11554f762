import { computed, ref, shallowRef } from 'vue'
import { showToast } from 'vant'
import { nothingIfRefused } from '@/api/refusal'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { counter, firstOfPairs, hasPair, isSamePair, roomFor } from '../results/counts'
import {
  CHECK_IN,
  INSPECTED,
  type InspectionDetail,
  type InspectionSave,
  type InspectionSource,
} from './inspection'
import { isBad } from '../results/qualityLine'
import { useChosenDocument } from '../results/useChosenDocument'
import {
  copiedLine,
  isCounted,
  lineOf,
  newInspectionLine,
  presetLines,
  storedLine,
  type InspectionLine,
} from './inspectionLines'
import { getInspectionSource } from './inspections.api'

const LIMIT_TITLES: Record<number, string> = {
  [INSPECTED.PRODUCE_ORDER]: '裁床数',
  [INSPECTED.STORE_IN]: '入库数',
  [INSPECTED.RECOVERY]: '回收数',
  [INSPECTED.OUTWARD_ORDER]: '回收数',
}

/** What is inspected, and what was found. */
export function useInspectionForm() {
  const { chosen, goods, isChosen, choose, take, style } = useChosenDocument(load, () => {
    source.value = undefined
    lines.value = []
  })
  const form = ref({
    ordersSn: '',
    type: 1,
    rounds: 1,
    businessTime: Date.now() as number | Date,
    remark: '',
  })
  const files = ref<UploadItem[]>([])
  const mode = ref<number>(CHECK_IN.BY_HAND)
  const lines = ref<InspectionLine[]>([])

  const source = shallowRef<InspectionSource>()
  const processes = computed(() => source.value?.workProcessList ?? [])
  /** Of each colour and size the first line says how many there are; bundles are counted together. */
  const skus = computed(() => {
    const { orderGoodsList = [], ticketOrderGoodsList = [] } = source.value ?? {}
    if (mode.value === CHECK_IN.BY_HAND)
      return orderGoodsList.map(sku => ({ ...sku, limit: sku.skuNumber ?? undefined }))
    const cut = counter(
      ticketOrderGoodsList.map(sku => ({ ...sku, number: sku.ticketBusinessSnNumber ?? 0 })),
    )
    return ticketOrderGoodsList.map(sku => ({
      ...sku,
      limit: cut({ colorId: sku.colorId, sizeId: sku.sizeId }),
    }))
  })
  const limitTitle = computed(() => LIMIT_TITLES[chosen.value.businessItem] ?? '原单据数')
  const ownTicket = computed(() =>
    chosen.value.businessItem === INSPECTED.TICKET ? chosen.value.businessSn : '',
  )

  /** It has been chosen, and its colours and sizes are on their way. */
  const isComing = computed(() => isChosen.value && !source.value)

  /** With new lines, unless those of a stored inspection are shown. */
  async function load(keepsLines = false, newMode?: number) {
    const own = chosen.value
    const { businessItem, businessId } = own
    const businessSn = businessItem === INSPECTED.GOODS ? (goods.value?.goodsSn ?? '') : own.businessSn
    const { data } = await getInspectionSource({ query: { businessItem, businessId, businessSn } })
    // Something else may have been chosen since.
    if (own !== chosen.value) return
    mode.value = newMode ?? mode.value
    source.value = data
    goods.value = data.order
    if (!keepsLines) lines.value = presetLines(skus.value, mode.value, ownTicket.value)
  }

  /** Another way to enter results begins anew; until that can begin, nothing that was entered is lost. */
  async function turnTo(newMode: number) {
    if (source.value) await load(false, newMode)
    else mode.value = newMode
  }

  function chooseItem(businessItem: number) {
    mode.value = CHECK_IN.BY_HAND
    return choose({ businessItem })
  }

  /** A draft goes on; of a copy only what it says is taken over. */
  async function open({ order, orderGoodsList, attachmentList }: InspectionDetail, isCopy: boolean) {
    const { businessItem, businessSn, businessId, produceBatchSn, ordersSn } = order
    const { type, rounds, businessTime, remark } = order
    chosen.value = { businessItem, businessSn, businessId, produceBatchSn }
    goods.value = order.goodsId ? order : undefined
    form.value = { ordersSn: isCopy ? '' : ordersSn, type, rounds, businessTime, remark }
    files.value = isCopy ? copiedFiles(attachmentList) : (attachmentList ?? [])
    mode.value = order.reportType
    lines.value = orderGoodsList.map(line => lineOf(isCopy ? copiedLine(line) : line, ownTicket.value))
    // What was inspected may be gone, such as the ticket of a deleted cut; what was found is not.
    await load(true).catch(nothingIfRefused)
    source.value ??= { order, orderGoodsList, ticketOrderGoodsList: orderGoodsList }
  }

  const make = (fields?: Partial<InspectionLine>) =>
    newInspectionLine({ ticketSn: ownTicket.value, ...fields })

  /**
   * All lines of a colour and size together are at most what there is; the one that was changed gives way. Nobody pays
   * for good pieces, nor when they turn out bad after all.
   */
  function limit(line: InspectionLine) {
    if (!isBad(line)) Object.assign(line, { deductSalary: 0, charged: [], chargedWorkers: {} })
    const most = firstOfPairs(skus.value).find(sku => isSamePair(sku, line))?.limit
    if (most === undefined || !hasPair(line)) return
    if (counter(lines.value)({ colorId: line.colorId, sizeId: line.sizeId }) <= most) return
    showToast(`合计数不能超过${limitTitle.value}`)
    line.number = roomFor(lines.value, line, most)
  }

  function remove(index: number) {
    lines.value = lines.value.toSpliced(index, 1)
    if (!lines.value.length && mode.value === CHECK_IN.BY_HAND) lines.value = [make()]
  }

  function body(): InspectionSave {
    const { businessItem, businessId, businessSn } = chosen.value
    const { goodsId = 0, goodsSn = '' } = goods.value ?? {}
    const { ordersSn, ...fields } = form.value
    const isGoods = businessItem === INSPECTED.GOODS
    return {
      order: {
        ...fields,
        ...(ordersSn && { ordersSn }),
        businessItem,
        businessId: isGoods ? goodsId : businessId,
        businessSn: isGoods ? goodsSn : businessSn,
        goodsId,
        reportType: mode.value,
      },
      orderGoodsList: lines.value
        .filter(isCounted)
        .map(line => storedLine(line, skus.value, processes.value, goodsId)),
      attachmentList: toFileRecords(files.value),
    }
  }

  return {
    chosen,
    goods,
    form,
    files,
    mode,
    lines,
    skus,
    processes,
    limitTitle,
    isChosen,
    isComing,
    turnTo,
    choose,
    take,
    style,
    chooseItem,
    open,
    make,
    limit,
    remove,
    body,
  }
}

export type InspectionForm = ReturnType<typeof useInspectionForm>
