/*
 * Registers the request handlers that stock checks share, working on whichever calls, documents,
 * counts and rights the caller passes in. A request arrives through serve, is handed to checks or
 * counts, and the answer is put together from the check's lines and a cost looked up by SKU.
 * Differences and amounts are worked out again on reading. The two functions that do so are
 * returned, so that the caller can answer further calls with the same figures.
 */
import type { StockCheckCalls, StockCheckQuery } from '@/areas/warehouse-docs/stockCheck/stockChecks.api'
import type { PermissionKey } from '@/common/permissions'
import { accMul, accSub, accSum } from '@/common/decimals'
import { sumOf } from '../books/lines'
import { between, fits, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import type { StockCheck, StockChecks } from './StockChecks'
import type { StockCounts } from './StockCounts'
import { storehouses } from './storehouses'

/**
 * Takes the remark and the time range out of the query because they are matched by substring and
 * by range; fits gets the rest, with the four fields it has to compare.
 */
function isWanted({ remark = '', businessTimeBegin, businessTimeEnd, ...query }: StockCheckQuery) {
  return (check: StockCheck) =>
    fits(check, query, 'ordersSn', 'storehouseId', 'handlerId', 'state') &&
    check.remark.includes(remark) &&
    between(check.createTime, businessTimeBegin, businessTimeEnd)
}

interface Checked {
  calls: StockCheckCalls
  checks: StockChecks
  counts: StockCounts
  /**
   * Submitting and counting the rest both ask for the submit right; the calls registered without a
   * right here include beginning, discarding, saving a draft and copying.
   */
  rights: Record<'submit' | 'deleteDraft' | 'revoke', PermissionKey>
  costOf: (skuId: number) => number | undefined
  /** By which a stock check is found, too. */
  namesOf: (skuIds: number[]) => string
}

/** Answers what is asked in the same words about all stock checks, and tells what they have found. */
export function serveStockChecks({ calls, checks, counts, rights, costOf, namesOf }: Checked) {
  function linesOf(check: StockCheck) {
    return checks.linesOf(check).map(({ skuId, number, beforeNumber }) => {
      // Counted less held before: 18 counted against 20 gives -2, and at a cost of 3.5 an amount
      // of -7. A SKU without a known cost is valued at 0, so its difference shows in the pieces
      // but not in the money.
      const profitNumber = accSub(number, beforeNumber)
      const profitAmount = accMul(profitNumber, costOf(skuId) ?? 0, 2)
      return { skuId, number, beforeNumber, profitNumber, profitAmount }
    })
  }
  // Takes finished lines and not a check, so that whoever needs both the lines and their sums
  // works the lines out once.
  const sumsOf = (lines: ReturnType<typeof linesOf>) => ({
    sumNumber: sumOf(lines),
    sumProfitNumber: accSum(lines.map(({ profitNumber }) => profitNumber)),
    sumProfitAmount: accSum(lines.map(({ profitAmount }) => profitAmount)),
  })

  serve(calls.list, ({ body, query }) => {
    // Sorting and searching come before page, so that a page is cut from the whole ordered result.
    // The joined names are there for the search and are not sent.
    const rows = checks
      .saved()
      .filter(isWanted(body))
      .map(check => ({
        check,
        ordersSn: check.ordersSn,
        storehouseName: storehouses.get(check.storehouseId).name,
        names: namesOf(check.lines.map(({ skuId }) => skuId)),
      }))
      .toSorted((a, b) => b.check.createTime - a.check.createTime)
    const { list, pager } = page(search(rows, body.searchKey, 'ordersSn', 'storehouseName', 'names'), query)
    // The sums are worked out after the cut, for the rows of this page alone.
    return {
      list: list.map(({ check, ordersSn, storehouseName }) => ({
        ordersSn,
        storehouseName,
        state: check.state,
        remark: check.remark,
        handler: staffName(check.handlerId),
        businessTime: check.createTime,
        sumProfitNumber: sumsOf(linesOf(check)).sumProfitNumber,
      })),
      pager,
    }
  })
  serve(calls.begin, ({ body }) => {
    const { id, ordersSn } = checks.begin(storehouses.get(body.order.storehouseId).id)
    return { affiliation: { id, ordersSn } }
  })
  serve(calls.get, ({ query }) => {
    const { lines: _, ...check } = checks.bySn(query.ordersSn)
    const order = {
      ...check,
      storehouseName: storehouses.get(check.storehouseId).name,
      handler: staffName(check.handlerId),
      lastHandler: staffName(check.lastHandlerId),
    }
    return { order, affiliationList: [{ id: check.id }] }
  })
  serve(calls.discard, ({ query }) => checks.discard(query.ordersSn))
  serve(
    calls.countOthers,
    ({ body: { order, batchStoreNumber } }) => {
      // The check is opened first because the counts are kept under its id. Each SKU still
      // uncounted then gets the same number: with three left and a batch number of 0, three counts
      // of 0 are kept.
      const { id } = checks.open(order.ordersSn, order.storehouseId)
      for (const { skuId } of checks.uncounted(order.ordersSn)) counts.keep(id, skuId, batchStoreNumber)
    },
    { right: rights.submit, message: '批量盘点成功！' },
  )
  // Whoever counts what is left saves a draft with it, whether or not he may save drafts otherwise.
  serve(calls.saveDraft, ({ body: { order } }) => void checks.keepDraft(order.ordersSn, order))
  serve(calls.submit, ({ body: { order } }) => checks.submit(order.ordersSn, order), { right: rights.submit })
  serve(calls.deleteDraft, ({ query }) => checks.deleteDraft(query.ordersSn), {
    right: rights.deleteDraft,
  })
  serve(calls.revoke, ({ query }) => checks.revoke(query.ordersSn), { right: rights.revoke })
  serve(calls.copy, ({ query }) => checks.copy(query.ordersSn))

  return { linesOf, sumsOf }
}
