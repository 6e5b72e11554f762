import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { factoryLine } from '../factory/factoryLine'
import { RECOVERY } from '../factory/factoryKinds'
import { useOrderHead } from '../factory/useOrderHead'
import { recoverable, useRecoveryLines } from './useRecoveryLines'

const stock = { sumIssueInNumber: 10, sumRefundNumber: 2, sumPickNumber: 5, sumRecoveryNumber: 3 }

it.each([
  ['what is left', stock, 4],
  ['no less than nothing', { ...stock, sumIssueInNumber: 3 }, 0],
  ['nothing where a figure is missing', { ...stock, sumPickNumber: undefined }, 0],
  ['nothing of an unknown material', undefined, 0],
])('fetches back %s', (_, known, quantity) => expect(recoverable(known)).toBe(quantity))

it('fills in what can come back with the first tap once the network is back', async () => {
  connectQuietly()
  const request = vi.spyOn(http, 'request').mockRejectedValue(new Error('offline'))
  const head = useOrderHead(RECOVERY)
  const { lines, isFilled } = useRecoveryLines(head)
  head.order.value.from = { id: 22, name: '' }
  lines.value = [factoryLine({ materialId: 7, materialSkuId: 701, materialName: '', materialSn: '' }, 1)]
  isFilled.value = true
  await expect.poll(() => isFilled.value).toBe(false)
  expect(lines.value[0]?.number).toBe(1)

  request.mockResolvedValue({
    headers: {},
    data: { status: 200, data: [{ materialSkuId: 701, ...stock }] },
  })
  isFilled.value = true
  await expect.poll(() => lines.value[0]?.number).toBe(4)
})
