/*
 * Types into the mounted stepper and compares the text of the field with the bound number after
 * each step.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { ref } from 'vue'
import CopiesStepper from './CopiesStepper.vue'

it('lets the user empty the field before he types, and never prints less than one', async () => {
  const copies = ref(1)
  const page = mount({
    components: { CopiesStepper },
    setup: () => ({ copies }),
    template: '<CopiesStepper v-model="copies" :max="999" />',
  })
  const field = page.get('input')
  await field.trigger('focus')
  await field.setValue('')
  // The empty text is not passed on: the number stays 1.
  expect([field.element.value, copies.value]).toEqual(['', 1])
  await field.setValue('12')
  expect(copies.value).toBe(12)
  await field.setValue('')
  await field.trigger('blur')
  // Leaving the empty field gives 1, not the 12 typed before.
  expect([field.element.value, copies.value]).toEqual(['1', 1])
})
