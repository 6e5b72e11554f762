/*
 * Mounts the page that registers several bundles at one process and checks that a refused
 * registration leaves the choice as it was. Its props come from the test backend through the real
 * request functions, each answer feeding the next call: bed, then ticket, then process.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { tap } from '@/platform/testing'
import { queryCutBedList, queryTicketGoodsList, scanTicketSn } from '../record/tickets.api'
import BundlesRegistration from './BundlesRegistration.vue'

useEmptyScreens()
const shown = useBackend()

it('keeps the ticked bundles of a registration that was refused', async () => {
  logIn([])
  const query = { page: 1, limit: 1 }
  const [bed] = (await queryCutBedList({ body: {}, query })).data.list
  if (!bed) throw new Error('nothing was cut')
  const [ticket] = (await queryTicketGoodsList({ body: bed, query })).data.list
  const process = (await scanTicketSn({ query: { ticketSn: ticket?.ticketSn ?? '' } })).data?.workProcessList
  const onBack = vi.fn()
  const page = mount(BundlesRegistration, {
    attachTo: document.body,
    props: { bed, ticket, process: process?.at(-1), businessUid: 1, orderText: '', onBack } as never,
  })
  // The total must not be 0, or ticking everything would choose nothing and the later checks could
  // not hold.
  await expect.poll(() => page.text()).toMatch(/全选0\/[1-9]/)
  await page.get('[role=checkbox]').trigger('click')
  await expect.poll(() => page.text()).toMatch(/全选[1-9]/)
  tap('登记')
  // Waiting for the refusal first makes sure that the last two checks see the page after the
  // answer, not before it.
  await expect.poll(() => shown).toHaveLength(1)
  expect(page.text()).toMatch(/全选[1-9]/)
  expect(onBack).not.toHaveBeenCalled()
})
