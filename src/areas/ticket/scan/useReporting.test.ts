/*
 * Checks that handing over one bundle, answered late, does not change who is credited on the next.
 * The answer is held back by a promise that the test resolves itself, after a second ticket has
 * been shown and a person chosen by hand.
 */
import { useBackend } from '#backend/testing'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { lendPackageAllocation, queryCutBedList, queryTicketGoodsList } from '../record/tickets.api'
import { useReporting } from './useReporting'
import { useTicket } from './useTicket'

useEmptyScreens()
useBackend('scanTicketLendPackage', 'scanTicketLendPackageAllocation')

it('credits nobody on the bundle in hand when the one before is passed on late', async () => {
  logIn(['scanTicketBusinessUserEdit'])
  const [cut] = (await queryCutBedList({ body: {}, query: { page: 1, limit: 1 } })).data.list
  if (!cut) throw new Error('nothing was cut')
  const { data } = await queryTicketGoodsList({ body: cut, query: { page: 1, limit: 2 } })
  const [first = '', second = ''] = data.list.map(({ ticketSn }) => ticketSn)
  // The second bundle has a taker of its own, so a wrong credit would show as 5 instead of 13.
  await lendPackageAllocation({ query: { ticketSn: second, lendPackageUserId: 5 } })

  const current = useTicket()
  const { takePackage } = useReporting(current)
  await current.show(first)
  const answer = vi.mocked(http.request).getMockImplementation() ?? http.request
  let arrive = () => {}
  const arrived = new Promise<void>(resolve => (arrive = resolve))
  // Only the next request is held back, the one that takes the package; those for the second
  // ticket are answered as usual.
  vi.mocked(http.request).mockImplementationOnce(request => arrived.then(() => answer(request)))
  const taken = takePackage()
  await current.show(second)
  const chosen = { id: 13, name: '谢美玲' }
  current.businessUser.value = chosen
  arrive()
  await taken
  expect(current.businessUser.value).toEqual(chosen)
})
