import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import { baseInfoColumns, GOODS_BASE_INFO_CONF, shownColumns } from './baseInfoColumns'
import { formatterYear } from './choices'

beforeEach(() => setActivePinia(createPinia()))

const definitions = [{ attributeDefinitionId: 7, attributeName: '版型', attributeType: 4 }]
const shown = (isNew: boolean) => shownColumns(baseInfoColumns(isNew, definitions)).map(({ field }) => field)

it('shows the fields that a style has, in the order of the user', () => {
  const usual = shown(true)
  expect([usual.length, usual.at(-1)]).toEqual([26, 'customField-7'])
  expect([usual.includes('syncIs'), usual.includes('isOnSale')]).toEqual([true, false])
  expect([shown(false).includes('syncIs'), shown(false).includes('isOnSale')]).toEqual([false, true])
  expect(usual).not.toContain('factoryId')

  const user = useUserStore()
  user.permissions = ['supplierInfoDataPermission']
  const customCols = [{ 'customField-7': 1 }, { remark: 1 }, { name: 0 }, { sex: 0 }, { firstOrderTime: 1 }]
  user.userConfigList = [{ configKey: GOODS_BASE_INFO_CONF, configValue: JSON.stringify({ customCols }) }]
  const own = shown(true)
  expect(own.slice(0, 5)).toEqual(['customField-7', 'remark', 'name', 'firstOrderTime', 'goodsSn'])
  expect([own.includes('sex'), own.includes('factoryId')]).toEqual([false, true])
})

it.each([
  [2024, 1, '2024上半年'],
  [2024, 2, '2024下半年'],
  [0, 1, ''],
])('reads the year %i, half %i, as "%s"', (year, half, text) => expect(formatterYear(year, half)).toBe(text))
