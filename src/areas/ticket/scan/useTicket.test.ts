import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { queryCutBedList, queryTicketGoodsList } from '../record/tickets.api'
import { useTicket } from './useTicket'

useEmptyScreens()
useBackend('scanTicketReport')

it('stays with the bundle in the worker’s hand when a report on the one before is answered late', async () => {
  logIn([])
  const [cut] = (await queryCutBedList({ body: {}, query: { page: 1, limit: 1 } })).data.list
  if (!cut) throw new Error('nothing was cut')
  const { data } = await queryTicketGoodsList({ body: cut, query: { page: 1, limit: 2 } })
  const [first = '', second = ''] = data.list.map(({ ticketSn }) => ticketSn)

  const { ticket, show, load } = useTicket()
  await show(first)
  const scanned = show(second)
  // What follows a report.
  await Promise.all([load(), scanned])
  expect(ticket.value?.ticketSn).toBe(second)

  await show('1')
  expect(ticket.value?.ticketSn).toBe(second)
})
