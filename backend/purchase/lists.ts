/*
 * Answers the list of purchases and the list of purchase groups with one shared procedure. Both
 * are first brought into the same shape, a head with its state and its member purchases, and a
 * single purchase is its own only member. The procedure then filters by the general conditions,
 * builds rows, searches them, counts for the tabs, narrows to the chosen tab, sorts and pages.
 * Quantities and states are worked out anew from deliveries and material books on each request.
 */
import {
  queryPurchaseGroups,
  queryPurchases,
  type PurchaseCounts,
  type PurchaseQuery,
  type PurchaseRow,
} from '@/areas/purchase/lists/purchaseList.api'
import { PURCHASE_STATE } from '@/areas/purchase/states'
import { endOfDay, startOfDay } from '@/common/dates'
import { accSum } from '@/common/decimals'
import type { Paging } from '@/api/reply'
import { materialRecords } from '../books/books'
import { DRAFT } from '../books/Documents'
import { counted } from '../books/lines'
import { between, fits, newestFirst, page, search } from '../collection'
import { materials } from '../material/materials'
import { orders } from '../production/orders'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import { inHisUnits, sentOf } from './deliveries'
import { groups, produceSnsOf, purchases, purchasesOf, type Group, type Purchase } from './orders'
import { deliveryStateOf, groupState, relations, stateOf } from './rows'

const { WAITING, PART, IN_APPROVAL } = PURCHASE_STATE

/** A purchase, or a group of them, with what its rows and conditions are made of. */
interface Listed {
  head: Readonly<Purchase | Group>
  /**
   * The worked-out state and not the stored one of the head: stateOf gives it for a purchase,
   * groupState for a group.
   */
  state: number
  members: readonly Readonly<Purchase>[]
}

/** What he has sent, in his own units. */
function sentNumber({ ordersSn, materialPurchaseDetailDTOList: lines }: Readonly<Purchase>) {
  const numbers = [...sentOf(ordersSn)].map(([skuId, number]) => {
    const line = lines.find(({ materialSkuId }) => materialSkuId === skuId)
    return line ? inHisUnits(number, line) : 0
  })
  return accSum(numbers)
}

/**
 * A null counts as 0, so null and 5 give 5. A list that is empty or holds nothing but nulls ends
 * at 0 and is turned into null, which lets the caller fall back on another time.
 */
const latest = (times: (number | null | undefined)[]) => Math.max(0, ...times.map(Number)) || null

/**
 * Quantities are added over all members, while the time shown is the latest among them. The sets
 * keep a supplier or a production order shared by several members from appearing twice.
 */
function rowOf({ head, state, members }: Listed): PurchaseRow {
  const sum = (numberOf: (purchase: Readonly<Purchase>) => number) => accSum(members.map(numberOf))
  const names = new Set(members.map(({ supplierId }) => suppliers.find(supplierId)?.supplierName ?? ''))
  return {
    id: head.id,
    ordersSn: head.ordersSn,
    state,
    expectTime: latest(members.map(({ expectTime }) => expectTime)),
    businessTime: latest(members.map(({ businessTime }) => businessTime)) ?? head.createTime,
    purchaseUnitNumber: sum(({ materialPurchaseDetailDTOList: lines }) =>
      accSum(lines.map(line => line.purchaseUnitNumber)),
    ),
    purchaseDeliverNumber: sum(sentNumber),
    purchaseStoreInNumber: sum(({ ordersSn }) => accSum(materialRecords.progress(ordersSn).in.map(counted))),
    supplierNameSet: [...names],
    materialPurchaseProduceRelationDTOList: relations([...new Set(members.flatMap(produceSnsOf))]),
  }
}

/**
 * A number has to be that of the head, so a group is not found here by the number of a member. All
 * other conditions must be met by one and the same member: a group with one purchase from the
 * wanted supplier and another for the wanted storehouse does not match. A group without members
 * never matches.
 */
function isWanted({ head, members }: Listed, query: PurchaseQuery) {
  const { goodsId, remark = '' } = query
  if (query.ordersSn && query.ordersSn !== head.ordersSn) return false
  return members.some(
    purchase =>
      fits(purchase, query, 'supplierId', 'storehouseId', 'handlerId') &&
      purchase.remark.includes(remark) &&
      between(purchase.businessTime, query.businessTimeBegin, query.businessTimeEnd) &&
      between(purchase.expectTime ?? 0, query.expectTimeBegin, query.expectTimeEnd) &&
      (!goodsId || produceSnsOf(purchase).some(ordersSn => orders.where({ ordersSn, goodsId }).length)),
  )
}

/** Whether something of it is expected in that time, and not there yet. */
const isAwaited = ({ members }: Listed, begin: number, end: number) =>
  members.some(purchase => {
    const { expectTime } = purchase
    const state = stateOf(purchase)
    return (state === WAITING || state === PART) && expectTime && expectTime >= begin && expectTime <= end
  })

/**
 * A condition that is missing or empty lets everything through. The overdue range starts at 1, and
 * as its end counts as inside, 1 is taken off to leave out the given moment itself.
 */
function isOfTab(listed: Listed, query: PurchaseQuery) {
  const { state, stateSet, deliverStateSet, todayExpectTimeBegin, todayExpectTimeEnd, timeoutExpectTime } =
    query
  return (
    (!state || state === listed.state) &&
    (!stateSet?.length || stateSet.includes(listed.state)) &&
    (!deliverStateSet.length ||
      listed.members.some(purchase => deliverStateSet.includes(deliveryStateOf(purchase) ?? 0))) &&
    (!todayExpectTimeBegin || isAwaited(listed, todayExpectTimeBegin, todayExpectTimeEnd ?? 0)) &&
    (!timeoutExpectTime || isAwaited(listed, 1, timeoutExpectTime - 1))
  )
}

/**
 * The numbers of the members are included, so the search finds a group by any purchase in it,
 * although the exact number condition does not. Materials are gathered by id first, so one bought
 * in several colours is named once.
 */
function words(row: PurchaseRow, { members }: Listed) {
  const bought = new Set(
    members.flatMap(purchase => purchase.materialPurchaseDetailDTOList.map(({ materialId }) => materialId)),
  )
  return [
    row.ordersSn,
    ...members.map(({ ordersSn }) => ordersSn),
    ...(row.supplierNameSet ?? []),
    ...(row.materialPurchaseProduceRelationDTOList ?? []).flatMap(link => Object.values(link)),
    ...[...bought].flatMap(id => [materials.find(id)?.name, materials.find(id)?.sn]),
  ].join(' ')
}

function answer(all: Listed[], query: PurchaseQuery, paging: Paging) {
  const found = search(
    all
      .filter(listed => isWanted(listed, query))
      .map(listed => {
        const row = rowOf(listed)
        return { listed, row, words: words(row, listed) }
      }),
    query.searchKey,
    'words',
  )
  const today = { begin: startOfDay(Date.now()), end: endOfDay(Date.now()) }
  // Counts are taken from what the conditions and the search have found, before the tab narrows
  // it. Choosing a tab therefore leaves the numbers on the other tabs as they were.
  const count = (isCounted: (listed: Listed) => boolean) =>
    found.filter(({ listed }) => isCounted(listed)).length
  const counts: PurchaseCounts = {
    todayOrderCount: count(listed => isAwaited(listed, today.begin, today.end)),
    timeoutOrderCount: count(listed => isAwaited(listed, 1, today.begin - 1)),
    waitAuditCount: count(({ state }) => state === IN_APPROVAL),
  }
  // Paging comes last, so the counts cover all pages and not just the one returned.
  const rows = found
    .filter(({ listed }) => isOfTab(listed, query))
    .map(({ row }) => row)
    .toSorted(newestFirst)
  return page(rows, paging, counts)
}

/** What is still written as a group is changed as one. */
const isOfItsOwn = ({ groupOrdersSn, state }: Readonly<Purchase>) => !groupOrdersSn || state !== DRAFT

// A draft belonging to a group is left to the group list. Once its state is no longer draft, it
// shows up here as well.
serve(queryPurchases, ({ body, query }) => {
  const all = purchases.all().filter(isOfItsOwn)
  return answer(
    all.map(head => ({ head, state: stateOf(head), members: [head] })),
    body,
    query,
  )
})
serve(queryPurchaseGroups, ({ body, query }) =>
  answer(
    groups.all().map(head => ({ head, state: groupState(head), members: purchasesOf(head.ordersSn) })),
    body,
    query,
  ),
)
