import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import ItemLines from './ItemLines.vue'

it('leaves a quantity as it was that somebody empties, where the document says so', async () => {
  const enter = vi.fn()
  const line = { number: 7 }
  const lines = mount(ItemLines, {
    props: {
      groups: [{ key: 1, name: '拉链', sn: 'M1', lines: [line] }],
      names: [{ title: '颜色', of: () => '黑色' }],
      entry: { title: '入库数', of: () => 7, enter, keepsEmptied: true },
    },
  })
  const input = lines.get('input')
  await input.trigger('focus')
  await input.setValue('')
  await input.trigger('blur')
  expect(enter).toHaveBeenLastCalledWith(line, 7)
})
