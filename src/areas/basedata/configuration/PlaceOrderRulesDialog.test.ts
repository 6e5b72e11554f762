/*
 * Checks how the dialog merges a user's unsaved pick with defaults that arrive anew through its
 * props: equal values leave the pick alone, a changed one replaces it.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { companySwitches } from '@/store/companySwitches'
import PlaceOrderRulesDialog from './PlaceOrderRulesDialog.vue'

it('keeps what was picked until the company itself changes its defaults', async () => {
  const defaults = companySwitches([])
  const dialog = mount(PlaceOrderRulesDialog, { props: { defaults }, attachTo: document.body })
  const shown = () => dialog.findAll('label button').map(button => button.text())
  expect(shown()).toEqual(['委外加工（全工序外发）', '空', '上一次选择'])

  await dialog.get('label button').trigger('click')
  const choices = [...document.querySelectorAll<HTMLElement>('.van-popover__action')]
  choices.find(({ textContent }) => textContent === '自主生产')?.click()
  // A new object with the same values, as a reload of the settings may produce. Comparing by
  // identity would lose the pick here.
  await dialog.setProps({ defaults: { ...defaults } })
  expect(shown()[0]).toBe('自主生产')
  // Now the value itself moves from 3 to 4, so the company's choice wins over the pick.
  await dialog.setProps({ defaults: { ...defaults, defaultProdType: 4 } })
  expect(shown()[0]).toBe('成品采购')
})
