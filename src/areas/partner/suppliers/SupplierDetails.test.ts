import { supplierFollowers } from '#backend/organisation/wechatBinding'
import { suppliers } from '#backend/partner/suppliers'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import type { PermissionKey } from '@/common/permissions'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import SupplierDetails from './SupplierDetails.vue'

const rights: PermissionKey[] = [
  'supplierEdit',
  'supplierRecordPay',
  'supplierInfoDataPermission',
  'supplierDebtDataPermission',
]
useBackend(...rights)
beforeEach(() => {
  useUserStore().permissions = rights
})

async function open(supplierId: number) {
  const close = vi.fn()
  const details = mount(SupplierDetails, { props: { supplierId, onClose: close }, attachTo: document.body })
  await flushPromises()
  return { details, close }
}

it('keeps what was typed while the opening debt is set, and saves all of it', async () => {
  const { details, close } = await open(18)
  tap('编辑')
  await flushPromises()
  const [name] = details.findAll('textarea')
  await name?.setValue('恒达辅料行')
  tap('调整')
  await flushPromises()
  const amount = document.querySelector<HTMLInputElement>('.van-popup input[inputmode]')
  if (amount) amount.value = '-12.34567'
  amount?.dispatchEvent(new Event('input', { bubbles: true }))
  const save = [...document.querySelectorAll<HTMLElement>('.van-popup button')]
  save.find(({ textContent }) => textContent === '保存')?.click()
  await flushPromises()
  await expect.poll(() => details.text()).toContain('￥-12.3456')
  expect(name?.element.value).toBe('恒达辅料行')

  tap('保存')
  await expect.poll(() => close).toHaveBeenCalled()
  expect(suppliers.get(18)).toMatchObject({ supplierName: '恒达辅料行', cellphone: '13728914613' })
})

it('shows who else gets the documents when one WeChat user was unbound', async () => {
  for (const assistantNickname of ['阿华', '小陈'])
    supplierFollowers.insert({ supplierId: 18, assistantId: assistantNickname, assistantNickname })
  const { details } = await open(18)
  await expect.poll(() => details.text()).toContain('阿华')
  tap('解绑')
  await flushPromises()
  tap('确认解绑')
  await expect.poll(() => details.text()).toContain('小陈')
})
