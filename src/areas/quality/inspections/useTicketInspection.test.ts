import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { CHECK_IN, INSPECTED } from './inspection'
import { useInspectionForm } from './useInspectionForm'
import { useTicketInspection } from './useTicketInspection'

const sku = { skuId: 7, colorId: 1, sizeId: 2, ticketSn: 'A' }

it('counts no piece whose line the document, still on its way, would replace', async () => {
  connectQuietly()
  let bring = () => {}
  const coming = new Promise<void>(resolve => (bring = resolve))
  vi.spyOn(http, 'request').mockImplementation(async ({ url = '' }) => {
    const isDocument = url.includes('getBusinessSn')
    if (isDocument) await coming
    const data = isDocument
      ? { order: { goodsId: 9 }, orderGoodsList: [], ticketOrderGoodsList: [sku] }
      : { ...sku, number: 20 }
    return { headers: {}, data: { status: 200, data } }
  })
  const inspection = useInspectionForm()
  await inspection.turnTo(CHECK_IN.SCANNED)
  const chosen = inspection.choose({
    businessItem: INSPECTED.PRODUCE_ORDER,
    businessSn: 'SC1',
    businessId: 1,
  })
  const { state, read } = useTicketInspection(inspection)
  await read('A')
  expect(state.counts[1]).toBe(0)

  bring()
  await chosen
  await read('A')
  expect(state.counts[1]).toBe(1)
  expect(inspection.lines.value).toMatchObject([{ ticketSn: 'A', type: 1, number: 1 }])
})
