/*
 * Mounts the quotation editor against the test backend and confirms it while a reload brings
 * another fee than the one it was opened with. The editor then has to ask, and must not go back on
 * its own.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, settled, tap } from '@/platform/testing'
import type { QuotationRecord } from '../quotations/quotations.api'
import QuotationEditor from './QuotationEditor.vue'

useEmptyScreens()
useBackend()

it('asks before the price is lost that the factory itself has named meanwhile', async () => {
  freshOverlays()
  const fees = (price: number) => [{ name: '车缝', price }]
  const quotation = {
    quotationOrderId: 1,
    attachments: [],
    quotationDts: fees(9),
  } as unknown as QuotationRecord
  const onBack = vi.fn()
  const editor = mount(QuotationEditor, {
    props: {
      quotation,
      // Swaps the fee of 9 for 12, as if it had changed after opening. `editor` is still unset
      // while `mount` runs, so this must be called later.
      reload: (): Promise<void> => editor.setProps({ quotation: { ...quotation, quotationDts: fees(12) } }),
      onBack,
    },
    attachTo: document.body,
  })
  await settled()
  tap('确定')
  await settled()
  expect(document.body.textContent).toContain('报价单已有新的修改')
  expect(onBack).not.toHaveBeenCalled()
  editor.unmount()
})
