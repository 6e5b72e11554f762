/*
 * Mounts the audit form with a recovery that says its order is still open, then ends the order
 * through `isEnded` and expects the ticked choice to follow.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { RECOVER_STATE } from '../outward'
import type { OutwardRecover } from '../recovery'
import RecoveryAudit from './RecoveryAudit.vue'

useEmptyScreens()

it('takes what was said of a delivery, but does not open an order again that has ended since', async () => {
  const recovery = { id: 1, recoverState: RECOVER_STATE.OPEN } as OutwardRecover
  const props = { recovery, isEnded: false, skus: [], processes: [], onBack: () => {} }
  const form = mount(RecoveryAudit, { props })
  // Gives the labels of all ticked radios, so other ticked ones do not matter to `toContain`.
  const chosen = () => form.findAll('[role=radio][aria-checked=true]').map(radio => radio.text())
  expect(chosen()).toContain('未结束')
  await form.setProps({ isEnded: true })
  expect(chosen()).toContain('结束回收')
})
