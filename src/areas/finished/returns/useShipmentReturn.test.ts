import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { saveReturnDraft, submitReturn } from './shipmentReturns.api'
import { useShipmentReturn } from './useShipmentReturn'

useEmptyScreens()
useBackend('goodsRejectOrderDraft', 'goodsRejectOrderSubmit')

/** Opens a return as somebody has it before him. */
async function opened(given: Parameters<typeof useShipmentReturn>[0]) {
  let entry: ReturnType<typeof useShipmentReturn> | undefined
  mount({
    setup() {
      entry = useShipmentReturn(given)
      return () => null
    },
  })
  if (!entry) throw new Error('not mounted')
  await entry.load()
  await settled()
  return entry
}
const take = ({ form: { value } }: Awaited<ReturnType<typeof opened>>, pieces: number) =>
  value.lines.forEach(line => (line.num = pieces))

it('asks before the count of a colleague is overwritten, but not because others take back of the same goods', async () => {
  const sent = { outboundOrdersSn: 'SCCK260303' }
  const first = await opened(sent)
  take(first, 1)
  const { data: ordersSn } = await saveReturnDraft({ body: first.body() })
  const [own, colleague, other] = [await opened({ ordersSn }), await opened({ ordersSn }), await opened(sent)]

  take(other, 2)
  await submitReturn({ body: other.body() })
  expect(await own.mayOverwrite()).toBe(true)

  take(colleague, 3)
  await saveReturnDraft({ body: colleague.body() })
  const asked = own.mayOverwrite()
  await settled()
  tap('取消')
  expect(await asked).toBe(false)
})
