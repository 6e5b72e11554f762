import { computed, ref, shallowRef } from 'vue'
import { nothingIfRefused } from '@/api/refusal'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { isMovedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { useUserStore } from '@/store/user'
import { firstOfPairs } from '../results/counts'
import { skuOf } from '../results/qualityLine'
import { useChosenDocument } from '../results/useChosenDocument'
import { ORDER_TYPE, REPAIR_ORDER_STATUS, type RepairDetail, type RepairSave } from './repair'
import {
  newRepairLine,
  repairSource,
  repairTickets,
  storedLines,
  takenFromSku,
  type RepairLine,
  type RepairSku,
} from './repairLines'
import { getRepairSource } from './repairs.api'

/** What is to be repaired, and by whom. */
export function useRepairForm(workProcessId?: number) {
  const { chosen, goods, isChosen, choose, take, style } = useChosenDocument(load, () => {
    skus.value = []
    lines.value = []
  })
  const form = ref({
    /** Of a draft. */
    ordersSn: '',
    deliveryTime: Date.now() as number | Date,
    businessTime: Date.now() as number | Date,
    remark: '',
  })
  const files = ref<UploadItem[]>([])
  const skus = shallowRef<RepairSku[]>([])
  const lines = ref<RepairLine[]>([])

  /** Whoever scanned tickets one by one has said how many pieces there are, and of what. */
  const isByTickets = computed(
    () => chosen.value.businessItem === ORDER_TYPE.GOODS_INSPECT && Boolean(lines.value[0]?.ticketSn),
  )

  /** With new lines, unless those of a stored repair are shown. */
  async function load(keepsLines = false) {
    const own = chosen.value
    const { businessItem, businessSn, businessId } = own
    const isGoods = businessItem === ORDER_TYPE.GOODS
    const { data } = await getRepairSource({
      body: {
        businessItem,
        businessSn: isGoods ? (goods.value?.goodsSn ?? '') : businessSn,
        businessId: isGoods ? (goods.value?.goodsId ?? 0) : businessId,
        ...(workProcessId && { workProcessId }),
      },
    })
    // Something else may have been chosen since.
    if (own !== chosen.value) return
    const source = repairSource(data, businessItem)
    goods.value = data.order
    skus.value = source.skus
    if (!keepsLines) lines.value = source.lines
  }

  /** A draft goes on, anything else is taken over into a new order. */
  async function open(repair: RepairDetail) {
    const { order, attachmentList } = repair
    const { businessItem, businessSn, businessId, produceBatchSn, deliveryTime, businessTime, remark } = order
    const isDraft = order.state === REPAIR_ORDER_STATUS.DRAFT
    chosen.value = { businessItem, businessSn, businessId, produceBatchSn }
    goods.value = order
    form.value = {
      ordersSn: isDraft ? order.ordersSn : '',
      deliveryTime,
      businessTime,
      remark,
    }
    const filesOf = (files?: UploadItem[] | null) => (isDraft ? (files ?? []) : copiedFiles(files))
    files.value = filesOf(attachmentList)
    lines.value = storedLines(repair).map(line => ({ ...line, attachmentList: filesOf(line.attachmentList) }))
    // The document may be gone, such as the ticket of a deleted cut; what was entered is not.
    await load(true).catch(nothingIfRefused)
    if (!skus.value.length) skus.value = firstOfPairs(lines.value)
  }

  const waiting = () => accSum(skus.value.map(({ repairNoFinishNumber }) => repairNoFinishNumber))
  /** A colleague may have given out the defects of the same inspection: they would be mended, and paid, twice. */
  const isGivenOut = async () =>
    isChosen.value &&
    chosen.value.businessItem === ORDER_TYPE.GOODS_INSPECT &&
    isMovedMeanwhile(() => load(true).catch(nothingIfRefused), waiting, '返修')

  const make = (after?: RepairLine) =>
    newRepairLine(after?.options ?? [], { inspectionDtId: after?.inspectionDtId })
  const makeFor = ({ options, found, ...sku }: RepairSku, number: number) =>
    newRepairLine(options, { ...skuOf(sku), ...found?.[0], number })
  /** Another colour or size is another SKU, which the document may not have; whatever else is changed, it stays. */
  const follow = (line: RepairLine, field: string) =>
    (field === 'colorName' || field === 'sizeName') && Object.assign(line, takenFromSku(skus.value, line))
  const remove = (index: number) => (lines.value = lines.value.toSpliced(index, 1))

  function body(): RepairSave {
    const { businessItem, businessSn, businessId } = chosen.value
    const { goodsId = 0, goodsSn = '' } = goods.value ?? {}
    const { ordersSn, ...fields } = form.value
    const isGoods = businessItem === ORDER_TYPE.GOODS
    return {
      order: {
        ...fields,
        businessItem,
        businessId: isGoods ? goodsId : businessId,
        businessSn: isGoods ? goodsSn : businessSn,
        goodsId,
        ...(ordersSn && { ordersSn }),
        ...(ordersSn && businessItem === ORDER_TYPE.GOODS_INSPECT && { inspectionOrdersSn: businessSn }),
      },
      orderGoodsList: repairTickets(lines.value, {
        userId: useUserStore().userLoginInfo.id ?? 0,
        goodsId,
        ticketSn: businessItem === ORDER_TYPE.TICKET ? businessSn : undefined,
      }),
      attachmentList: toFileRecords(files.value),
    }
  }

  return {
    chosen,
    goods,
    form,
    files,
    skus,
    lines,
    isChosen,
    isByTickets,
    choose,
    take,
    style,
    open,
    isGivenOut,
    make,
    makeFor,
    follow,
    remove,
    body,
  }
}

export type RepairForm = ReturnType<typeof useRepairForm>
