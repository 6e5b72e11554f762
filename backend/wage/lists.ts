/*
 * Answers the queries on wages: what each worker gets, his pieces by day or month, and the pieces
 * by order or bed. Wages come either from wagesFor, narrowed to what the session may see, or
 * straight from the books by the number of an entry; they are then grouped and summed. Monthly
 * items join in wageOf only, so the figures on piecework leave them out. Nothing is stored here.
 */
import {
  getSettlementDetailByUser,
  queryPieceworkDetailList,
  queryPieceworkDetailListByUser,
  querySettlementListByMonth,
  querySettlementListByOrder,
  queryWorkTicketProduceList,
  type PieceworkDaySummary,
  type PieceworkOrderSummary,
  type RemunerationItem,
  type WageQuery,
} from '@/areas/wage'
import { formatTime } from '@/common/dates'
import { accAdd, accSub, accSum } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { wages, type Wage } from '../books/books'
import { sumOf } from '../books/lines'
import { search } from '../collection'
import { serve } from '../serve'
import type { Session } from '../session'
import { cutRow, cuts } from '../ticket/tickets'
import { itemsOf, pieceItem, workerOf } from './items'
import { amountOf, madeFor, seenBy, wagesFor, workersFor } from './registrations'

const settled = (found: readonly Wage[]) => found.filter(({ settleState }) => settleState)
/**
 * Settling and paying are separate states, so a wage can be settled and still count here.
 */
const unpaid = (found: readonly Wage[]) => found.filter(({ payState }) => !payState)

/** Of one worker: his pieces, and what he gets beside them in that month. */
function wageOf(userId: number, month: string, pieces: readonly Wage[]): RemunerationItem {
  const items = itemsOf(userId, month)
  const basic = accSum(items.map(({ amount }) => amount))
  const unpaidBasic = items.filter(({ payState }) => !payState).map(({ amount }) => amount)
  const total = amountOf(pieces)
  const settledAmount = amountOf(settled(pieces))
  // Monthly items count towards the total and the unpaid amount but not towards settled or
  // unsettled. With pieces of 1000, of which 600 are settled, items of 500 and nothing paid, this
  // gives 1500 in total, 600 settled, 400 unsettled and 1500 unpaid.
  return {
    userDepartmentDTO: workerOf(userId),
    totalAmount: accAdd(total, basic),
    settledAmount,
    unsettledAmount: accSub(total, settledAmount),
    unpaidAmount: accSum([amountOf(unpaid(pieces)), ...unpaidBasic]),
    remunerationItemList: [pieceItem(month, total), ...items],
  }
}

function list(query: WageQuery, session: Session, inMonth: boolean) {
  const found = wagesFor(query).filter(seenBy(session))
  const pieces = groupBy(found, ({ businessUid }) => businessUid)
  // workersFor decides who gets a line; somebody without pieces among those found is reckoned with
  // an empty list, so his monthly items still show.
  const lines = workersFor(query, found, inMonth).map(id => wageOf(id, query.month, pieces.get(id) ?? []))
  const sum = (field: 'totalAmount' | 'settledAmount' | 'unpaidAmount') =>
    accSum(lines.map(line => line[field]))
  // The sums add up the lines, monthly items included, whereas reckonAmount covers the pieces
  // alone.
  return {
    remunerationItemDTOList: lines.toSorted((a, b) => b.totalAmount - a.totalAmount),
    remunerationItemSumDTO: {
      totalAmount: sum('totalAmount'),
      reckonAmount: amountOf(found),
      settledAmount: sum('settledAmount'),
      unpaidAmount: sum('unpaidAmount'),
    },
  }
}
serve(querySettlementListByMonth, ({ body, session }) => list(body, session, true))
serve(querySettlementListByOrder, ({ body, session }) => list(body, session, false))

/**
 * A bundle registered on three processes adds its pieces three times to number but counts once as
 * a bundle. Reports without a ticket add no bundle.
 */
const sums = (found: readonly Wage[]) => ({
  number: sumOf(found),
  bundleNumber: new Set(found.flatMap(({ ticketSn }) => ticketSn ?? [])).size,
  settledAmount: amountOf(settled(found)),
  unpaidAmount: amountOf(unpaid(found)),
})
/**
 * The formatted time is both the key of the group and what is shown, so the pattern alone decides
 * between days and months.
 */
const byPeriod = (found: readonly Wage[], pattern: string): PieceworkDaySummary[] =>
  Array.from(
    groupBy(found, ({ businessTime }) => formatTime(businessTime, pattern)),
    ([businessTime, own]) => ({ businessTime, ...sums(own), totalAmount: amountOf(own) }),
  )

serve(getSettlementDetailByUser, ({ body, session }) => {
  const pieces = wagesFor(body).filter(seenBy(session))
  return {
    remunerationItemDTO: wageOf(Number(body.userId), body.month, pieces),
    pieceworkDetailDTOList: byPeriod(pieces, body.type ? 'YYYY-MM' : 'YYYY-MM-DD'),
  }
})
// Goes by the entry and the worker, without a month: whatever the entry covers is listed by day.
serve(queryPieceworkDetailListByUser, ({ body: { userId, businessSn } }) => {
  const pieces = wages.rows({ businessSn, businessUid: Number(userId) })
  return { pieceworkDetailDTOList: byPeriod(pieces, 'YYYY-MM-DD'), pieceworkAmount: amountOf(pieces) }
})

interface Detail extends WageQuery {
  userId: number
  /** Of what a bookkeeping entry has paid. */
  businessSn?: string
  /**
   * Other than 0, the time in the answer is shown as a month instead of a day.
   */
  type: number
  day?: string
  /**
   * With 1, pieces are split by bed within an order.
   */
  statisticType: number
}

function summary(own: readonly Wage[], byBed: boolean): PieceworkOrderSummary[] {
  // The wages of a group share their key, so the first one supplies order, item and bed for all.
  // An empty group gives no row, which flatMap then drops.
  const [first] = own
  if (!first) return []
  const { produceOrdersSn, businessItem = 1, businessKey } = first
  const { produceBatchSn, goodsSn, goodsName } = madeFor(produceOrdersSn)
  // Splits the pieces by origin: of 100 with 60 scanned, workTicketNumber is 60 and
  // workProcessNumber the other 40.
  const scanned = own.filter(({ ticketSn }) => ticketSn)
  const pieces = sums(own)
  return [
    {
      ...pieces,
      produceOrderSn: produceOrdersSn,
      produceBatchSn,
      goodsSn,
      goodsName,
      bedNumber: byBed ? (first.bedNumber ?? 0) : undefined,
      businessItem,
      businessKey,
      workTicketNumber: sumOf(scanned),
      workProcessNumber: accSub(pieces.number, sumOf(scanned)),
      predictAmount: amountOf(own),
    },
  ]
}

serve(queryPieceworkDetailList, ({ body, session }) => {
  const query = body as Detail
  // The day narrows only what an entry has paid, and is compared as in 20260301. Without a day the
  // whole entry stays.
  const isOnDay = ({ businessTime }: Wage) =>
    !query.businessSn || !query.day || formatTime(businessTime, 'YYYYMMDD') === query.day
  const found = query.businessSn
    ? wages.rows({ businessSn: query.businessSn, businessUid: Number(query.userId) }).filter(isOnDay)
    : wagesFor(query).filter(seenBy(session))
  const byBed = Number(query.statisticType) === 1
  // By bed the key reads like SC260303:2, with 0 where a wage has no bed; otherwise the part after
  // the colon is empty and all beds fall together. A businessKey goes before the order number.
  const groups = groupBy(
    found,
    wage => `${wage.businessKey ?? wage.produceOrdersSn}:${byBed ? (wage.bedNumber ?? 0) : ''}`,
  )
  // If nothing is found, the beginning of the period asked for still gives the answer a date.
  const time = found[0]?.businessTime ?? query.businessBeginTime
  return {
    businessTime: formatTime(time, Number(query.type) ? 'YYYY-MM' : 'YYYY-MM-DD'),
    totalPredictAmount: amountOf(found),
    pieceworkDetailDTOList: [...groups.values()].flatMap(own => summary(own, byBed)),
  }
})

// Cuts come in reverse of their stored order, and all matches are returned without paging.
serve(queryWorkTicketProduceList, ({ body }) =>
  search(cuts.all().map(cutRow).toReversed(), body.searchKey, 'goodsSn', 'produceOrdersSn'),
)
