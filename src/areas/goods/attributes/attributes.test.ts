/*
 * Checks the company's own fields from loading to saving, against the test backend: first how a
 * record's values read, then how they are entered. Both tests draw every loaded definition through
 * `open` and start from the same `stored` rows.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { h, nextTick, ref, type VNode } from 'vue'
import { useUserStore } from '@/store/user'
import { loadAttributeDefinitions } from './attributeDefinitions'
import AttributeFact from './AttributeFact.vue'
import AttributeField from './AttributeField.vue'
import { savedAttributes, type HeldAttribute } from './attributes'
import type { AttributeDefinition } from './attributes.api'

useBackend()
beforeEach(() => {
  useUserStore().userLoginInfo = { token: 'T' }
})

const row = (attributeDefinitionId: number, attributeValue: string) => ({
  attributeDefinitionId,
  attributeValue,
})
/**
 * Month 2 is March, as months count from 0, and the hour must not show: the day reads 2026-03-08.
 * Field 5 has two rows, one for each picture.
 */
const stored = [
  row(1, '合体'),
  row(2, '0'),
  row(3, String(new Date(2026, 2, 8, 15).getTime())),
  row(4, '3'),
  row(5, '/a.jpg'),
  row(5, '/b.jpg'),
  // A field that is out of use.
  row(77, '旧值'),
]

/** All fields of the company, one under the other. */
async function open(draw: (definition: AttributeDefinition) => VNode) {
  const definitions = await loadAttributeDefinitions()
  const fields = mount(() => definitions.map(draw), { attachTo: document.body })
  await flushPromises()
  return fields
}

it('shows what a record has in the fields of the company', async () => {
  const fields = await open(definition => h(AttributeFact, { definition, values: stored }))
  const texts = fields.findAll('dd').map(value => value.text())
  // The number 0 has to show as such and not as empty.
  expect(texts.slice(0, 4)).toEqual(['合体', '0', '2026-03-08', '王秀兰'])
  expect(texts.at(-1)).toBe('空')
})

it('changes one field and leaves the others as they are', async () => {
  const values = ref<HeldAttribute[]>(stored)
  const change = (now: HeldAttribute[]) => (values.value = now)
  const fields = await open(definition =>
    h(AttributeField, { definition, modelValue: values.value, 'onUpdate:modelValue': change }),
  )
  const saved = () => savedAttributes(values.value)
  // Drawing the fields alone must change nothing, and the row of field 77, which has no
  // definition, must survive.
  expect(saved()).toEqual(stored)
  const [number] = fields.findAll('input')
  const type = async (text: string) => {
    await number?.setValue(text)
    await number?.trigger('blur')
  }
  await type('-.5')
  expect(saved()).toContainEqual(row(2, '-0.5'))
  // Nineteen digits are more than a JavaScript number holds exactly, so the value has to stay text
  // all the way; only the trailing point goes.
  await type('3586712345678901234.')
  // The chosen one, tapped again.
  await fields.get('.van-field[role=button]').trigger('click')
  await flushPromises()
  document.querySelectorAll<HTMLElement>('.van-popup [role=checkbox]')[1]?.parentElement?.click()
  await nextTick()
  // Field 1 is gone, since tapping the chosen option clears it and empty values are not sent.
  // Field 2 stands last, because `withValues` puts replaced values after all others.
  expect(saved()).toEqual([...stored.slice(2), row(2, '3586712345678901234')])
})
