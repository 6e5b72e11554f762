/*
 * Mounts the defects section with three lines and plays the parent's part, to check that the
 * defects of a SKU never exceed what is left of it.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import Defects from './Defects.vue'
import type { DefectCounts } from './defectCounts'
import type { RecordLine } from './useFinishedRecord'

/**
 * 10 pieces wait in each line, so what is left is 10 less num.
 */
const line = (skuId: number, num: number): RecordLine => ({ goodsId: 1, skuId, waiting: 10, moved: 0, num })

it('has no defects left of what is taken out, or stored in after all', async () => {
  useUserStore().permissions = ['reworkOrderSubmit']
  let counts: DefectCounts = new Map()
  const section = mount(Defects, {
    props: {
      lines: [line(1, 4), line(2, 7), line(3, 9)],
      modelValue: counts,
      'onUpdate:modelValue': (chosen: DefectCounts) => {
        counts = chosen
        // Hands the choice back as a parent's v-model would; otherwise the section would go on
        // with the old map.
        void section.setProps({ modelValue: chosen })
      },
    },
    attachTo: document.body,
  })
  await section.get('[role=switch]').trigger('click')
  await flushPromises()
  tap('选好了')
  await flushPromises()
  // All that is left is proposed: 10 - 4 = 6, 10 - 7 = 3 and 10 - 9 = 1.
  expect([...counts]).toEqual([
    [1, 6],
    [2, 3],
    [3, 1],
  ])

  // Deletes the first row, SKU 1, which must stay away although 6 are still left of it.
  await section.get('[aria-label=删除]').trigger('click')
  await section.setProps({ lines: [line(1, 4), line(2, 9), line(3, 10)] })
  // More is stored in now, so the counts shrink: SKU 2 from 3 to 1, SKU 3 from 1 to 0, which keeps
  // its entry.
  expect([...counts]).toEqual([
    [2, 1],
    [3, 0],
  ])
})
