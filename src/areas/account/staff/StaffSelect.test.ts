/*
 * Opens the staff picker with various props, taps rows and buttons by their text and reads the
 * rows it emits with `confirm`. The cases cover a single choice, a multiple choice with a filter,
 * and a staff member added from within the picker. Changes to `staff` come before the picker
 * loads, or before it is told of them.
 */
import { staff } from '#backend/organisation/staff'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { useUserStore } from '@/store/user'
import StaffEditor from './StaffEditor.vue'
import { canDoTasks, type ChosenStaff } from './chosenStaff'
import StaffSelect from './StaffSelect.vue'

useBackend('userEdit')
beforeEach(() => {
  useUserStore().permissions = ['userEdit']
})

/**
 * Mounts the picker and waits for its first list. `chosen` gives one list of rows for each
 * `confirm` so far, and undefined before the first.
 */
async function open(props: InstanceType<typeof StaffSelect>['$props']) {
  const picker = mount(StaffSelect, { props, attachTo: document.body })
  await flushPromises()
  return {
    picker,
    async tap(text: string) {
      const found = [...document.querySelectorAll<HTMLElement>('main p, .van-checkbox, button')]
      // Takes the first match in document order, and a part of the text is enough. Without a match
      // nothing is clicked, and the later expectation has to fail.
      found.find(({ textContent }) => textContent?.includes(text))?.click()
      await flushPromises()
    },
    chosen: () => picker.emitted<[ChosenStaff[]]>('confirm')?.map(([rows]) => rows),
  }
}

it('gives the whole row of the one who was tapped, and none when he was chosen already', async () => {
  const { tap, chosen } = await open({ chosen: [{ id: 4, name: '周敏' }] })
  await tap('何晓琳')
  expect(chosen()).toEqual([
    [expect.objectContaining({ id: 5, departmentName: '业务部', bankCard: expect.any(String) })],
  ])
  // The props still name id 4, so the picker itself must remember that 5 was chosen last; the
  // second tap then takes him back and confirms an empty list.
  await tap('何晓琳')
  expect(chosen()?.[1]).toEqual([])
})

it('ticks all who may be chosen, and drops who was disabled since he was chosen', async () => {
  // An `accountType` of 2 fails `canDoTasks`, which lets only 0 and 1 pass, so ticking the whole
  // page must leave out id 2.
  staff.update(2, { accountType: 2 })
  const disabled = { id: 26, name: '莫小燕' }
  const { picker, tap, chosen } = await open({
    chosen: [disabled],
    multiple: true,
    selectAll: true,
    canChoose: canDoTasks,
  })
  await tap('李桂芳')
  // The picker began with one chosen row, yet counts 0: the disabled one is dropped, and the tap
  // on a row that may not be chosen adds nothing.
  expect(picker.text()).toContain('已选0个')
  await tap('全选本页')
  expect(picker.text()).toContain('已选24个')
  await tap('选好了')
  const ids = chosen()?.[0]?.map(({ id }) => id)
  expect(ids).toContain(25)
  expect(ids).not.toContain(disabled.id)
  expect(ids).not.toContain(2)
})

it('chooses a staff member who was added on the spot, wherever the list has him', async () => {
  const { picker, tap, chosen } = await open({ addAndSelect: true })
  await tap('新增')
  await import('./StaffEditor.vue')
  await flushPromises()
  const { id } = staff.insert({ ...staff.get(3), name: '新来的', loginName: 'xinlaide', phone: '' })
  // Plays the part of a finished save. The picker gets no more than the id and has to find the row
  // for it before it can confirm.
  picker.findComponent(StaffEditor).props('onSaved')?.(id)
  await flushPromises()
  expect(chosen()).toEqual([[expect.objectContaining({ id, name: '新来的' })]])
})
