/*
 * Drives the mounted staff editor through its visible labels, then checks its text, the request it
 * sends or the callbacks it calls. Rows changed straight in `staff` or `roles` bypass the editor,
 * so it can show them only by asking the backend again. `flushPromises` lets a load or popup
 * settle before the next tap; what may take longer is polled.
 */
import { roles } from '#backend/organisation/roles'
import { staff } from '#backend/organisation/staff'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { noteChange } from '@/api/changes'
import { http } from '@/api/transport'
import { backButtonManager } from '@/platform/backButtonManager'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import StaffEditor from './StaffEditor.vue'

useBackend('roleGet', 'userEdit')
beforeEach(() => {
  useUserStore().permissions = ['roleGet', 'userEdit']
})

it('shows what has changed in its popups, also when the back key closed them', async () => {
  const editor = mount(StaffEditor, { props: { id: 3 }, attachTo: document.body })
  await flushPromises()

  tap('邀请绑定')
  await flushPromises()
  staff.update(3, { assistantId: 'W1', assistantNickname: '秀兰' })
  // Runs the handler of the back key instead of tapping a button of the popup, so this way of
  // closing has to load the editor anew as well.
  backButtonManager.popHandler()
  await flushPromises()
  expect(editor.text()).toContain('秀兰')

  tap('【角色权限管理】')
  await flushPromises()
  roles.update(2, { name: '面料仓管' })
  backButtonManager.popHandler()
  await flushPromises()
  expect(editor.text()).toContain('面料仓管')
})

it('sends no password back, and closes before the list is loaded anew', async () => {
  const userInfo = {
    id: 3,
    name: '王秀兰',
    loginName: 'worker',
    status: 1,
    password: 'A1',
    confirmPassword: 'A1',
  }
  // The record comes with both password fields filled in, so the editor really has something that
  // it must leave out when it saves.
  const reply = { headers: {}, data: { status: 200, data: { userInfo, roleIds: [3] } } }
  vi.mocked(http.request).mockResolvedValueOnce(reply)
  const back = vi.fn()
  // It waits for the network.
  const onSaved = () => new Promise<void>(() => {})
  mount(StaffEditor, { props: { id: 3, onBack: back, onSaved }, attachTo: document.body })
  await flushPromises()
  // A queued reply serves one request only; the load used up the first, so the same one is queued
  // again for the save.
  vi.mocked(http.request).mockResolvedValueOnce(reply)
  tap('保存')
  // The promise of `onSaved` never settles, so `onBack` can be called only if the editor does not
  // wait for it.
  await expect.poll(() => back).toHaveBeenCalled()
  const sent = vi.mocked(http.request).mock.calls.find(([{ url }]) => url?.includes('user/update'))?.[0].data
  // Makes sure that a real body was found; otherwise the check for passwords would prove nothing.
  expect(Object.keys(sent as object)).toEqual(expect.arrayContaining(['name', 'roleIds']))
  expect(JSON.stringify(sent)).not.toMatch(/password/i)
})

it('holds what was saved a moment ago, so that no old card number comes back', async () => {
  let answer = () => {}
  // Announces a change that stays under way until `answer` is called.
  noteChange(new Promise<void>(resolve => (answer = resolve)))
  const editor = mount(StaffEditor, { props: { id: 3 }, attachTo: document.body })
  await flushPromises()
  const bankCard = '6222021234567890123'
  // The card changes before `answer` ends the wait. An editor that had loaded at once would keep
  // the old number in its input.
  staff.update(3, { bankCard })
  answer()
  const typed = () => editor.findAll('input').map(({ element }) => element.value)
  await expect.poll(typed).toContain(bankCard)
})

it('asks before it gives up somebody half typed in, and nobody who has only looked', async () => {
  const back = vi.fn()
  const editor = mount(StaffEditor, { props: { onBack: back }, attachTo: document.body })
  await flushPromises()
  const arrow = editor.get('.van-nav-bar__left')
  await editor.get('input').setValue('王小明')
  await arrow.trigger('click')
  expect(document.body.textContent).toContain('是否放弃已填写的内容？')
  expect(back).not.toHaveBeenCalled()
  tap('离开')
  await expect.poll(() => back).toHaveBeenCalledOnce()

  const looked = mount(StaffEditor, { props: { id: 3, onBack: back }, attachTo: document.body })
  await flushPromises()
  // Nothing was typed here, so no question holds it up. Both editors share `back`, hence two calls
  // in all.
  await looked.get('.van-nav-bar__left').trigger('click')
  await expect.poll(() => back).toHaveBeenCalledTimes(2)
})
