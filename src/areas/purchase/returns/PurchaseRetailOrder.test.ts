/*
 * Goes through the return page as a user would: saves a draft, meets a failed load, retries, and
 * then sends the goods back.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { permissionKeys } from '@/common/permissions'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { getPurchaseReturn } from './purchaseReturns.api'
import PurchaseRetailOrder from './PurchaseRetailOrder.vue'

useBackend(...permissionKeys)
useEmptyScreens()

it('takes a draft for no more than that, though it could not be shown again after saving', async () => {
  const query = { ordersSn: 'WLCGTH260332' }
  logIn([...permissionKeys])
  mount(PurchaseRetailOrder, { props: query, attachTo: document.body })
  await settled()

  const request = vi.mocked(http.request)
  const answer = request.getMockImplementation()
  // Saving itself is answered as usual, but it queues one rejection, so the very next request
  // fails. The former implementation had to be fetched beforehand, since calling request in here
  // would lead back to this function.
  request.mockImplementation(async config => {
    if (config.url?.includes('saveDraft')) request.mockRejectedValueOnce(new Error('offline'))
    return answer?.(config)
  })
  tap('草稿')
  await settled()
  tap('加载失败，点击重试')
  await settled()
  tap('退货')
  await settled()
  expect((await getPurchaseReturn({ query })).data.order.state).not.toBe(1)
})
