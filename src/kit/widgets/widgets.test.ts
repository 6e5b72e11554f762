/*
 * Drives the search box, the sort bar, the tag and the clear button through their events and
 * styles. Box and bar answer after a pause, so their tests move a fake clock to just before the
 * deadline and then over it, while the order of sorts is checked on nextSort directly.
 */
import { mount } from '@vue/test-utils'
import { Field as VanField } from 'vant'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { h } from 'vue'
import FieldClearButton from './search/FieldClearButton.vue'
import { nextSort, type SortRecord } from './search/sort'
import ZdSearch from './search/ZdSearch.vue'
import ZdSortBar from './search/ZdSortBar.vue'
import ZdTag from './ZdTag.vue'

beforeEach(() => void vi.useFakeTimers())

describe('ZdSearch', () => {
  it('searches once the typing pauses, with the latest text', async () => {
    const box = mount(ZdSearch)
    await box.get('input').setValue('W25')
    vi.advanceTimersByTime(499)
    await box.get('input').setValue('W25-33')
    // The second input came at 499 ms and began the pause of 500 ms anew: at 998 ms it has lasted
    // 499, so the search is due at 999.
    vi.advanceTimersByTime(499)
    expect(box.emitted('update:modelValue')).toEqual([['W25'], ['W25-33']])
    expect(box.emitted('search')).toBeUndefined()
    vi.advanceTimersByTime(1)
    expect(box.emitted('search')).toEqual([['W25-33']])
  })

  it('searches at once on the search key', async () => {
    const box = mount(ZdSearch, { props: { modelValue: 'W25' } })
    await box.get('input').trigger('keypress', { keyCode: 13 })
    expect(box.emitted('search')).toEqual([['W25']])
  })

  it('searches no more once it is gone', async () => {
    const search = vi.fn()
    const box = mount(ZdSearch, { props: { onSearch: search } })
    await box.get('input').setValue('W25')
    box.unmount()
    vi.runAllTimers()
    expect(search).not.toHaveBeenCalled()
  })
})

describe('ZdSortBar', () => {
  const list = [
    { key: 'ordersSn', value: '生产单号' },
    { key: 'deliveryTime', value: '交货日期' },
  ]

  it.each([
    [false, ['asc', 'desc', '', 'asc']],
    [true, ['asc', 'desc', 'asc']],
  ])('goes through the orders of a column, required %s', (required, orders) => {
    // Another column is sorted at first, so the first tap must begin with asc, whatever order that
    // one had.
    let sort: SortRecord = { sidx: 'other', sord: 'desc' }
    for (const sord of orders) {
      sort = nextSort(sort, 'ordersSn', required)
      // Without an order the field is empty too; the next tap then finds a field other than its
      // own and begins with asc again.
      expect(sort).toEqual({ sidx: sord && 'ordersSn', sord })
    }
  })

  it('counts quick taps as one, and goes back to the sort it began with', async () => {
    const bar = mount(ZdSortBar, { props: { list, defaultSort: { sidx: 'ordersSn', sord: 'desc' } } })
    const column = bar.findAll('button')[1]
    // Taken one by one, three taps would lead through asc and desc to no sort; a single asc shows
    // that they count as one.
    for (let tap = 0; tap < 3; tap++) await column?.trigger('click')
    vi.advanceTimersByTime(499)
    expect(bar.emitted('onSort')).toBeUndefined()
    vi.advanceTimersByTime(1)
    expect(bar.emitted('onSort')).toEqual([[{ sidx: 'deliveryTime', sord: 'asc' }]])

    bar.vm.initSortParams()
    expect(bar.emitted('update:defaultSort')).toEqual([[{ sidx: 'ordersSn', sord: 'desc' }]])
  })
})

// A plain tag wears its color as text, a solid one as background under white; colors given
// outright win over the named one.
it.each([
  [{ color: 'green' }, '#04C160', '#D6F9E7'],
  [{ color: 'green', solid: true }, '#fff', '#04C160'],
  [{ color: 'gold' }, '#007CFF', '#E6F2FF'],
  [{ color: 'green', bgColor: '#123456', textColor: '#abcdef' }, '#abcdef', '#123456'],
])('paints the tag %o', (props, text, background) => {
  const { style } = mount(ZdTag, { props }).get<HTMLElement>('[style]').element
  expect([style.color, style.background]).toEqual([text, background])
})

it('clears a picker field without opening its picker', async () => {
  const clear = vi.fn()
  const open = vi.fn()
  // The button lies inside the field, so its click would bubble up to the field's onClick unless
  // it is stopped on the way.
  const field = mount(VanField, {
    props: { onClick: open },
    slots: { 'right-icon': () => h(FieldClearButton, { value: 'clear', onClear: clear }) },
  })
  await field.get('[aria-label=清除]').trigger('click')
  expect(clear).toHaveBeenCalledOnce()
  expect(open).not.toHaveBeenCalled()
})
