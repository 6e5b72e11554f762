import { flushPromises } from '@vue/test-utils'
import { afterEach, expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { installShell, settled, tap, type ShellSetup } from '@/platform/testing'
import { showKeptAlive, useServer } from '../testing'
import Basis from './Basis.vue'

useEmptyScreens()
useServer()
afterEach(() => window.testShell?.remove())

async function show(setup: ShellSetup) {
  installShell(setup)
  const screen = showKeptAlive(Basis)
  await settled()
  return screen
}

it.each([
  [{}, '当前版本\u00a0V6.27.0'],
  [{ runningPackage: { label: 'v12' } }, '当前版本\u00a0V6.27.0.12'],
])('names the version that runs with %j', async (setup, text) => {
  const screen = await show(setup)
  expect(screen.get('footer p').element.textContent).toBe(text)
})

it('looks for no update without the right to store one', async () => {
  const screen = await show({ refused: ['WRITE_EXTERNAL_STORAGE'] })
  await screen.findAll('.van-cell').at(-1)?.trigger('click')
  await flushPromises()
  tap('不同意')
  await settled()
  expect(document.querySelector('.van-toast')?.textContent).toBe('未获取存储权限')
  expect(window.testShell.callsOf('updateApp.getServerVerInfo')).toEqual([])
})

it('offers a newer app with what is new in it', async () => {
  const screen = await show({ newestVersion: '7.0.0' })
  await screen.findAll('.van-cell').at(-1)?.trigger('click')
  await settled()
  expect(document.body.textContent).toContain('新增扫菲自动登记')
  tap('立即更新')
  expect(window.testShell.callsOf('updateApp.startUpdate')).toHaveLength(1)
})
