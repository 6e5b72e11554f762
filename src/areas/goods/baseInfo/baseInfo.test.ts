/*
 * Covers the basic facts of a style: which fields are shown and in which order, how they read, and
 * what a change of sizes tells the user. Styles come from `loadStyle`, so the tests start from
 * records as the backend sends them.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import { ColorOrSizePicker } from '@/areas/basedata'
import { settled } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { baseInfoColumns, GOODS_BASE_INFO_CONF, shownColumns } from './baseInfoColumns'
import { loadStyle } from '../record/styleForm'
import { formatterYear } from './choices'
import GoodsBaseFacts from './GoodsBaseFacts.vue'
import { values } from './partMakers'

const definitions = [{ attributeDefinitionId: 7, attributeName: '版型', attributeType: 4 }]
const shown = (isNew: boolean) => shownColumns(baseInfoColumns(isNew, definitions)).map(({ field }) => field)

it('shows the fields that a style has, in the order of the user', () => {
  // Of 32 fields five are on demand, `factoryId` needs a permission and `isOnSale` is hidden for a
  // new style; that leaves 25, and the company's field makes 26.
  const usual = shown(true)
  expect([usual.length, usual.at(-1)]).toEqual([26, 'customField-7'])
  expect([usual.includes('syncIs'), usual.includes('isOnSale')]).toEqual([true, false])
  expect([shown(false).includes('syncIs'), shown(false).includes('isOnSale')]).toEqual([false, true])
  expect(usual).not.toContain('factoryId')

  const user = useUserStore()
  user.permissions = ['supplierInfoDataPermission']
  // In each pair 1 shows a field and 0 hides it. `name` is shown in spite of its 0, as it is
  // `disabled`; `firstOrderTime` appears though it is on demand; fields not mentioned follow in
  // their usual order, from `goodsSn` on.
  const customCols = [{ 'customField-7': 1 }, { remark: 1 }, { name: 0 }, { sex: 0 }, { firstOrderTime: 1 }]
  user.userConfigList = [{ configKey: GOODS_BASE_INFO_CONF, configValue: JSON.stringify({ customCols }) }]
  const own = shown(true)
  expect(own.slice(0, 5)).toEqual(['customField-7', 'remark', 'name', 'firstOrderTime', 'goodsSn'])
  expect([own.includes('sex'), own.includes('factoryId')]).toEqual([false, true])
})

it('reads a style where it cannot be changed, without what stands over it', () => {
  const form = loadStyle({
    goodsDTO: { id: 7, name: '连衣裙', goodsSn: 'LQ007', sex: 0, year: '2023.5', isOnSale: 1 },
    goodsSkuDTOList: [
      { id: 14, colorId: 1, colorName: '黑色', sizeId: 4, sizeName: 'S' },
      { id: 24, colorId: 2, colorName: '漂白', sizeId: 4, sizeName: 'S', isDisable: 1 },
    ],
  })
  const text = mount(GoodsBaseFacts, { props: { form } }).text()
  // The disabled SKU is the only one in 漂白, so that colour is left out. Sex 0 is a real choice,
  // and the .5 in the year stands for its second half.
  for (const part of ['颜色黑色尺码S来源空', '性别通款年份2023下半年', '启用状态启用'])
    expect(text).toContain(part)
  expect(text).not.toContain('LQ007')
})

it('tells whoever gives a style other sizes that what differed by size is to be entered anew', async () => {
  const color = { colorId: 1, colorName: '黑色' }
  // Same colour, two sizes: the material below takes the size id as its amount, so 4 and 5 differ
  // by size.
  const skus = [4, 5].map(sizeId => ({ ...color, id: 10 + sizeId, sizeId, sizeName: `${sizeId}` }))
  const form = loadStyle({
    goodsDTO: { id: 7, name: '连衣裙', goodsSn: 'LQ007', sex: 0, year: '2023.5' },
    goodsSkuDTOList: skus,
    goodsMaterialList: skus.map(goodsSkuDTO => ({
      materialId: 8,
      materialSkuId: 801,
      number: goodsSkuDTO.sizeId,
      goodsSkuDTO,
      materialSkuDTO: { materialName: '拉链' },
    })),
  })
  const field = mount(() => h(values('size', '尺码'), { form }))
  // Size 6 replaces both, and neither 4 nor 5 can be taken over for it, so the amount is left to
  // be entered.
  field.getComponent(ColorOrSizePicker).vm.$emit('update:modelValue', [{ id: 6, name: 'L' }])
  await settled()
  expect(document.body.textContent).toContain('用量待填写')
})

it.each([
  [2024, 1, '2024上半年'],
  [2024, 2, '2024下半年'],
  [0, 1, ''],
])('reads the year %i, half %i, as "%s"', (year, half, text) => expect(formatterYear(year, half)).toBe(text))
