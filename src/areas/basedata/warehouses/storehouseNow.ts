import { queryStorehouseList } from '@/api/defaults.api'
import { isGone, orNothing } from '@/api/orNothing'

const openOne = (id: number) => ({ body: { id, state: 1 }, query: { page: 1, limit: 1 } })

/** A warehouse of which an earlier document tells only the id; nothing when it was closed since. */
export async function storehouseNow(id: number | undefined) {
  return id ? (await orNothing(queryStorehouseList, openOne(id)))?.list[0] : undefined
}

/** Whether a warehouse that was chosen before was closed since. */
export const isStorehouseClosed = ({ id }: { id: number }) => isGone(queryStorehouseList, openOne(id))
