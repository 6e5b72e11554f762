/*
 * Runs the scan flow through the real form, with http.request replaced so that each test decides
 * when an answer arrives. Both tests read ticket A several times and expect one piece, since a
 * read during a wait must be dropped.
 */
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
  // This read returns before lastRead is set; otherwise the one after bring would fall within the
  // pause of 2000 ms.
  await read('A')
  expect(state.counts[1]).toBe(0)

  bring()
  await chosen
  await read('A')
  expect(state.counts[1]).toBe(1)
  // The 20 in the answer is the ceiling for the ticket, not an amount: one scan adds 1.
  expect(inspection.lines.value).toMatchObject([{ ticketSn: 'A', type: 1, number: 1 }])
})

it('counts a piece once that is held before the camera until a late answer', async () => {
  connectQuietly()
  vi.useFakeTimers({ toFake: ['Date'] })
  let answer = () => {}
  const late = new Promise<void>(resolve => (answer = resolve))
  vi.spyOn(http, 'request').mockImplementation(async ({ url = '' }) => {
    if (url.includes('scanTicket')) await late
    return { headers: {}, data: { status: 200, data: { ...sku, number: 20, order: {}, orderGoodsList: [] } } }
  })
  const inspection = useInspectionForm()
  await inspection.choose({ businessItem: INSPECTED.PRODUCE_ORDER, businessSn: 'SC1', businessId: 1 })
  const { state, read } = useTicketInspection(inspection)
  const counted = read('A')
  // 3000 ms is past the pause of 2000, so it is isWaiting that has to stop the next read.
  vi.setSystemTime(Date.now() + 3000)
  void read('A')
  answer()
  await counted
  // Recording has set lastRead to the moment of the answer, so this read comes 0 ms later and is
  // dropped.
  await read('A')
  expect(state.counts[1]).toBe(1)
})
