import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ZdFontIcon from './ZdFontIcon.vue'

it('draws a common icon at once and fetches the others', async () => {
  expect(
    mount(ZdFontIcon, { props: { icon: 'icon-delete_icon' } })
      .find('path')
      .exists(),
  ).toBe(true)
  const stamp = mount(ZdFontIcon, { props: { icon: 'icon-yichexiao' } })
  await expect.poll(() => stamp.text()).toBe('已撤销')
})
