import { showToast } from 'vant'
import { computed, ref, shallowReactive, shallowRef, watch } from 'vue'
import type { SettlementAccount, Storehouse } from '@/api/defaults.api'
import { nothingIfRefused } from '@/api/refusal'
import { stillOffered } from '@/api/stillOffered'
import { storehouseNow } from '@/areas/basedata'
import { accountNow } from '@/areas/finance'
import { selectMaterialStoredList, type MaterialType } from '@/areas/material'
import { supplierNow } from '@/areas/partner'
import { groupBy } from '@/common/lists'
import { latestOnly } from '@/common/requests/latestOnly'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { useRemembered } from '@/kit/useRemembered'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'
import { inOrder, newPurchase, openedPurchase, type Purchase } from '../order/purchase'
import type { PurchaseRow } from '../order/purchaseRow'
import { useMaterialPlaces } from '../order/useMaterialPlaces'
import { eachOrderOnce } from '../produceRelations'
import {
  getLastAccount,
  getMaterialNeeds,
  getMaterialPurchase,
  getMaterialPurchaseGroup,
  type ProduceRelation,
  type PurchaseGroup,
  type PurchaseOrder,
} from '../purchases.api'
import { applyRule, goesByStock, PURCHASE_COUNT_RULES, shareStock, type CountRule } from './countRules'
import { neededRows, needsBySupplier, refreshNeeds } from './needs'
import { shownPurchases, type ShownPurchase } from './shownPurchases'

/** The purchases on the entry screen: one, or a group with one for each supplier. */
export function usePurchaseEntry(isGroup: boolean, isOpened = false) {
  const config = useDefaultConfigStore()
  const { switches } = useUserStore()
  const places = useMaterialPlaces()

  const purchases = ref<Purchase[]>(isGroup ? [] : [newPurchase()])
  /** The production orders that material is bought for. */
  const links = shallowRef<ProduceRelation[]>([])
  /** The same, once the quantities have followed. */
  const source = shallowRef(links.value)
  /** Where the one production order keeps its material. */
  const orderStore = shallowRef<Storehouse>()
  /** Of the draft: the purchase, or the group. */
  const ordersSn = ref('')
  const lastTypes = useRemembered<Pick<MaterialType, 'id' | 'name'>[]>('MATERIAL_TYPE_PURCHASE', [])
  /** Only what is of these types is kept: a draft or a copy opens with all that it holds. */
  const types = shallowRef(isOpened ? [] : lastTypes.value)
  /** Bought whatever its type: the others of that type are not. */
  const picked = shallowRef<ReadonlySet<PurchaseRow>>(new Set())
  /** What was there when the types were chosen: what they hide of it stays away, though it was picked or typed. */
  let sorted = new WeakSet<PurchaseRow>()
  watch(types, chosen => {
    lastTypes.value = chosen
    picked.value = new Set()
    sorted = new WeakSet(purchases.value.flatMap(({ rows }) => rows))
  })
  const countRule = ref(config.purchaseCountRule.countRule)
  const shown = computed<readonly ShownPurchase[]>(before =>
    shownPurchases(
      purchases.value,
      {
        isGroup,
        countRule: countRule.value,
        withZero: config.showZeroPurchaseNumber || Boolean(ordersSn.value),
        typeIds: types.value.map(({ id }) => id),
        picked: picked.value,
      },
      before,
    ),
  )

  /** Purchases of which nobody knows what their warehouse holds, by their keys. */
  const uncounted = new Set<string>()
  /** Of those, the ones that the rule could therefore not fill. */
  const unfilled = shallowReactive(new Set<string>())

  /** The quantities that the rule has filled in, or may replace: whatever differs from them was typed since. */
  const replaceable = new WeakMap<PurchaseRow, PurchaseRow['purchaseNumber']>()
  const isTyped = (row: PurchaseRow) => row.purchaseNumber !== (replaceable.get(row) ?? 0)
  /** Added by hand, or changed. */
  const isEntered = (row: PurchaseRow) => !row.need || isTyped(row)
  function release(rows: readonly PurchaseRow[]) {
    for (const row of rows) replaceable.set(row, row.purchaseNumber)
  }

  /** What can be typed of a purchase, and of a line beside its quantity. */
  const headOf = (purchase: Purchase) => JSON.stringify({ ...purchase, rows: undefined })
  const termsOf = ({ purchasePrice, horsepowerNumber }: PurchaseRow) =>
    JSON.stringify([purchasePrice, horsepowerNumber])
  /** The same, as the needs have brought it. */
  const begun = new WeakMap<Purchase | PurchaseRow, string>()

  /** Asks what the warehouses hold; whoever wants the quantities to follow applies the rule. */
  async function countStock(counted: readonly Purchase[] = purchases.value) {
    const byStore = groupBy(counted, ({ store }) => store?.id)
    const counts = [...byStore].map(async ([storehouseId, own]) => {
      const skuIds = own.flatMap(({ rows }) => rows.map(row => row.materialSkuId))
      const asked = new Set(skuIds)
      const materialSkuIds = [...asked]
      if (!materialSkuIds.length) return
      // What another warehouse holds is no answer: without one, nothing is known of the stock.
      const data = await selectMaterialStoredList({
        body: { materialSkuIds, storehouseId },
        hideLoading: true,
      }).then(
        reply => reply.data,
        () => undefined,
      )
      const bySku = new Map(data?.map(stock => [stock.materialSkuId, stock]))
      for (const { key, store, rows } of own) {
        // Another warehouse may have been chosen meanwhile.
        if (store?.id !== storehouseId) continue
        // Lines that have come since wait for an answer of their own.
        const counted = rows.filter(row => asked.has(row.materialSkuId))
        if (!data && counted.length) uncounted.add(key)
        if (data && counted.length === rows.length) uncounted.delete(key)
        for (const row of counted) {
          const stock = bySku.get(row.materialSkuId)
          row.storedNumber = stock?.totalAvailableNumber
          row.storehouseAvailableNumber = stock?.storehouseAvailableNumber
        }
      }
    })
    await Promise.all(counts)
  }

  /** Buys by the rule, but for what somebody has typed since. */
  function follow(followed: readonly Purchase[] = purchases.value) {
    // Those that keep their quantities keep their part of the stock, too.
    const kept = purchases.value.filter(({ key }) => !followed.some(one => one.key === key))
    shareStock([...kept, ...followed], countRule.value)
    for (const { key, rows } of followed) {
      const isUnknown = goesByStock(countRule.value) && uncounted.has(key) && rows.some(({ need }) => need)
      if (isUnknown) unfilled.add(key)
      else {
        unfilled.delete(key)
        const own = rows.filter(row => !isTyped(row))
        applyRule(own, countRule.value, places.value)
        release(own)
      }
    }
  }

  async function fill(filled: readonly Purchase[]) {
    await countStock(filled)
    follow(filled)
    source.value = [...links.value]
  }

  /** Once more, where no answer had come. */
  const refill = () => fill(purchases.value.filter(({ key }) => unfilled.has(key)))

  function chooseRule(rule: CountRule) {
    config.purchaseCountRule = { name: rule.name, countRule: rule.countRule }
    countRule.value = rule.countRule
    release(purchases.value.flatMap(({ rows }) => rows))
    follow()
    if (links.value.length) showToast({ message: '已更新数据', duration: 1500 })
  }

  /** Another warehouse gets it: what that holds need not be bought. Other rules leave what was typed. */
  function move(purchase: Purchase) {
    if (goesByStock(countRule.value)) release(purchase.rows)
    return fill([purchase])
  }

  /** Something was picked or scanned. */
  function entered(purchase: Purchase) {
    const rows = purchase.rows.filter(row => isEntered(row) && !sorted.has(row))
    picked.value = new Set([...picked.value, ...rows])
    return countStock([purchase])
  }

  let account: SettlementAccount | undefined
  let usualStore: Storehouse | undefined
  const defaults = () => ({ account, store: orderStore.value ?? usualStore })

  async function takeUsual() {
    const [lastAccount, store] = await Promise.all([
      // Who is refused it chooses one.
      getLastAccount({ hideLoading: true })
        .catch(nothingIfRefused)
        .then(answer => accountNow(answer?.data ?? undefined)),
      config.GET_OWN_STOREHOUSE(),
    ])
    account = lastAccount
    usualStore = store.id ? store : undefined
    for (const purchase of purchases.value) Object.assign(purchase, defaults())
  }

  const snsOf = (relations: readonly ProduceRelation[]) =>
    relations.map(({ produceOrdersSn }) => produceOrdersSn)
  /** Whoever takes the same ones again keeps what he has typed, unless he has deleted all of it. */
  const isLinked = (relations: readonly ProduceRelation[]) =>
    purchases.value.length > 0 && snsOf(relations).join() === snsOf(links.value).join()
  /** What was added by hand is still bought when no production order needs it any more. */
  const staysFor = (relations: readonly ProduceRelation[]) => (row: PurchaseRow) =>
    !isGroup && !relations.length && !row.need
  const needsOf = async (relations: readonly ProduceRelation[]) =>
    relations.length ? (await getMaterialNeeds({ body: snsOf(relations) })).data : []

  /** All that was there goes. Of two choices the later one counts, whichever is answered first. */
  const takeNeeds = latestOnly(
    async (relations: ProduceRelation[]) => {
      const store = purchases.value[0]?.store
      const [place, needs] = await Promise.all([
        storehouseNow(orderStore.value),
        isLinked(relations) ? undefined : needsOf(relations),
      ])
      const bySupplier = isGroup ? needsBySupplier(needs ?? [], switches.isPurchaseQuantityWithLoss) : []
      // Whoever usually sells the material may be disabled by now.
      const groups = await Promise.all(bySupplier.map(own => stillOffered(own, { supplier: supplierNow })))
      return { relations, store, place, needs, groups }
    },
    ({ relations, store, place, needs, groups }) => {
      if (!needs) return
      orderStore.value = place
      links.value = relations
      const [only] = purchases.value
      if (isGroup) {
        purchases.value = groups.map(({ supplier, produceSns, rows }) =>
          newPurchase({
            ...defaults(),
            supplier,
            relations: produceSns.map(produceOrdersSn => ({ produceOrdersSn })),
            rows: inOrder(rows),
          }),
        )
      } else if (only) {
        const needed = neededRows(needs, switches.isPurchaseQuantityWithLoss)
        const rows = inOrder([...only.rows.filter(staysFor(relations)), ...needed])
        Object.assign(only, { relations, rows })
        // A draft or a copy has its own, and another one may have been chosen meanwhile.
        if (!isOpened && only.store === store) only.store = orderStore.value ?? store
      }
      for (const purchase of purchases.value) {
        begun.set(purchase, headOf(purchase))
        for (const row of purchase.rows) begun.set(row, termsOf(row))
      }
    },
  )

  /** Buys what these production orders need. */
  async function link(relations: ProduceRelation[]) {
    await takeNeeds(relations)
    await fill(purchases.value)
  }

  /** A draft or a copy keeps its quantities; only what is known of its lines is renewed. */
  async function renew() {
    // A production order may have been deleted since: its purchase can still be changed, sent and deleted.
    const [needs = []] = await Promise.all([needsOf(links.value).catch(nothingIfRefused), countStock()])
    for (const { rows, supplier } of purchases.value) {
      const supplierId = isGroup ? (supplier?.id ?? 0) : undefined
      refreshNeeds(rows, needs, switches.isPurchaseQuantityWithLoss, supplierId)
    }
  }

  async function takeOver(order: PurchaseOrder | PurchaseGroup, orders: PurchaseOrder[], isCopy: boolean) {
    const now = { supplier: supplierNow, store: storehouseNow, account: accountNow }
    const start = orders.map(one => openedPurchase(one, isCopy))
    purchases.value = isCopy ? await Promise.all(start.map(one => stillOffered(one, now))) : start
    // What was saved was in sight, also what had been picked of other types.
    picked.value = new Set(purchases.value.flatMap(({ rows }) => rows))
    links.value = eachOrderOnce(order.materialPurchaseProduceRelationDTOList)
    if (PURCHASE_COUNT_RULES.some(rule => rule.countRule === order.countRule))
      countRule.value = order.countRule
  }

  async function find(sn: string) {
    const body = { ordersSn: sn }
    const { data } = isGroup ? await getMaterialPurchaseGroup({ body }) : await getMaterialPurchase({ body })
    return data
  }
  const { opened, mayOverwrite } = useOverwriting(
    '采购单',
    () => find(ordersSn.value),
    order => draftOf({ order }),
  )

  async function open(sn: string, isCopy = false) {
    const data = await find(sn)
    if (!isCopy) opened(data)
    await takeOver(data, 'materialPurchaseDTOList' in data ? data.materialPurchaseDTOList : [data], isCopy)
    await renew()
    ordersSn.value = isCopy ? '' : data.ordersSn
    return data
  }

  return {
    isGroup,
    purchases,
    links,
    source,
    orderStore,
    ordersSn,
    types,
    countRule,
    shown,
    takeUsual,
    link,
    /** These production orders would take the place of what somebody has typed. */
    losesTyped(relations: readonly ProduceRelation[]) {
      const stays = staysFor(relations)
      const isChanged = (row: PurchaseRow) => isTyped(row) || (row.need && begun.get(row) !== termsOf(row))
      const isLost = (row: PurchaseRow) => isChanged(row) && !stays(row)
      // Only those of a group are made anew with all that they hold.
      const isWritten = (purchase: Purchase) =>
        purchase.rows.some(isLost) || (isGroup && begun.get(purchase) !== headOf(purchase))
      return !isLinked(relations) && purchases.value.some(isWritten)
    },
    open,
    mayOverwrite,
    isEntered,
    entered,
    isUnfilled: computed(() => purchases.value.some(({ key }) => unfilled.has(key))),
    refill,
    move,
    chooseRule,
  }
}

export type PurchaseEntry = ReturnType<typeof usePurchaseEntry>
