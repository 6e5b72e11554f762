import { computed, onScopeDispose, ref } from 'vue'
import { queryStorehouseList, type Storehouse } from '@/api/defaults.api'
import { AWAITED, orNothing } from '@/api/orNothing'
import { stillOffered } from '@/api/stillOffered'
import { storehouseNow } from '@/areas/basedata'
import { selectMaterialStoredList } from '@/areas/material'
import { accSum } from '@/common/decimals'
import { fillUntouched } from '@/common/requests/fillUntouched'
import { ORDERSTATE } from '@/common/states/documentStates'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'
import type { DocumentStart } from '../lines/documentStart'
import { tellReplaced } from '../lines/tellReplaced'
import { useLinkChoice } from '../lines/useLinkChoice'
import { useSkuFigures } from '../lines/useSkuFigures'
import { getPickOrder } from './picking.api'
import type { PickingKind } from './pickingKinds'
import type { PickingEntryLine } from './pickingLines'
import { newOrder, openedOrder, type CopiedPicking, type LinkedDocument } from './pickingOrder'
import { usePickingLines } from './usePickingLines'

/** The warehouse that the company picks from, else the one that was used last. */
async function usualStorehouse() {
  const { isByCuttingBedComputeGet, materialStorehouseName: id } = useUserStore().switches
  if (!isByCuttingBedComputeGet || !id) return useDefaultConfigStore().GET_OWN_STOREHOUSE()
  const call = { ...AWAITED, body: { state: 1, id }, query: { page: 1, limit: 1 } }
  return (await orNothing(queryStorehouseList, call))?.list[0]
}

/** A picking or a return, as it is entered and as it is kept. */
export function usePicking(kind: PickingKind, start: DocumentStart<CopiedPicking>) {
  const { isPicking } = kind
  const order = ref(newOrder())
  const entry = usePickingLines(isPicking)
  /** Of a return: what it gives back, and where, follows from its picking. */
  const isFixed = ref(false)
  /** Of a return: production may have something left. */
  const hasSurplus = ref(false)

  const readonly = computed(() => order.value.state > ORDERSTATE.DRAFT)
  const storehouseId = computed(() => order.value.storehouse?.id ?? 0)
  const {
    figures: stocks,
    refresh: refreshStocks,
    settled,
  } = useSkuFigures(
    () => {
      const materialSkuIds = entry.lines.value.map(({ materialSkuId }) => materialSkuId)
      if (readonly.value || !storehouseId.value || !materialSkuIds.length) return undefined
      return { materialSkuIds, storehouseId: storehouseId.value }
    },
    body => selectMaterialStoredList({ body, hideLoading: true }),
  )
  const stockOf = ({ materialSkuId }: PickingEntryLine) =>
    stocks.value.get(materialSkuId)?.storehouseAvailableNumber
  const isShort = (line: PickingEntryLine) =>
    isPicking &&
    !readonly.value &&
    !useUserStore().switches.isAllowedNegativePick &&
    line.number > Math.max(0, stockOf(line) ?? 0)

  let isLeft = false
  onScopeDispose(() => (isLeft = true))
  /** Late lines are not announced on the screen that came after. */
  function fill() {
    if (!isLeft) entry.fill()
  }

  const find = async (ordersSn: string) => (await getPickOrder({ query: { ordersSn } })).data
  const { opened, mayOverwrite } = useOverwriting(`${kind.noun}单`, () => find(order.value.ordersSn), draftOf)

  async function open(ordersSn: string) {
    const data = opened(await find(ordersSn))
    const { businessSn, state, produceBatchSn, produceOrdersSn } = data.order
    const isDraft = state === ORDERSTATE.DRAFT
    await entry.open(data.orderMaterialList, isDraft ? businessSn : undefined)
    order.value = openedOrder(data.order, data.attachmentList)
    isFixed.value = !isPicking && isDraft && Boolean(businessSn)
    hasSurplus.value = Boolean(produceBatchSn || produceOrdersSn)
  }

  /** What is given back goes where it was taken from. */
  async function storehouseOf({ ordersSn }: LinkedDocument) {
    const { order: head } = await find(ordersSn)
    return { id: head.storehouseId, name: head.storehouseName }
  }

  /** The lines of a document, and where they are kept. */
  async function ask(link: LinkedDocument, storehouse?: Storehouse) {
    const fill = fillUntouched(order.value)
    const place = isPicking ? storehouse : await storehouseOf(link)
    return { link, place, fill, lines: await entry.needed(link.ordersSn) }
  }
  function follow({ link, place, fill, lines }: Awaited<ReturnType<typeof ask>>) {
    entry.begin(lines)
    if (!isPicking) order.value.storehouse = place
    else if (place) fill({ storehouse: place })
    order.value.link = link
  }

  /** Another production order or picking, or none. */
  const choice = useLinkChoice(
    () => order.value.link,
    async (link?: LinkedDocument, storehouse?: Storehouse) => link && ask(link, storehouse),
    async found => {
      const hadLines = entry.lines.value.length > 0
      if (found) follow(found)
      else order.value.link = undefined
      isFixed.value = !isPicking && Boolean(found)
      hasSurplus.value = Boolean(found?.link.produceBatchSn || found?.link.goodsSn)
      if (!found || isLeft) return
      if (hadLines) await tellReplaced()
      fill()
    },
  )

  async function copy(copied: CopiedPicking) {
    const now = isPicking ? {} : { storehouse: storehouseNow }
    const { lines, link, ...head } = await stillOffered(copied, now)
    entry.begin(link ? await entry.needed(link.ordersSn) : lines)
    Object.assign(order.value, head, { link })
    if (link) fill()
  }

  async function begin() {
    order.value.storehouse = await usualStorehouse()
    if (!start.link) return
    follow(await ask(start.link, start.storehouse))
    fill()
  }

  async function load() {
    const ordersSn = order.value.ordersSn || start.ordersSn
    if (ordersSn) await open(ordersSn)
    else if (start.copied) await copy(start.copied)
    else await begin()
    await settled()
  }

  return {
    order,
    entry,
    stockOf,
    refreshStocks,
    storehouseId,
    isShort,
    isFixed,
    hasSurplus,
    readonly,
    load,
    mayOverwrite,
    ...choice,
    total: computed(() => accSum(entry.shown.value.map(({ number }) => number))),
  }
}

export type OpenPicking = ReturnType<typeof usePicking>
