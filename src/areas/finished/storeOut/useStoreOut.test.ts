import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { useStoreOut } from './useStoreOut'

useBackend()

it('goes to the client of the order that is chosen last, unless the user has said to whom', async () => {
  const { form, link } = useStoreOut()
  const [school, shop] = [
    { ordersSn: 'SC260314', clientId: 8, clientName: '东莞虎门镇中心小学' },
    { ordersSn: 'SC260308', clientId: 4, clientName: '厦门小麦田童装有限公司' },
  ]
  await link([school])
  await link([shop])
  expect(form.value.client?.id).toBe(4)

  form.value.client = { id: 5, name: '天津岸北劳保用品有限公司' }
  await link([school])
  expect(form.value.client.id).toBe(5)
})
