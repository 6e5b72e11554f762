import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import ZdFontIcon from './ZdFontIcon.vue'

it('draws a common icon at once and fetches the others', async () => {
  const drawing = (icon: string) => mount(ZdFontIcon, { props: { icon } }).get('svg').element
  expect(drawing('icon-delete_icon').innerHTML).not.toBe('')
  const stamp = drawing('icon-yichexiao')
  await vi.waitFor(() => expect(stamp.textContent).toBe('已撤销'))
})
