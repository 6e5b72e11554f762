import { roles } from '#backend/organisation/roles'
import { staff } from '#backend/organisation/staff'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { backButtonManager } from '@/platform/backButtonManager'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { useBackend } from '../testing'
import AddStaff from './AddStaff.vue'

useBackend('roleGet', 'userEdit')
beforeEach(() => {
  setActivePinia(createPinia())
  useUserStore().permissions = ['roleGet']
})

it('lets a name be typed that has a blank in it', async () => {
  const editor = mount(AddStaff, { attachTo: document.body })
  await flushPromises()
  const name = editor.get<HTMLInputElement>('input')
  await name.setValue('Mary')
  await name.setValue('Mary ')
  expect(name.element.value).toBe('Mary ')
})

it('shows what has changed in its popups, also when the back key closed them', async () => {
  const editor = mount(AddStaff, { props: { id: 3 }, attachTo: document.body })
  await flushPromises()

  tap('邀请绑定')
  await flushPromises()
  staff.update(3, { assistantId: 'W1', assistantNickname: '秀兰' })
  backButtonManager.popHandler()
  await flushPromises()
  expect(editor.text()).toContain('秀兰')
  staff.update(3, { assistantId: undefined, assistantNickname: undefined })

  tap('【角色权限管理】')
  await flushPromises()
  const { name } = roles.get(2)
  roles.update(2, { name: '面料仓管' })
  backButtonManager.popHandler()
  await flushPromises()
  expect(editor.text()).toContain('面料仓管')
  roles.update(2, { name })
})
