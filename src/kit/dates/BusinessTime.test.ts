/*
 * Drives the range field through its two date popups and checks the times it reports and the toast
 * it shows. Each case mounts a range, lets one popup confirm a day, and reads the last value sent
 * for either end. An end that was never sent reads as an empty text, which tells an untouched end
 * from a moved one.
 */
import { mount } from '@vue/test-utils'
import { closeToast } from 'vant'
import { beforeEach, expect, it } from 'vitest'
import { endOfDay, formatTime, startOfDay } from '@/common/dates'
import BusinessTime from './BusinessTime.vue'
import DatePickerPopup from './DatePickerPopup.vue'

// Toasts live on the page, outside of the mounted component, so one left by an earlier case would
// be read by the next.
beforeEach(() => closeToast(true))

const SHOWN = 'YYYY-MM-DD HH:mm:ss'

function mountRange(begin: string, end: string) {
  return mount(BusinessTime, {
    props: { beginTime: begin && startOfDay(begin), endTime: end && endOfDay(end) },
  })
}

function reported(range: ReturnType<typeof mountRange>) {
  return ['update:beginTime', 'update:endTime'].map(event =>
    formatTime(range.emitted<[number]>(event)?.at(-1)?.[0], SHOWN),
  )
}

// Both ends count: 2024-01-01 to 2024-12-31 is 366 days and passes, one day more moves the
// beginning to the day before the picked end.
it.each([
  { range: ['', ''], end: 1, day: '2024-05-31', result: ['', '2024-05-31 23:59:59'] },
  { range: ['2024-01-01', '2024-01-31'], end: 1, day: '2024-12-31', result: ['', '2024-12-31 23:59:59'] },
  {
    range: ['2024-01-01', '2024-01-31'],
    end: 1,
    day: '2025-01-01',
    result: ['2024-12-31 00:00:00', '2025-01-01 23:59:59'],
    toast: '查询时间范围不能超过366天，已将查询开始时间调后',
  },
  {
    range: ['2024-03-01', '2024-03-10'],
    end: 0,
    day: '2024-03-20',
    result: ['2024-03-20 00:00:00', '2024-03-21 23:59:59'],
    toast: '查询的开始时间不能晚于结束时间，已将查询结束时间调后',
  },
])(
  '$range with $day picked for end $end',
  async ({ range: [begin = '', finish = ''], end, day, result, toast }) => {
    const range = mountRange(begin, finish)
    // The time makes the text parse as local time; a bare date would be taken as UTC and could
    // fall on another day.
    await range.findAllComponents(DatePickerPopup)[end]?.vm.$emit('confirm', new Date(`${day} 00:00`))
    expect(reported(range)).toEqual(result)
    expect(document.querySelector('.van-toast')?.textContent ?? '').toBe(toast ?? '')
  },
)

it('empties one end by its clear button, without opening the picker', async () => {
  const range = mountRange('2024-03-01', '2024-03-10')
  await range.findAll('[aria-label=清除]')[1]?.trigger('click')
  // Comparing all events also proves that the beginning was not sent.
  expect(range.emitted()).toEqual({ 'update:endTime': [['']] })
  expect(document.querySelector('.van-picker')).toBeNull()
})
