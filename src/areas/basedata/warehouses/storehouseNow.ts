import { queryStorehouseList } from '@/api/defaults.api'
import { orNothing } from '@/api/orNothing'

/** The warehouse of an earlier document, to begin another one with; nothing when it was closed since. */
export async function storehouseNow(id: number | undefined) {
  const query = { page: 1, limit: 1 }
  const found = id ? await orNothing(queryStorehouseList, { body: { id, state: 1 }, query }) : undefined
  return found?.list[0]
}
