import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import BindWX from './BindWX.vue'

useBackend()

it.each([
  [
    { ordersSn: 'SC260311', supplierName: '永盛纺织辅料' },
    '{"supplierId":7,"ordersSn":"SC260311","env":"prod"}',
    '永盛纺织辅料供应商',
  ],
  [{ supplierName: '永盛纺织辅料行' }, '{"supplierId":7,"env":"prod"}', '永盛纺织辅料...供应商'],
])('invites with %o by the scene %s', async (props, scenesParamStr, greeting) => {
  const card = mount(BindWX, { props: { supplierId: 7, ...props } })
  await flushPromises()
  expect(vi.mocked(http.request).mock.lastCall?.[0].params).toEqual({ qrCodeType: 0, scenesParamStr })
  expect(card.text()).toContain(greeting)
})
