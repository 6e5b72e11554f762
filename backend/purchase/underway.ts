import { materialRecords } from '../books/books'
import { REVOKED } from '../books/Documents'
import { Tally } from '../books/lines'
import { materialSkus } from '../material/materials'
import { deliveries, isTaken, pendingDeliveries, toSendOf } from './deliveries'

/** Of each material, in base units, what suppliers have still to send, and what they have sent and nobody received. */
export function underway() {
  const waitSend = new Tally<number>()
  const waitTake = new Tally<number>()
  const materialOf = (skuId: number) => materialSkus.get(skuId).materialId
  for (const { businessSn } of pendingDeliveries.all()) {
    if (materialRecords.pending('in', businessSn).state === REVOKED) continue
    for (const [skuId, number] of toSendOf(businessSn)) waitSend.add(materialOf(skuId), number)
    for (const delivery of deliveries.where({ businessSn }))
      if (!isTaken(delivery))
        for (const { materialId, sendNumber } of delivery.lines) waitTake.add(materialId, sendNumber)
  }
  return { waitSend, waitTake }
}
