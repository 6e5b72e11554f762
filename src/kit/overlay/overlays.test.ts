/*
 * Opens the dialogs, the action sheet and the popover of the kit and checks what they emit and
 * where their slots appear. The choice dialogs are mounted without a parent that answers
 * `update:modelValue`, so the tests set that prop themselves to close and reopen them. `tap`
 * presses buttons and checkboxes by their text.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'
import ZdActionSheet from './ZdActionSheet.vue'
import ZdCheckboxDialog from './ZdCheckboxDialog.vue'
import ZdDialog from './ZdDialog.vue'
import ZdPopover from './ZdPopover.vue'
import ZdRadioDialog from './ZdRadioDialog.vue'

const list = [
  { id: 1, name: '色差' },
  { id: 2, name: '疵点' },
]

async function tap(...texts: string[]) {
  for (const text of texts) {
    const found = [...document.querySelectorAll<HTMLElement>('button, [role=checkbox]')]
    // The whole text has to match, apart from spaces around it. A text that is not found is passed
    // over, and the test then fails at what it expects.
    found.find(({ textContent }) => textContent?.trim() === text)?.click()
    await nextTick()
  }
}

async function openRadio(props: { echoValue?: number; required?: boolean }) {
  const dialog = mount(ZdRadioDialog<number>, { props: { list, modelValue: false, ...props } })
  // Mounted closed and opened afterwards, so the dialog goes through a real opening with
  // `echoValue` already there.
  await dialog.setProps({ modelValue: true })
  return dialog
}

// Without a tap the former choice is given again. Tapping the chosen entry takes the choice back
// and gives undefined, unless `required` holds it: then 1 stays 1.
it.each([
  { props: {}, taps: [], answer: undefined },
  { props: { echoValue: 1 }, taps: [], answer: 1 },
  { props: { echoValue: 1 }, taps: ['疵点'], answer: 2 },
  { props: { echoValue: 1 }, taps: ['色差'], answer: undefined },
  { props: { echoValue: 1, required: true }, taps: ['色差'], answer: 1 },
])('one choice: $props, tapping $taps, gives $answer', async ({ props, taps, answer }) => {
  const dialog = await openRadio(props)
  await tap(...taps, '确认')
  expect(dialog.emitted('confirm')).toEqual([[answer]])
  expect(dialog.emitted('update:modelValue')).toEqual([[false]])
})

it('forgets a choice that was not confirmed', async () => {
  const dialog = await openRadio({ echoValue: 1 })
  await tap('疵点')
  backButtonManager.popHandler()
  expect(dialog.emitted('confirm')).toBeUndefined()
  expect(dialog.emitted('update:modelValue')).toEqual([[false]])
  await dialog.setProps({ modelValue: false })
  await dialog.setProps({ modelValue: true })
  await tap('确认')
  // The reopened dialog starts from `echoValue` 1 again, not from the 2 that was tapped and left.
  expect(dialog.emitted('confirm')).toEqual([[1]])
})

it('several choices: ticks what was chosen before and gives the list', async () => {
  const dialog = mount(ZdCheckboxDialog<number>, { props: { list, echoValue: [1], modelValue: true } })
  await nextTick()
  await tap('疵点', '取消')
  expect(dialog.emitted('confirm')).toBeUndefined()
  await dialog.setProps({ modelValue: false })
  await dialog.setProps({ modelValue: true })
  // The tick from before the cancelling is gone, so this tap adds 2 to the 1. Had it stayed, the
  // tap would have removed it and given only 1.
  await tap('疵点', '确认')
  expect(dialog.emitted('confirm')).toEqual([[[1, 2]]])
})

it('shows what a screen puts into the places of an overlay', async () => {
  const actions = [{ name: '本扎完成', text: '复制' }]
  const action = ({ index }: { index: number }) => `第${index + 1}项`
  const shown = { modelValue: true }
  mount(ZdDialog, { props: shown, slots: { title: '标题', default: '内容', footer: '按钮' } })
  mount(ZdActionSheet, {
    props: { ...shown, actions },
    slots: { description: '说明', action, cancel: '返回' },
  })
  mount(ZdPopover, { props: { ...shown, actions }, slots: { reference: '更多', action } })
  await nextTick()
  // The texts follow the order of mounting, and the comparison is exact. The names in `actions`
  // are missing because the `action` slot replaces them, and 更多 because the popover's reference
  // stays in the wrapper, outside the document.
  expect(document.body.textContent).toBe('标题内容按钮说明第1项返回第1项')
})
