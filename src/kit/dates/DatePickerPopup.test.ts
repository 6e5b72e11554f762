/*
 * Opens the popup, taps options by their text, confirms, and compares the date that comes out. The
 * cases cover precision, days that a shorter month lacks, and dates outside of the offered range.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { formatTime, type OptionalDate } from '@/common/dates'
import type { DatePrecision } from './dateColumns'
import DatePickerPopup from './DatePickerPopup.vue'

async function pick(props: { value?: OptionalDate; precision?: DatePrecision; last?: Date }, taps: string[]) {
  const popup = mount(DatePickerPopup, { props: { modelValue: true, ...props } })
  for (const text of [...taps, '确认']) {
    // Each tap can change what the wheels offer, so the next option is looked up only after they
    // were drawn again.
    await nextTick()
    const offered = [...document.querySelectorAll<HTMLElement>('[role=button], button')]
    // The whole text must match, or 2月 would also be found in 12月.
    offered.find(({ textContent }) => textContent === text)?.click()
  }
  await nextTick()
  const [date] = popup.emitted<[Date]>('confirm')?.[0] ?? []
  return formatTime(date, 'YYYY-MM-DD HH:mm')
}

// The day follows the month: for 31 March with 2月 tapped, dateColumns finds 29 days in February
// 2024 and takes the smaller of 31 and 29. A date out of range ends at the very first or last day,
// not just in the nearest year.
it.each([
  { props: { value: '2024-05-12 09:41:07' }, taps: [], picked: '2024-05-12 00:00' },
  {
    props: { value: '2024-05-12 09:41:07', precision: 'minute' },
    taps: ['18时'],
    picked: '2024-05-12 18:41',
  },
  { props: { value: '2024-05-12', precision: 'month' }, taps: ['3月'], picked: '2024-03-01 00:00' },
  // The month before has no such day.
  { props: { value: '2024-03-31' }, taps: ['2月'], picked: '2024-02-29 00:00' },
  { props: { value: '2024-02-29' }, taps: ['2023年'], picked: '2023-02-28 00:00' },
  // Outside of what is offered.
  { props: { value: '2019-06-01' }, taps: [], picked: '2020-01-01 00:00' },
  { props: { value: '2031-06-01' }, taps: [], picked: '2029-12-31 00:00' },
  { props: { value: '2024-04-20', last: new Date(2024, 4, 8) }, taps: ['5月'], picked: '2024-05-08 00:00' },
] as const)('opened with $props, tapping $taps, gives $picked', async ({ props, taps, picked }) => {
  expect(await pick(props, [...taps])).toBe(picked)
})
