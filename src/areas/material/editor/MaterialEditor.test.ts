/*
 * Mounts the editor on a test backend and works it as a user does: `open` sets the permissions and
 * mounts it, `field` finds an input by its label, `save` taps the button and waits for what
 * follows. The tests then compare the backend's records, or the text on the page, with what was
 * typed. They cover costs that are hidden, prices that follow from others, numbers already taken,
 * edits by somebody else and lists left out of a reply.
 */
import { materials, materialSkus, materialSkusOf } from '#backend/material/materials'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { settled, tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import MaterialEditor from './MaterialEditor.vue'

useBackend('materialEdit', 'materialCostPriceGet')

/**
 * Ids in the backend's data; the tests below count on 24 having the number M0024.
 */
const [cloth, hooks] = [1, 24]

async function open(id: number, permissions: string[]) {
  // Set before mounting, so that the editor has them from its first render on.
  useUserStore().permissions = permissions
  const editor = mount(MaterialEditor, { props: { id, onClose() {} }, attachTo: document.body })
  await settled()
  // Looks afresh on each call, by how the field's text begins. Without a match it gives undefined,
  // and the `?.` in the tests then types nothing.
  const field = (label: string) =>
    editor
      .findAll('.van-field')
      .find(field => field.text().startsWith(label))
      ?.get<HTMLInputElement>('input, textarea')
  return {
    field,
    async save() {
      tap('保存')
      await settled()
      await flushPromises()
    },
  }
}

it.each([0, 1])(
  'leaves costs alone when who may not see them saves, prices by SKU %i',
  async enableSkuPrice => {
    materials.update(cloth, { enableSkuPrice })
    // SKUs get different purchase prices, 38, 39 and so on, so that a mix-up between them would
    // show.
    for (const [index, sku] of materialSkusOf(cloth).entries()) {
      const materialSkuUnitConvertList = [
        { convertRate: 2.881, purchasePrice: 38 + index, cleanClothPrice: 40 },
      ]
      materialSkus.put({ ...sku, price: enableSkuPrice ? 13 + index : undefined, materialSkuUnitConvertList })
    }
    // Builds new objects from bare figures, so `before` does not change along with the records.
    const costs = () => ({
      price: materials.get(cloth).price,
      units: materials.get(cloth).materialUnitConvertList.map(({ purchasePrice, cleanClothPrice }) => ({
        purchasePrice,
        cleanClothPrice,
      })),
      skus: materialSkusOf(cloth).map(({ id, price, materialSkuUnitConvertList: [unit] = [] }) => [
        id,
        price,
        unit?.purchasePrice,
        unit?.cleanClothPrice,
      ]),
    })
    const before = costs()

    const { field, save } = await open(cloth, ['materialEdit'])
    await field('备注')?.setValue(`改过 ${enableSkuPrice}`)
    await save()
    expect(materials.get(cloth).remark).toBe(`改过 ${enableSkuPrice}`)
    expect(costs()).toEqual(before)
  },
)

it('saves what follows from a price though nobody has waited for it', async () => {
  const { field, save } = await open(hooks, ['materialEdit', 'materialCostPriceGet'])
  await field('转换系数')?.setValue('100')
  await field('采购单价')?.setValue('9.99')
  await save()
  const { price, materialUnitConvertList } = materials.get(hooks)
  // 9.99 / 100 is 0.0999, kept as 0.1 after rounding.
  expect([price, materialUnitConvertList[0]]).toMatchObject([0.1, { purchasePrice: 9.99, convertRate: 100 }])
})

it('tests a number before it saves, however quickly that is asked for', async () => {
  const { field, save } = await open(hooks, ['materialEdit'])
  await field('物料货号')?.setValue('M0001')
  await save()
  expect(field('物料货号')?.element.closest('.van-field')?.textContent).toContain('货号已被占用，请更换')
  expect(materials.get(hooks).sn).toBe('M0024')
})

it('asks before it overwrites what somebody else has entered meanwhile', async () => {
  const { field, save } = await open(hooks, ['materialEdit'])
  // Comes after the editor has loaded the material, so what the editor holds is out of date when
  // it saves.
  materials.update(hooks, { remark: '库位 A-3' })
  await field('供应商货号')?.setValue('GY-77')
  await save()
  expect(document.body.textContent).toContain('物料已有新的修改')
  expect(materials.get(hooks).remark).toBe('库位 A-3')
})

it('opens a material though the server leaves out the lists that are empty', async () => {
  // Taken before the mock is replaced; asked for inside the new one, it would be that one itself.
  const answer = vi.mocked(http.request).getMockImplementation()
  // A reviver that returns undefined makes JSON.parse drop the key, so empty lists are missing
  // from the reply, not null.
  vi.mocked(http.request).mockImplementation(async config =>
    JSON.parse(JSON.stringify(await answer?.(config)), (_, value) =>
      Array.isArray(value) && !value.length ? undefined : value,
    ),
  )
  const { field } = await open(hooks, ['materialEdit'])
  expect(field('物料货号')?.element.value).toBe('M0024')
})
