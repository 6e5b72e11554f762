/*
 * Drives the mounted quantity table as a user would, by tapping texts and typing into the popup
 * editor. Edits made in the grid and in the SKU list must end up in the same map of pieces by SKU
 * id. The steps build on each other, so each expectation depends on the edits before it.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { settled } from '@/platform/testing'
import type { Quantities } from './skuQuantities'
import SkuQuantities from './SkuQuantities.vue'

const colors = [
  { colorId: 7, colorName: '红' },
  // Of another supplier, under the same name.
  { colorId: 5, colorName: '红' },
]
/**
 * Ids join colour and size: 71, 72, 51 and 52.
 */
const skus = colors.flatMap(color => [
  { skuId: color.colorId * 10 + 1, ...color, sizeId: 1, sizeName: 'S' },
  { skuId: color.colorId * 10 + 2, ...color, sizeId: 2, sizeName: 'M' },
])

const lines = () =>
  [...document.querySelectorAll('tr')].map(line =>
    Array.from(line.children, ({ textContent }) => textContent).join(' '),
  )

/**
 * The text must match exactly, and `place` picks among equal ones, such as the two rows named 红.
 * Without a match nothing is clicked, so a wrong text shows only in later expectations.
 */
async function tap(text: string, place = 0) {
  const found = [...document.querySelectorAll<HTMLElement>('th, td, button')]
  found.filter(({ textContent }) => textContent === text)[place]?.click()
  await flushPromises()
}

async function enter(text: string) {
  // Closed popups may stay in the page, hidden by their inline style.
  const input = document.querySelector<HTMLInputElement>('.van-popup:not([style*="none"]) input')
  if (!input) throw new Error('No editor is open')
  input.value = text
  // Setting the value in code fires no event, so it is sent by hand.
  input.dispatchEvent(new Event('input'))
  input.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
  await settled()
}

it('shows and takes the same pieces in either view, colours of one name apart', async () => {
  const kept: { quantities: Quantities } = { quantities: new Map([[71, 1]]) }
  const wrapper = mount(SkuQuantities, {
    props: {
      title: '生产数量',
      numberTitle: '下单数',
      skus,
      modelValue: kept.quantities,
      'onUpdate:modelValue': (modelValue: Quantities) => {
        kept.quantities = modelValue
        // Plays the parent's part of v-model: without handing the map back, the table would go on
        // showing the old one.
        void wrapper.setProps({ modelValue })
      },
      isList: false,
      'onUpdate:isList': (isList: boolean) => wrapper.setProps({ isList }),
    },
    attachTo: document.body,
  })
  expect(lines()).toEqual(['颜色/尺码 S M 小计', '红 1 0 1', '红 0 0 0', '小计 1 0 1'])

  await tap('M')
  await enter('5')
  // The second 红 is colour 5: its whole row becomes 3, replacing the 5 just filled into M.
  await tap('红', 1)
  await enter('3')
  expect(lines().slice(1)).toEqual(['红 1 5 6', '红 3 3 6', '小计 4 8 12'])

  await tap('sku视图')
  await tap('5')
  await enter('2')
  // The order counts here: it follows `skus`, though 52 got its pieces before 51.
  expect([...kept.quantities]).toEqual([
    [71, 1],
    [72, 2],
    [51, 3],
    [52, 3],
  ])
  await tap('下单数')
  await enter('4')
  await tap('默认视图')
  expect(lines().slice(1)).toEqual(['红 4 4 8', '红 4 4 8', '小计 8 8 16'])
})
