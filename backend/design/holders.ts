/*
 * Passes the samples of a loan from one person to another and logs each handover. Both ways end in
 * handOver: takeOver names the caller as the new borrower, changeHolder the user given in the
 * body. The log is sent in reverse, so that later handovers come first.
 */
import { changeHolder, queryHolders, takeOver } from '@/areas/design/borrow/holders.api'
import { SUBMITTED } from '../books/Documents'
import { Collection, page } from '../collection'
import { now, userId } from '../company'
import { staff } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { designLendings } from './lendings'

/** Every time that the samples of a loan went from one to another. */
const handovers = new Collection<{
  id: number
  ordersSn: string
  holderId: number
  handlerId: number
  updateTime: number
}>('领取记录')

export function handOver(ordersSn: string, borrowerId: number) {
  const loan = designLendings.loans.mustBe(ordersSn, SUBMITTED)
  if (designLendings.stateOf(loan) === SUBMITTED) refuse('样衣已全部归还')
  staff.get(borrowerId)
  // Only the borrower changes. The samples are out of stock already, so nothing is booked; the log
  // keeps the new holder and, as handlerId, whoever made the change.
  designLendings.loans.change(ordersSn, { borrowerId })
  handovers.insert({ ordersSn, holderId: borrowerId, handlerId: userId(), updateTime: now() })
}

serve(takeOver, ({ body, session }) => handOver(body.ordersSn, session.userId), { right: 'designUserPick' })
serve(changeHolder, ({ body }) => handOver(body.ordersSn, body.userId), { right: 'designUserChangeOwn' })
serve(queryHolders, ({ body: { ordersSn }, query }) =>
  page(
    handovers
      .where({ ordersSn })
      .map(({ id, holderId, handlerId, updateTime }) => ({
        id,
        name: staff.get(holderId).name,
        lastHandlerName: staff.get(handlerId).name,
        updateTime,
      }))
      .toReversed(),
    query,
  ),
)
