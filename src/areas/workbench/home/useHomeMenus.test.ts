import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { useUserStore } from '@/store/user'
import { useServer } from '../testing'
import { useHomeMenus } from './useHomeMenus'

useEmptyScreens()
const server = useServer()

async function shownMenus(saved?: string) {
  const configKey = 'homeMenus'
  server.answer({
    'system/userConfig/queryUserConfigList': saved === undefined ? [] : [{ configKey, configValue: saved }],
  })
  let menus: ReturnType<typeof useHomeMenus> | undefined
  mount({ render: () => null, setup: () => void (menus = useHomeMenus()) })
  await flushPromises()
  return menus?.configMenus.value.map(({ name }) => name)
}

it('shows what the user has chosen, without functions that no longer exist', async () => {
  expect(await shownMenus('["LOGQUERY","GONE","MATERIALISSUEORDER","PRODUCTIONORDER"]')).toEqual([
    '日志查询',
    '生产单',
  ])
  // The company has material issues turned off, which may change again.
  expect(useUserStore().homeMenus).toEqual(['LOGQUERY', 'MATERIALISSUEORDER', 'PRODUCTIONORDER'])
})

it.each([
  ['[]', 0],
  ['', 10],
  ['["LOG', 10],
  [undefined, 10],
])('a saved choice %j leaves %i functions', async (saved, count) => {
  expect(await shownMenus(saved)).toHaveLength(count)
})
