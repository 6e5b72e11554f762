import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { pressBack } from '@/navigation/backKey'
import { navigate } from '@/navigation/router'
import { arrival, useEmptyScreens } from '@/navigation/testing'
import { useUserStore } from '@/store/user'
import { showKeptAlive, useServer } from '../testing'
import SetCommonFun from './SetCommonFun.vue'

useEmptyScreens()
const server = useServer()

const SAVE = 'system/userConfig/saveUserConfig'
const saved = () =>
  server
    .sentTo(SAVE)
    .map(data =>
      JSON.parse((data as { userConfigList: [{ configValue: string }] }).userConfigList[0].configValue),
    )

async function edit() {
  await navigate('SetCommonFun')
  const screen = showKeptAlive(SetCommonFun)
  const press = (label: string) => screen.get(`[aria-label=${label}]`).trigger('click')
  const doubleTap = async () => {
    await screen.get('.van-nav-bar__right button').trigger('click')
    await screen.get('.van-nav-bar__right button').trigger('click')
  }
  const pressRight = async () => {
    vi.advanceTimersByTime(1000)
    await doubleTap()
  }
  await pressRight()
  return { screen, press, pressRight }
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] })
  useUserStore().homeMenus = ['LOGQUERY', 'PRODUCTIONORDER']
})

it('saves what was chosen and removed', async () => {
  server.answer({ [SAVE]: null })
  const { screen, press, pressRight } = await edit()
  await press('删除日志查询')
  await press('添加工序审核')
  await pressRight()
  expect(screen.text()).toContain('全部功能')
  await flushPromises()
  expect(saved()).toEqual([['PRODUCTIONORDER', 'WORKPROCESSEDIT']])
  expect(useUserStore().homeMenus).toEqual(['PRODUCTIONORDER', 'WORKPROCESSEDIT'])

  // The company does not audit work processes: the next save lets go of what cannot be seen.
  await pressRight()
  await press('删除生产单')
  await pressRight()
  await flushPromises()
  expect(saved().at(-1)).toEqual([])
})

it('keeps the old choice until the server has the new one', async () => {
  const { press, pressRight } = await edit()
  await press('删除日志查询')
  await pressRight()
  await flushPromises()
  expect(useUserStore().homeMenus).toEqual(['LOGQUERY', 'PRODUCTIONORDER'])
})

it('keeps what is being edited when an earlier choice arrives late', async () => {
  const { screen, press } = await edit()
  await press('删除日志查询')
  useUserStore().homeMenus = ['LOGQUERY', 'PRODUCTIONORDER', 'PLANORDER']
  await flushPromises()
  expect(screen.find('[aria-label=删除日志查询]').exists()).toBe(false)
})

it('leaves the editor by the back key without changes, then the screen', async () => {
  const { screen, press, pressRight } = await edit()
  await press('删除日志查询')
  pressBack()
  await flushPromises()
  expect(screen.text()).toContain('全部功能')
  await pressRight()
  expect(screen.find('[aria-label=删除日志查询]').exists()).toBe(true)

  pressBack()
  await flushPromises()
  pressBack()
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(await arrival()).toMatchObject({ name: 'home' })
})
