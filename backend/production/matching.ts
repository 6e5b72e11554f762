/*
 * Decides which order rows fit a list query. Plain fields are compared through fits, some texts by
 * a part of them, times by a range, and the rest by a table of tests named after the query fields.
 * A row must meet every condition that was given, and a missing one asks nothing. Some tests look
 * beyond the row, in the books, the stored order or the tickets.
 */
import type { OrderListQuery } from '@/areas/production/record/orders.api'
import type { ProduceOrderRow } from '@/areas/production/record/produceOrder'
import { figures } from '../books/books'
import { between, fits, search } from '../collection'
import { hasBundle } from '../ticket/tickets'
import { isAble, issuingOf } from './issuing'
import { orders, type StoredOrder } from './orders'

/**
 * The row type for the list does not tell of feeState, which two of the tests need.
 */
type Row = ProduceOrderRow & Pick<StoredOrder, 'feeState'>

/** Conditions that name a field of the order. */
const FIELDS = [
  ...(['ordersSn', 'state', 'goodsId', 'type', 'orderType', 'supplierId', 'storehouseId'] as const),
  ...([
    'followerId',
    'patternDesignerId',
    'pmcUserId',
    'purchaseUserId',
    'departmentId',
    'handlerId',
  ] as const),
]
/**
 * These match if the text contains what was asked, and an empty wish lets each row pass.
 */
const TEXTS = ['outerOrdersSn', 'lastProcess', 'remark'] as const

/** Of so many pieces: 1 none, 2 some, 3 all. */
const share = (done: number, all: number) => (done ? (done < all ? 2 : 3) : 1)

const isPicked = ({ ordersSn }: Row) => figures.sum('number', { ordersSn, field: 'pickNumber' }) > 0
const contentOf = ({ ordersSn }: Row) => orders.bySn(ordersSn).content
/**
 * The first node in the list whose state is not 2. An order with no such node has no current one
 * and fits no name.
 */
const currentNode = ({ workProcessList = [] }: Row) => workProcessList.find(({ state }) => state !== 2)

/** What the list asks for beyond fields; nothing is wanted where the condition is missing. */
const tests: { [Name in keyof OrderListQuery]?: (row: Row, query: Required<OrderListQuery>) => boolean } = {
  stateList: ({ state }, { stateList }) => stateList.includes(state),
  // An empty list of factories asks nothing, unlike stateList, where an empty list would match no
  // order.
  cooperateFactoryIds: (row, { cooperateFactoryIds: ids }) =>
    !ids.length ||
    (contentOf(row).produceOrderFactories ?? []).some(({ factoryId }) => ids.includes(factoryId)),
  processFeeAuditState: ({ feeState }, { processFeeAuditState }) => feeState === processFeeAuditState,
  // The states are asked for as text here, while feeState is a number.
  processFeeAuditStates: ({ feeState }, { processFeeAuditStates: states }) =>
    !states.length || states.includes(String(feeState)),
  // This condition counts one higher than share: with 60 of 100 pieces cut, share gives 2 and the
  // query has to say 3. For storeInState below the same progress is simply 2. More than was
  // ordered counts as all.
  cutBedState: (row, { cutBedState }) =>
    share(row.sumCutBedNumber, row.sumNumber) + 1 === Number(cutBedState),
  storeInState: (row, { storeInState }) =>
    share(row.sumStoreInNumber, row.sumNumber) === Number(storeInState),
  // The query says 2 for picked and 1 for not picked.
  isPicked: (row, { isPicked: wanted }) => (isPicked(row) ? 2 : 1) === wanted,
  // Compares a yes or no with 1 or 0.
  isCutBed: (row, { isCutBed }) => Number(row.isCutBed) === isCutBed,
  bedNumber: ({ bedNumbers = [] }, query) =>
    bedNumbers.some(({ bedNumber }) => bedNumber === query.bedNumber),
  currentWorkProcessName: (row, query) => currentNode(row)?.workProcessName === query.currentWorkProcessName,
  materialId: (row, query) => contentOf(row).materialList.some(line => line.materialId === query.materialId),
  // An order without a delivery time is never late; without the first check, null would become 0
  // and count as long overdue.
  timeOutDeliveryTime: ({ deliveryTime }, { timeOutDeliveryTime }) =>
    Boolean(deliveryTime) && Number(deliveryTime) < timeOutDeliveryTime,
  isWaitIssue: row => issuingOf(row).length > 0,
  isAbleIssue: row => issuingOf(row).some(isAble),
  // State and material must meet in the same line. Two lines that each fulfil one of them do not
  // make a match.
  issueState: (row, { issueState, materialId }) =>
    issuingOf(row).some(
      line => line.issueState === issueState && (materialId === undefined || line.materialId === materialId),
    ),
  bundleSn: ({ ordersSn }, { bundleSn }) => hasBundle(ordersSn, bundleSn),
}

export function matching(rows: Row[], query: OrderListQuery) {
  const { searchKey, deliveryTimeBegin, deliveryTimeEnd, businessTimeBegin, businessTimeEnd } = query
  // Keeps just the tests whose condition was given, which is why the query can be passed to them
  // as Required. The test of issueState still has to allow for a missing materialId, as that is a
  // second condition.
  const asked = Object.entries(tests).filter(([name]) => query[name as keyof OrderListQuery] !== undefined)
  const found = search(rows, searchKey, 'goodsName', 'goodsSn', 'ordersSn', 'produceBatchSn', 'remark')
  // The comparisons within the row come first, so that tests which look things up elsewhere are
  // spared the rows that have failed already.
  return found.filter(
    row =>
      fits(row, query, ...FIELDS) &&
      TEXTS.every(field => !query[field] || row[field]?.includes(query[field])) &&
      asked.every(([, test]) => test(row, query as Required<OrderListQuery>)) &&
      between(Number(row.deliveryTime), deliveryTimeBegin, deliveryTimeEnd) &&
      between(row.businessTime, businessTimeBegin, businessTimeEnd),
  )
}
