/*
 * Checks that the three quality forms still open a stored document when the server no longer finds
 * its source. Lines and SKUs must then come from the stored data.
 */
import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { useInspectionForm } from './inspections/useInspectionForm'
import { useRepairForm } from './repairs/useRepairForm'
import { useReworkForm } from './rework/useReworkForm'

it('opens what was entered for a document that is gone by now', async () => {
  connectQuietly()
  // The refusal arrives as a resolved response with status 400 in its body, not as a rejected
  // promise.
  const refused = { headers: {}, data: { status: 400, message: '查询不到该菲票' } }
  vi.spyOn(http, 'request').mockResolvedValue(refused)
  const stored = {
    order: { ordersSn: 'ZJ1', state: 1, businessItem: 2, businessSn: 'A', businessId: 1, goodsId: 9 },
    orderGoodsList: [{ skuId: 7, colorId: 1, sizeId: 2, number: 3, defectiveNumber: 3, type: 2 }],
  }
  for (const form of [useInspectionForm(), useRepairForm(), useReworkForm()]) {
    await form.open(stored as never, false)
    expect(form.lines.value).toMatchObject([{ skuId: 7, number: 3 }])
    expect(form.skus.value).toMatchObject([{ skuId: 7 }])
  }
})
