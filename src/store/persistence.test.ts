/*
 * Takes a login through a full round: stored text is merged into the stores at their first use,
 * cleared by forgetLogin and written back. The text must be in local storage before persist is
 * called, since persist reads it once.
 */
import { createPinia, disposePinia, setActivePinia } from 'pinia'
import { afterEach, expect, it } from 'vitest'
import { createApp } from 'vue'
import { persist } from './persistence'
import { usePrinterStore } from './printer'
import { forgetLogin } from './reset'
import { useUserStore } from './user'

const pinia = createPinia()
afterEach(() => disposePinia(pinia))

it('brings a login back, and forgets it whole, also what earlier versions kept of it', async () => {
  const searchHostoryKey = { goods: ['连衣裙'] }
  localStorage.vuex = JSON.stringify({
    user: { userLoginInfo: { token: 'secret' }, userToken: 'secret', isUsedApp: true, searchHostoryKey },
    printer: { unEnableListSet: [3] },
  })
  // Pinia only queues plugins until an app uses it, so without this the merge would not reach the
  // stores.
  createApp({}).use(pinia)
  setActivePinia(pinia)
  persist(pinia)
  expect(useUserStore().userToken).toBe('secret')
  expect(usePrinterStore().unEnableListSet).toEqual([3])

  forgetLogin()
  // Outlasts the pause of 100 ms before a write; until then local storage still holds the old
  // text.
  await new Promise(resolve => setTimeout(resolve, 150))
  expect(localStorage.vuex).not.toContain('secret')
  expect(JSON.parse(localStorage.vuex)).toMatchObject({
    user: { isUsedApp: true, searchHostoryKey, userLoginInfo: {} },
    printer: { unEnableListSet: [3] },
  })
})
