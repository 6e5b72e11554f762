/*
 * Holds one delivery while it is typed in and turns it into the request that books it. `load`
 * fetches the outward order, its earlier deliveries and a storehouse together, then fills in all
 * that is still out unless the user has already counted something. What depends on the order is
 * computed from `outward`. A whole quantity is kept in `whole`, counts by SKU in `quantities` and
 * inspected pieces in `found`; `total`, `lines` and `body` pick the one that applies.
 */
import { computed, ref, shallowRef } from 'vue'
import { RESULT, type InspectionLine } from '@/areas/quality'
import { sentItems, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { accAdd, accSub, accSum } from '@/common/decimals'
import { named } from '@/common/lists'
import type { Quantities } from '@/kit/table/skuQuantities'
import { useEntered } from '@/kit/document/useEntered'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { OUTWARD_TYPE, RECOVER_STATE, withLists, type OutwardDetail, type OutwardMaterial } from '../outward'
import { getOutward } from '../outward.api'
import { travelsWith } from '../outwardProcesses'
import type { OutwardRecover, RecoverSave } from '../recovery'
import { queryOrderRecoveries } from '../recovery.api'
import { foundPieces, goodPieces, skuLines, startingLines } from './foundLines'
import { openPieces } from './openPieces'
import { stillOut } from './returnedMaterials'

/** Material that comes back with the pieces. */
export interface ReturnedMaterial extends OutwardMaterial {
  /**
   * Entered by the user; each `load` cuts it to what is still out of the material.
   */
  recover: number
}

/** One delivery of a factory, while it is entered. */
export function useOutwardReceipt(ordersSn: string) {
  const outward = shallowRef<OutwardDetail>()
  const records = shallowRef<OutwardRecover[]>([])
  const form = ref({
    recoverState: RECOVER_STATE.ENDED as number,
    businessTime: Date.now(),
    remark: '',
    storehouse: undefined as { id: number; name: string } | undefined,
  })
  const files = ref<UploadItem[]>([])
  /** Pieces that wait for their audit count as received. */
  const countsWaiting = ref(true)

  const order = computed(() => outward.value?.order)
  const isWhole = computed(() => order.value?.outwardType === OUTWARD_TYPE.WHOLE)
  /** Only material went out, and so nobody knows how many pieces of the production order are expected. */
  const hasNoPieces = computed(() => !outward.value?.orderGoodsList.length && !order.value?.sumNumber)
  // Without lines of its own, the outward order is measured against the SKUs of the production
  // order.
  const sent = computed(() => {
    const { orderGoodsList = [], produceOrderGoodSkus = [] } = outward.value ?? {}
    return openPieces(
      outward.value?.recoverGoodsList ?? [],
      orderGoodsList.length ? orderGoodsList : produceOrderGoodSkus,
    )
  })
  const processes = computed(() => outward.value?.workProcessList ?? [])
  const takesMaterial = computed(() =>
    processes.value.some(({ isRecoverMaterial }) => isRecoverMaterial === 1),
  )
  const sendsPieces = computed(() => travelsWith(processes.value).goods)

  // With 10 sent, 4 passed and 3 waiting, this is 7 if waiting pieces count and 4 if not.
  const received = computed(() => {
    const { sumRecoverNumber = 0, sumRecoverWaitAuditNumber = 0 } = order.value ?? {}
    return countsWaiting.value ? accAdd(sumRecoverNumber, sumRecoverWaitAuditNumber) : sumRecoverNumber
  })

  const quantities = ref<Quantities>(new Map())
  // An emptied field holds '', which `Number` turns into 0 in `total` and `body`.
  const whole = ref<number | ''>('')
  const materials = ref<ReturnedMaterial[]>([])
  const inspects = ref(0)
  const found = ref<InspectionLine[]>([])

  // What counts as counting: once one of these has been changed by hand, `load` no longer fills
  // the form in anew.
  const counted = useEntered(() => [
    ...[quantities, whole, materials, found].map(({ value }) => value),
    form.value.recoverState,
  ])
  // Kept apart from `counted`, so that a remark, a file or another date does not stop `load` from
  // refreshing the numbers.
  const noted = useEntered(() => [files.value, form.value.remark, form.value.businessTime])

  /** All that is still out. */
  function takeAll() {
    // The quantities do not follow `countsWaiting` by themselves; a switch shows here only when
    // this runs again.
    quantities.value = new Map(
      sent.value.map(sku => [sku.skuId, countsWaiting.value ? sku.open : sku.openWithWaiting]),
    )
    // `||` rather than `??`, because a sum of 0 also has to fall back to the lines: with only
    // material sent and 10 pieces in the production order, 10 - 4 received gives 6.
    const total = order.value?.sumNumber || accSum(sent.value.map(({ number }) => number))
    // More may have come back than was sent, and then 0 is expected rather than a negative number.
    whole.value = Math.max(0, accSub(total, received.value))
    form.value.recoverState = hasNoPieces.value ? RECOVER_STATE.OPEN : RECOVER_STATE.ENDED
  }
  function clear() {
    quantities.value = new Map(sent.value.map(({ skuId }) => [skuId, 0]))
    whole.value = 0
  }

  async function load() {
    if (!ordersSn) return
    // The three requests run side by side, and if one fails nothing of the form has been touched
    // yet.
    const [{ data }, listed, storehouse] = await Promise.all([
      getOutward({ query: { ordersSn } }),
      queryOrderRecoveries({ query: { ordersSn } }),
      form.value.storehouse ?? useDefaultConfigStore().GET_OWN_STOREHOUSE(),
    ])
    outward.value = withLists(data)
    records.value = listed.data
    // Whoever judges or deletes an earlier delivery meanwhile keeps what he has counted of this one.
    const hasCounted = counted.question()
    // The amounts entered are carried over by material SKU even when the counts are kept. This
    // must follow `counted.question()`, since `materials` is among the values that question looks
    // at.
    const returned = new Map(materials.value.map(({ materialSkuId, recover }) => [materialSkuId, recover]))
    materials.value = outward.value.materials.map(material => ({
      ...material,
      recover: Math.min(returned.get(material.materialSkuId) ?? 0, stillOut(material)),
    }))
    if (hasCounted) return
    form.value.storehouse = named(storehouse.id, storehouse.name)
    found.value = startingLines(outward.value.orderGoodsList)
    takeAll()
    // Comes last, so that the numbers just filled in are the starting point and do not pass for
    // the user's own.
    counted.begin()
  }

  /** Shows what others have entered meanwhile. Without that nothing is filled in anew, which nobody would see. */
  async function loadOthers() {
    const { data } = await queryOrderRecoveries({ query: { ordersSn } })
    // Only the number of records is compared; while it is the same, the form stays untouched.
    if (data.length !== records.value.length) await load()
  }

  // A whole quantity has no SKUs to inspect, so the switch has no effect there.
  const isInspected = computed(() => inspects.value === 1 && !isWhole.value)
  // Of inspected pieces only the good ones count, so 10 found with 2 faulty give 8.
  const total = computed(() => {
    if (isInspected.value)
      return accSum(found.value.map(({ type, number }) => (type === RESULT.GOOD ? number : 0)))
    return isWhole.value ? Number(whole.value) : accSum(quantities.value.values())
  })

  const findings = () => foundPieces(found.value, sent.value, processes.value)
  /** Without faults by SKU; nobody has counted a whole by SKU. */
  const lines = () => {
    if (isWhole.value) return []
    return skuLines(isInspected.value ? goodPieces(findings()) : quantities.value, sent.value)
  }

  // `continueReport` is false on the first try and true once the user has accepted an excess.
  // Counts go in as `recoverNumber` for a whole quantity and as `recoverGoodsList` otherwise,
  // never both; material with nothing entered is left out.
  function body(continueReport: boolean): RecoverSave {
    const { recoverState, businessTime, remark, storehouse } = form.value
    return {
      continueReport,
      recoverState,
      recover: {
        recoverState,
        ...(isWhole.value && { recoverNumber: Number(whole.value) }),
        ordersSn,
        remark,
        materialInStorehouseId: storehouse?.id ?? '',
        businessTime: keepDateWithNowTime(businessTime),
      },
      ...(!isWhole.value && {
        recoverGoodsList: lines().map(({ goodsId, skuId, number }) => ({ goodsId, skuId, number })),
      }),
      ...(isInspected.value && {
        isCreateInspectionOrder: true,
        inspectionOrderDts: findings(),
      }),
      materials: materials.value
        .filter(({ recover }) => recover)
        .map(({ materialId, materialSkuId, recover }) => ({ materialId, materialSkuId, number: recover })),
      attachmentList: sentItems(files.value),
    }
  }

  return {
    outward,
    records,
    order,
    form,
    files,
    countsWaiting,
    isWhole,
    hasNoPieces,
    sent,
    takesMaterial,
    sendsPieces,
    received,
    quantities,
    whole,
    materials,
    inspects,
    isInspected,
    found,
    total,
    load,
    loadOthers,
    // Asks about the counts first and about remark, files and date only if those give no question.
    leaveQuestion: () => counted.question() ?? noted.question(),
    takeAll,
    clear,
    lines,
    body,
  }
}
