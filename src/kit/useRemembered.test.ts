/*
 * Mounts the same small screen repeatedly to check that a remembered list outlives a visit, and
 * that stored text of another shape gives way to the initial list.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useRemembered } from './useRemembered'

const KEY = 'goodsEditBomCheckResult'

/** A screen that shows the columns it remembers and can add one. */
function open() {
  return mount({
    setup: () => ({ columns: useRemembered<string[]>(KEY, []) }),
    template: `<button @click="columns = [...columns, '损耗率']">{{ columns }}</button>`,
  })
}

it('finds the choice of the last visit again', async () => {
  await open().trigger('click')
  expect(open().text()).toContain('损耗率')
})

// The first text does not parse; the others parse, but none is a list like the initial value.
it.each(['{"损耗', '1', 'null', '{}'])('begins anew where it cannot use what is stored: %s', stored => {
  localStorage.setItem(KEY, stored)
  expect(open().text()).toBe('[]')
})
