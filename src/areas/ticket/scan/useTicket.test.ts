/*
 * Plays through requests that overlap in `useTicket`. A reload during a scan must bring the
 * scanned ticket and its taker, a number that is not found must leave the screen alone, and a
 * person chosen during a scan must stay. The order of the answers is forced by replacing single
 * calls of `http.request`.
 */
import { useBackend } from '#backend/testing'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { lendPackageAllocation, queryCutBedList, queryTicketGoodsList } from '../record/tickets.api'
import { useTicket } from './useTicket'

useEmptyScreens()
useBackend('scanTicketReport', 'scanTicketLendPackageAllocation')

const TAKER = 5

it('stays with the bundle in the worker’s hand when a report on the one before is answered late', async () => {
  // A taker is credited only if the user has this right; without it the check for `TAKER` could
  // not hold.
  logIn(['scanTicketBusinessUserEdit'])
  const [cut] = (await queryCutBedList({ body: {}, query: { page: 1, limit: 1 } })).data.list
  if (!cut) throw new Error('nothing was cut')
  const { data } = await queryTicketGoodsList({ body: cut, query: { page: 1, limit: 2 } })
  const [first = '', second = ''] = data.list.map(({ ticketSn }) => ticketSn)

  await lendPackageAllocation({ query: { ticketSn: second, lendPackageUserId: TAKER } })
  const { ticket, businessUser, show, load } = useTicket()
  await show(first)
  const answer = vi.mocked(http.request).getMockImplementation() ?? http.request
  // The first call is the scan, the second the reload, which waits until the scan is over. The
  // scan's answer is outdated by then and dropped, so the reload alone has to bring ticket and
  // taker. `scanned` is read only when the second call is made, after it has been assigned.
  vi.mocked(http.request)
    .mockImplementationOnce(answer)
    .mockImplementationOnce(request => scanned.then(() => answer(request)))
  const scanned = show(second)
  // What follows a report.
  await load()
  expect(ticket.value?.ticketSn).toBe(second)
  expect(businessUser.value.id).toBe(TAKER)

  // An answer without a ticket changes nothing on the screen.
  await show('1')
  expect(ticket.value?.ticketSn).toBe(second)
})

it('credits whoever was chosen while the ticket was on its way', async () => {
  logIn(['scanTicketBusinessUserEdit'])
  const [cut] = (await queryCutBedList({ body: {}, query: { page: 1, limit: 1 } })).data.list
  if (!cut) throw new Error('nothing was cut')
  const { data } = await queryTicketGoodsList({ body: cut, query: { page: 1, limit: 1 } })
  const { businessUser, show, credit } = useTicket()
  const scanned = show(data.list[0]?.ticketSn)
  // Chosen before the answer arrives; otherwise the new ticket would credit its own taker or the
  // user himself.
  credit({ id: TAKER, name: '何晓琳' })
  await scanned
  expect(businessUser.value.id).toBe(TAKER)
})
