/*
 * Sends links through enterDeepLink and looks at where the user arrives, what is shown and whether
 * the message is marked as read. A link is first checked against login, company and rights, then
 * waits a second on a fake clock, and only then opens its screen. The tests change the login, the
 * rights or the current screen around that wait.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { enterDeepLink, shareParams } from './deepLinks'
import * as messages from './linkedMessages.api'
import { currentScreen, navigate } from '../router'
import { arrival, logIn, useEmptyScreens } from '../testing'
import { useLeaveQuestion } from '../unsaved'

useEmptyScreens()

const markRead = vi.spyOn(messages, 'updateMessageReadAndAlert')

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  markRead.mockResolvedValue({ status: 200, data: null })
  logIn([])
})
afterEach(() => {
  vi.useRealTimers()
  // Several tests expect no call at all, so calls and queued answers must not carry over.
  markRead.mockReset()
})

/**
 * encodeURI leaves a plus as it is, so the remark with "红+白" shows that reading the link does not
 * turn it into a space.
 */
const linkTo = (name: string, params: unknown) =>
  `pages/index?${name && `name=${name}&`}params=${encodeURI(JSON.stringify(params))}`

async function enter(link: string) {
  // The timer is set only after the check of rights, so this has to be awaited before the clock
  // moves.
  await enterDeepLink(link)
  vi.advanceTimersByTime(999)
  expect(markRead).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  vi.useRealTimers()
  return arrival()
}

it.each([
  ['todoDetail', { taskId: '31' }, { query: { id: 31 }, params: { cid: 7, taskId: '31' } }],
  ['nodeDetail', { workProcessId: '8' }, { query: {}, params: { cid: 7, workProcessId: 8 } }],
  [
    'productionDetail',
    { ordersSn: 'SC1', remark: '红+白 50%' },
    {
      query: { cid: 7, ordersSn: 'SC1', remark: '红+白 50%' },
      params: { cid: 7, ordersSn: 'SC1', remark: '红+白 50%' },
    },
  ],
  ['', { ordersSn: 'SC1' }, { name: 'home', query: {}, params: {} }],
])('a link to "%s" with %o opens after a second', async (name, params, visit) => {
  logIn(['todoTaskGetScope', 'produceOrderGetByFollower'])
  expect(await enter(linkTo(name, { cid: 7, ...params }))).toEqual({ name, ...visit })
  expect(document.body.textContent).toBe('')
})

const todo = linkTo('todoDetail', { cid: 7, taskId: 31 })

// The company must match strictly: '7' is not 7. The broken link also has no question mark, so it
// is read from its first character. "constructor" is a property that plain objects inherit, not a
// screen.
it.each([
  ['of another company', linkTo('todoDetail', { cid: 8, taskId: 31 }), ''],
  ['whose company is a text', linkTo('goodsDetail', { cid: '7' }), ''],
  ['without a company', linkTo('goodsDetail', {}), ''],
  ['with a list for its params', linkTo('goodsDetail', [7]), ''],
  ['with broken params', 'name=goodsDetail&params={"cid":7', ''],
  ['to no screen', linkTo('constructor', { cid: 7 }), ''],
  ['around the right', linkTo('Redirect', { cid: 7, name: 'todoDetail', id: 31 }), ''],
  ['without the right', todo, '权限不足，请联系管理员设置「todoTaskGetScope」权限'],
])('a link %s opens nothing', async (_, link, shown) => {
  expect(await enter(link)).toMatchObject({ name: 'home', query: {} })
  expect(document.body.textContent).toBe(shown)
  expect(markRead).not.toHaveBeenCalled()
  expect(shareParams.isUpdateRead).toBe(false)
})

it('opens nothing before anyone has logged in', async () => {
  // Neither link nor login names a company, so comparing the two would find them equal; the
  // missing token has to stop the link.
  logIn([], {})
  expect(await enter(linkTo('goodsDetail', {}))).toMatchObject({ name: 'home', query: {} })
})

it('waits for the rights of a login that has just begun', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  user.userLoginInfo = { token: 'T', cid: 7 }
  // The rights come only with this call, so the link opens only if the check waits for it.
  vi.spyOn(user, 'GET_USERAUTHS').mockImplementation(async () => {
    logIn(['todoTaskGetScope'])
    return undefined
  })
  expect(await enter(todo)).toMatchObject({ name: 'todoDetail' })
})

it('opens nothing for a login that has ended meanwhile', async () => {
  await enterDeepLink(linkTo('goodsDetail', { cid: 7 }))
  // The timer already holds the former token, which is compared with the current one when the
  // second is over.
  logIn([], {})
  vi.advanceTimersByTime(1000)
  vi.useRealTimers()
  expect(await arrival()).toMatchObject({ name: 'home' })
})

it('marks the message as read; until then the workbench shows no alert', async () => {
  logIn(['todoTaskGetScope'])
  await enterDeepLink(todo)
  expect(shareParams).toEqual({ cid: 7, taskId: 31, isUpdateRead: true })

  markRead.mockRejectedValueOnce(new Error())
  // The clock has not moved since the first link, so both timers fire at the same moment; the last
  // call is that of this link, with its ids turned into text.
  await enter(linkTo('', { cid: 7, messageMapId: 5, messageId: 2 }))
  expect(markRead).toHaveBeenLastCalledWith(
    expect.objectContaining({ query: { id: '5', msgId: '2', readChannel: 2 } }),
  )
  expect(shareParams.isUpdateRead).toBe(false)
})

it('asks before it takes away what somebody is writing', async () => {
  await navigate('addGoods')
  // Mounted only to register the question; it draws nothing itself.
  mount({ setup: () => (useLeaveQuestion(() => '是否离开？'), () => null) })
  expect(await enter(linkTo('goodsDetail', { cid: 7 }))).toMatchObject({ name: 'addGoods' })
  expect(document.body.textContent).toContain('是否离开？')
  tap('离开')
  // The answer lets the waiting link go on without another delay, but the navigation takes a
  // moment, hence the polling.
  await expect.poll(currentScreen).toBe('goodsDetail')
})
