import { queryStorehouseList, type Storehouse } from '@/api/defaults.api'
import { recordNow } from '@/api/stillOffered'

/** A warehouse of an earlier document, to begin another one with; nothing when it was closed since. */
export const storehouseNow = (storehouse?: Storehouse) =>
  recordNow(storehouse, queryStorehouseList, {
    body: { id: storehouse?.id, state: 1 },
    query: { page: 1, limit: 1 },
  })
