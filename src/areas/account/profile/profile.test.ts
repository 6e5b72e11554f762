import { company } from '#backend/company'
import { configOf } from '#backend/configuration'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { arrival, logIn, useEmptyScreens } from '@/navigation/testing'
import { navigate } from '@/navigation/router'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import CorporateInfo from './CorporateInfo.vue'
import Profile from './Profile.vue'
import Redirect from './Redirect.vue'

useBackend('companyEdit')
useEmptyScreens()

it('saves what was changed of a company, and the rest as it was: a long name, no logo', async () => {
  logIn(['companyEdit'])
  const user = useUserStore()
  // Longer than what can be typed there, as a registration allows.
  const name = '东莞市虎门镇锦程制衣有限公司（一分厂、二分厂与电商部）'
  Object.assign(company(), { name, logo: '' })

  const screen = mount(CorporateInfo, { attachTo: document.body })
  await flushPromises()
  expect(user.companyInfo.logo).not.toBe('')
  vi.mocked(http.request).mockClear()
  await screen.get('[type=tel]').setValue('0769-81234567')
  tap('保存')
  tap('保存')
  await flushPromises()
  expect(http.request).toHaveBeenCalledOnce()
  expect(company()).toMatchObject({ name, phone: '0769-81234567', logo: '' })
  expect(user.companyInfo).toMatchObject({ name: expect.stringMatching(/电商部）$/), phone: '0769-81234567' })
})

it('saves the quality of pictures as it was loaded', async () => {
  const stored = { configKey: 'pictureQuality', name: '原图', configValue: '2' }
  configOf(1).set('pictureQuality', { ...stored })
  mount(Profile, { attachTo: document.body })
  await flushPromises()
  configOf(1).clear()
  tap('保存')
  await flushPromises()
  expect(configOf(1).get('pictureQuality')).toEqual(stored)
})

it('gives way to the screen that it names', async () => {
  await navigate('Redirect', { query: { name: 'AddPurchaseOrder', mode: 1, state: 1 } })
  mount(Redirect)
  expect(await arrival()).toMatchObject({ name: 'AddPurchaseOrder', query: { mode: 1, state: 1 } })
})
