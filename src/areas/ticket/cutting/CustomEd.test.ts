/*
 * Adds one lot of bundles, types a second lot and saves without adding it, then waits for the page
 * to say so with 尚未添加.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import type { OrderSku, ProduceOrderHead } from '@/areas/production'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { tap } from '@/platform/testing'
import CustomEd from './CustomEd.vue'

useEmptyScreens()

it('tells whoever saves a cut of the bundles that he has typed but not added', async () => {
  logIn(['cutBedTicketEdit'])
  const sku = { skuId: 1, goodsId: 1, colorId: 1, colorName: '黑色', sizeId: 2, sizeName: 'S', number: 40 }
  // The form has to hang in the document, since the last check reads the text of the whole body.
  const form = mount(CustomEd, {
    attachTo: document.body,
    props: { order: { ordersSn: 'SC260320' } as ProduceOrderHead, orderGoodsList: [sku as OrderSku] },
  })
  const [pieces, bundles] = form.findAll('input[inputmode]')
  async function type() {
    await pieces?.setValue('20')
    await bundles?.setValue('2')
  }
  tap('黑色')
  tap('S')
  await type()
  tap('添加编菲')
  await flushPromises()

  // Same figures again: the first lot is already added, so just this one is pending.
  await type()
  tap('保存编菲')
  await expect.poll(() => document.body.textContent).toContain('尚未添加')
})
