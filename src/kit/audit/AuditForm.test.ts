/*
 * Mounts the form over a record that changes between loading and submitting, and follows three
 * taps: the first two must send nothing, the third sends once.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, settled, tap } from '@/platform/testing'
import { restOfTap } from '../restOfTap'
import AuditForm from './AuditForm.vue'

useEmptyScreens()

it('agrees to nothing that was changed since the auditor has seen it', async () => {
  freshOverlays()
  const stored = { price: 2.5 }
  const audited = ref({ price: 0 })
  const send = vi.fn(async () => {})
  // Hands over a copy, so a later change of `stored` shows only after another load.
  const load = async () => void (audited.value = { ...stored })
  mount(() => h(AuditForm, { title: '审核', load, audited: audited.value, send, onBack: () => {} }), {
    attachTo: document.body,
  })
  await settled()
  stored.price = 27.5
  tap('提交')
  await settled()
  // The second half of a double tap.
  tap('提交')
  await settled()
  expect(send).not.toHaveBeenCalled()
  expect(document.body.textContent).toContain('内容已有改变')

  // Without this wait the next tap could still pass for part of the double tap.
  await restOfTap()
  tap('提交')
  await settled()
  expect(send).toHaveBeenCalledTimes(1)
})
