import { ref, shallowRef } from 'vue'
import type { SettlementAccount, Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { copiedFiles, toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { named } from '@/common/lists'
import { fillUntouched } from '@/common/requests/fillUntouched'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { getStoreIn, type StoreInOrder, type StoreInSave } from './storeIns.api'
import { useStoreInLines } from './useStoreInLines'
import { useTargets, type NextTargets } from './useTargets'

export interface StoreInInputs {
  /** A draft, or what a copy is made of. */
  ordersSn?: string
  copyOrder?: boolean
  /** The production order that it is for. */
  selectedOrdersSn?: string
  /** Chosen before the draft was saved, which does not keep it. */
  next?: NextTargets
}

/** In the linked systems a store-in has a warehouse of theirs, else one of ours. */
function storehouseOf(order: StoreInOrder): Storehouse {
  const { INVENTORY, JUSHUITAN, KUAIMAI, OWN } = STOREHOUSE_TYPE
  const { isStorehouseId, jstStorehouseId, kmStorehouseId, storehouseId, storehouseName: name = '' } = order
  if (isStorehouseId) return { id: isStorehouseId, name: order.isStorehouseName ?? name, type: INVENTORY }
  if (jstStorehouseId) return { id: jstStorehouseId, name: order.jstStorehouseName ?? name, type: JUSHUITAN }
  if (kmStorehouseId) return { id: kmStorehouseId, name: order.kmStorehouseName ?? name, type: KUAIMAI }
  return { id: storehouseId, name, type: OWN }
}

/** What production hands over to a warehouse: the pieces of one order, or of several of the same style. */
export function useStoreIn({ ordersSn, copyOrder, selectedOrdersSn, next }: StoreInInputs) {
  const form = ref<{
    storehouse?: Storehouse
    businessTime: number | ''
    planArriveDate: number | ''
    account?: SettlementAccount
    remark: string
  }>({ businessTime: Date.now(), planArriveDate: '', remark: '' })
  const files = ref<UploadItem[]>([])
  /** As the server has it, once it has. */
  const saved = shallowRef<StoreInOrder>()
  const targets = useTargets(() => form.value.storehouse, next)
  const entered = useStoreInLines()
  const { isSeveral, orders, lines, choose } = entered

  /** The warehouse that was there at first, or came with orders. */
  let usual: number | undefined
  /** Orders bring their warehouse with them, if it is the same for all; one more leaves alone what the user has chosen. */
  async function chooseOrders(ordersSns: readonly string[]) {
    const fill = fillUntouched(form.value)
    const { storehouse } = form.value
    const isChosen = isSeveral.value && storehouse !== undefined && storehouse.id !== usual
    await choose(ordersSns)
    const [order] = orders.value
    const isTheirs = orders.value.every(
      one => ordersSns.includes(one.ordersSn) && one.storehouseId === order?.storehouseId,
    )
    if (!isTheirs || !order?.storehouseId || isChosen) return
    const { storehouseId: id, storehouseName: name = '', storehouseType: type } = order
    fill({ storehouse: { id, name, type } })
    usual = id
  }

  const find = async (sn = '') => (await getStoreIn({ query: { ordersSn: sn } })).data
  const { opened, mayOverwrite } = useOverwriting('入库单', () => find(ordersSn), draftOf)

  async function load() {
    if (selectedOrdersSn) return chooseOrders([selectedOrdersSn])
    if (!ordersSn) {
      const defaults = useDefaultConfigStore()
      const [storehouse, account] = await Promise.all([
        defaults.GET_DEFAULT_STOREHOUSE(),
        defaults.GET_DEFAULT_ACCOUNT(),
      ])
      // The last one may be closed by now, or a factory that material was sent to.
      if (storehouse.id && storehouse.state !== 0 && !storehouse.isVirtualStorehouse)
        form.value.storehouse = storehouse
      usual = storehouse.id
      if (account.id) form.value.account = account
      return undefined
    }
    const data = await find(ordersSn)
    if (!copyOrder) opened(data)
    const { order, orderGoodsList, attachmentList } = data
    saved.value = copyOrder ? undefined : order
    form.value = {
      storehouse: storehouseOf(order),
      businessTime: order.businessTime,
      planArriveDate: order.planArriveDate ?? '',
      account: named(order.accountId, order.accountName),
      remark: order.remark ?? '',
    }
    files.value = copyOrder ? copiedFiles(attachmentList) : (attachmentList ?? [])
    return choose(
      [order.produceOrdersSn],
      new Map(orderGoodsList.map(({ skuId, number }) => [skuId, number])),
    )
  }

  function bodyOf(ordersSn: string): StoreInSave {
    const { storehouse, businessTime, planArriveDate, account, remark } = form.value
    const number = saved.value && { ordersSn: saved.value.ordersSn }
    const own = lines.value.filter(line => line.ordersSn === ordersSn)
    return {
      order: {
        produceOrdersSn: ordersSn,
        storehouseId: storehouse?.id ?? 0,
        businessTime: keepDateWithNowTime(businessTime || Date.now()),
        planArriveDate: planArriveDate ? keepDateWithNowTime(planArriveDate) : undefined,
        remark,
        accountId: account?.id ?? 0,
        ...number,
      },
      ...targets.body(),
      ...(!isSeveral.value && { isAllStoreOut: 0 as const }),
      orderGoodsList: own
        .filter(line => !isSeveral.value || line.number > 0)
        .map(({ skuId, goodsId, number: pieces }) => ({ skuId, goodsId, number: pieces, ...number })),
      attachmentList: toFileRecords(files.value, number),
    }
  }

  return {
    form,
    files,
    saved,
    targets,
    load,
    mayOverwrite,
    ...entered,
    chooseOrders,
    bodies: () => orders.value.map(({ ordersSn }) => bodyOf(ordersSn)),
  }
}

export type StoreInEntry = ReturnType<typeof useStoreIn>
