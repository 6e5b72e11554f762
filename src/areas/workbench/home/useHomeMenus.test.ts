import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent } from 'vue'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { useUserStore } from '@/store/user'
import { useServer } from '../testing'
import { useHomeMenus } from './useHomeMenus'

useEmptyScreens()
const server = useServer()

async function open(saved?: string) {
  const configKey = 'homeMenus'
  server.answer({
    'system/userConfig/queryUserConfigList': saved === undefined ? [] : [{ configKey, configValue: saved }],
  })
  const home = mount(defineComponent({ setup: useHomeMenus, render: () => null }))
  await flushPromises()
  return home.vm
}

const shownMenus = async (saved?: string) => (await open(saved)).configMenus.map(({ name }) => name)

it('shows what the user has chosen, without functions that no longer exist', async () => {
  expect(await shownMenus('["LOGQUERY","GONE","MATERIALISSUEORDER","PRODUCTIONORDER"]')).toEqual([
    '日志查询',
    '生产单',
  ])
  // The company has material issues turned off, which may change again.
  expect(useUserStore().homeMenus).toEqual(['LOGQUERY', 'MATERIALISSUEORDER', 'PRODUCTIONORDER'])
})

it('shows the workbench after a login in one go, and the next time at once', async () => {
  localStorage.clear()
  const home = await open()
  useUserStore().sysConfigList = [{ configKey: 'isOpenMaterialIssue', configValue: '1', enable: 1 }]
  await flushPromises()
  expect(home.isKnown).toBe(false)
  logIn([])
  await flushPromises()
  expect(home.isKnown).toBe(true)
  expect((await open()).isKnown).toBe(true)

  localStorage.clear()
  useUserStore().$reset()
  await flushPromises()
  expect((await open()).isKnown).toBe(false)
})

it.each([
  ['[]', 0],
  ['', 10],
  ['["LOG', 10],
  [undefined, 10],
])('a saved choice %j leaves %i functions', async (saved, count) => {
  expect(await shownMenus(saved)).toHaveLength(count)
})
