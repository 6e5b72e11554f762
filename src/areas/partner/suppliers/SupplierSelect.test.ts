import { suppliers } from '#backend/partner/suppliers'
import { useBackend } from '#backend/testing'
import { storehouses } from '#backend/warehouses/storehouses'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import AddSupplier from './editor/AddSupplier.vue'
import type { ChosenSupplier } from './chosenSupplier'
import SupplierSelect from './SupplierSelect.vue'

const shown = useBackend('supplierEdit')
beforeEach(() => {
  useUserStore().permissions = ['supplierEdit', 'supplierInfoDataPermission']
})

async function open(props: InstanceType<typeof SupplierSelect>['$props']) {
  const picker = mount(SupplierSelect, { props, attachTo: document.body })
  await flushPromises()
  return {
    picker,
    chosen: () => picker.emitted<[ChosenSupplier[]]>('confirm')?.map(([rows]) => rows),
  }
}

const lastQuery = () => JSON.parse(JSON.stringify(vi.mocked(http.request).mock.lastCall?.[0].data))

it('offers the enabled ones of a kind, and others to who filters for them', async () => {
  const { picker } = await open({ offer: 'factory' })
  expect(lastQuery()).toMatchObject({ isFactory: 2, supplierType: 1, status: 1, page: 1, pageSize: 20 })
  expect(picker.text()).not.toContain('永盛纺织')

  const filter = picker.findComponent({ name: 'FilterPanel' })
  const level = { id: 3, name: 'C级' }
  filter.vm.$emit('update:modelValue', { levels: [level], state: 0, begin: '', end: 1_767_283_199_999 })
  await flushPromises()
  expect(lastQuery()).toMatchObject({
    status: 0,
    levelIdList: [3],
    createTimeBegin: '',
    createTimeEnd: '2026-01-01T15:59:59.000Z',
  })
})

it('chooses a factory that was added on the spot, by whoever may add one, with its warehouse', async () => {
  useUserStore().permissions = ['supplierEdit']
  const { picker, chosen } = await open({ offer: 'factory', addAndSelect: true })
  tap('新增')
  await vi.waitFor(() => picker.getComponent(AddSupplier), 10_000)
  const editor = picker.getComponent(AddSupplier)
  // What is refused stays as it was typed.
  const [name] = editor.findAll('textarea')
  await name?.setValue('恒发制衣厂')
  await editor.findAll('.van-checkbox')[1]?.trigger('click')
  tap('保存')
  await flushPromises()
  expect(shown).toEqual(['供应商名称「恒发制衣厂」已存在'])
  expect(name?.element.value).toBe('恒发制衣厂')

  await name?.setValue(' 华泰制衣厂 ')
  tap('保存')
  await flushPromises()
  const supplierId = suppliers.where({ supplierName: '华泰制衣厂' })[0]?.id
  expect(chosen()).toEqual([[expect.objectContaining({ id: supplierId, name: '华泰制衣厂' })]])
  expect(storehouses.where({ supplierId })).toMatchObject([{ name: '华泰制衣厂加工厂仓库', state: 1 }])
})

it('names nobody to who may not know the suppliers, who can still choose', async () => {
  useUserStore().permissions = ['supplierDebtDataPermission']
  const { picker, chosen } = await open({})
  expect(picker.text()).toContain('欠供应商款：￥0')
  expect(picker.text()).not.toMatch(/恒发|137288|名称/)
  await picker.get('main .border-b').trigger('click')
  expect(chosen()?.[0]).toHaveLength(1)
})
