/*
 * Mounts the wages by orders and clears registrations from one of their rows, after other days
 * were picked in the calendar. The clearing must carry the query that the registrations on screen
 * were asked for with.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import RangeCalendar from '@/kit/dates/RangeCalendar.vue'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import WageList from './WageList.vue'
import WageRow from './WageRow.vue'

useEmptyScreens()
useBackend('deleteScanTicketReportScope')

const tap = async (name: string) => {
  // The buttons are looked up anew at each call, and the last of that name is clicked.
  const named = () => [...document.querySelectorAll('button')].filter(one => one.textContent?.trim() === name)
  await expect.poll(named).not.toHaveLength(0)
  named().at(-1)?.click()
}

it('clears the registrations that it shows, not those of days that were chosen meanwhile', async () => {
  logIn([])
  const wages = mount(WageList, { props: { view: 'quantity' } })
  await expect.poll(() => wages.findAllComponents(WageRow).length).toBeGreaterThan(0)
  // The row is clicked without waiting for the new list, so it still belongs to the former days.
  wages.findComponent(RangeCalendar).vm.$emit('update:modelValue', [new Date(2020, 0, 1), new Date()])
  await wages.findComponent(WageRow).trigger('click')
  await flushPromises()
  await tap('清除')
  await tap('确认清除')

  const sent = (path: string) =>
    vi.mocked(http.request).mock.calls.find(([{ url }]) => url?.includes(path))?.[0].data
  await expect.poll(() => sent('deleteWorkProcessReportByOrder')).toBeDefined()
  // Whole bodies are compared, so bounds from the newly chosen days would fail here.
  expect(sent('deleteWorkProcessReportByOrder')).toEqual(sent('queryTicketReportByOrder'))
})
