/*
 * Checks who receives a back press: the screen currently shown, or the content of a popup. Small
 * components push their name into one shared list when the key reaches them, so the order of names
 * shows who took it.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, KeepAlive, nextTick, shallowRef } from 'vue'
import { pressBackOnScreen, provideBackKey, useBackKey } from './useBackKey'

const taken: string[] = []
const screen = (name: string) =>
  defineComponent({
    name,
    setup() {
      useBackKey(() => taken.push(name))
      return () => null
    },
  })
const List = screen('List')
const Detail = screen('Detail')
const Editor = screen('Editor')

it('is taken by the screen that is shown, as often as it is pressed', async () => {
  const shown = shallowRef(List)
  const page = mount(() => h(KeepAlive, { include: 'List' }, () => h(shown.value)))
  // Switching to Detail deactivates the kept List, which drops its handler; switching back
  // unmounts Detail and activates List, which adds it again.
  for (const next of [Detail, List]) {
    pressBackOnScreen()
    pressBackOnScreen()
    shown.value = next
    await nextTick()
  }
  pressBackOnScreen()
  // Splicing also empties the shared list, so the next test finds only its own entry.
  expect(taken.splice(0)).toEqual(['List', 'List', 'Detail', 'Detail', 'List'])
  page.unmount()
  expect(pressBackOnScreen()).toBe(false)
})

it('is taken in a popup from its content, and from no screen beneath', () => {
  let pressInPopup = () => false
  mount(
    defineComponent(() => {
      pressInPopup = provideBackKey()
      return () => h(Editor)
    }),
  )
  expect([pressInPopup(), pressBackOnScreen()]).toEqual([true, false])
  expect(taken).toEqual(['Editor'])
})
