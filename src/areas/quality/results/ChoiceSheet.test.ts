/*
 * Opens the sheet once per option while value 0 counts as chosen, and checks that either tap
 * closes it.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useOpening } from '@/kit/overlay/useOpening'
import type { Choice } from './choice'
import ChoiceSheet from './ChoiceSheet.vue'

it('leaves all as it is when what is ticked is tapped', async () => {
  const options = [
    { value: 0, text: '无' },
    { value: 1, text: '生产单' },
  ]
  const picked: number[] = []
  const opening = useOpening<Choice>()
  mount(ChoiceSheet, { props: { opening } })
  for (const { text } of options) {
    opening.open({ title: '', options, isChosen: value => value === 0, pick: value => picked.push(value) })
    // The rows are rendered asynchronously, so both must be there before one is tapped.
    await expect.poll(() => document.querySelectorAll('li').length).toBe(2)
    for (const row of document.querySelectorAll('li')) if (row.textContent === text) row.click()
    expect(opening.shown).toBe(false)
  }
  // The tap on 0 never reached pick.
  expect(picked).toEqual([1])
})
