import { accSub } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { REVOKED } from '../books/Documents'
import { Tally } from '../books/lines'
import { materialSkus } from '../material/materials'
import { numbersOf } from '../warehouse-docs/records'
import { deliveries, isTaken, pendingDeliveries, sentOf } from './deliveries'

/** Of each material, in base units, what suppliers have still to send, and what they have sent and nobody received. */
export function underway() {
  const waitSend = new Tally<number>()
  const waitTake = new Tally<number>()
  const materialOf = (skuId: number) => materialSkus.get(skuId).materialId
  for (const { businessSn } of pendingDeliveries.all()) {
    const { state, asked } = materialRecords.pending('in', businessSn)
    if (state === REVOKED) continue
    const sent = sentOf(businessSn)
    for (const [skuId, number] of numbersOf(asked))
      waitSend.add(materialOf(skuId), Math.max(0, accSub(number, sent.of(skuId))))
    for (const delivery of deliveries.where({ businessSn }))
      if (!isTaken(delivery))
        for (const { materialId, sendNumber } of delivery.lines) waitTake.add(materialId, sendNumber)
  }
  return { waitSend, waitTake }
}
