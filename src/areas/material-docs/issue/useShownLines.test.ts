import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { factoryLine } from '../factory/factoryLine'
import { useShownLines } from './useShownLines'

const line = (materialName: string, materialTypeName: string, number: number) =>
  factoryLine(
    { materialId: 1, materialSkuId: number, materialSn: '', materialName, materialTypeName },
    number,
  )
const lines = [line('汗布', '面料', 100), line('拉链', '辅料', 20), line('主唛', '辅料', 0)]

/** An order whose user can choose to see trims that are issued, and nothing else. */
const open = (isSaved: boolean) =>
  mount({
    setup: () =>
      useShownLines(
        () => lines,
        () => isSaved,
        () => false,
      ),
    template: `<button @click="kinds = ['showMaterialIssueTypeZero']">
      {{ shown.map(({ materialName }) => materialName).join() }}
    </button>`,
  })

it('begins a new order with the kinds that were shown last, and a saved one with all of its lines', async () => {
  const first = open(false)
  expect(first.text()).toBe('汗布,拉链,主唛')
  await first.trigger('click')
  expect([first.text(), open(false).text()]).toEqual(['拉链', '拉链'])

  const saved = open(true)
  expect(saved.text()).toBe('汗布,拉链,主唛')
  await saved.trigger('click')
  expect(saved.text()).toBe('拉链')
})
