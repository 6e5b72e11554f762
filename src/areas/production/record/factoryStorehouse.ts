import { queryStorehouseList } from '@/api/defaults.api'
import { AWAITED, orNothing } from '@/api/orNothing'

/** The warehouse that stands at a factory, if it has one. */
export async function factoryStorehouse(supplierId: number) {
  const body = { supplierId }
  const found = await orNothing(queryStorehouseList, { ...AWAITED, body, query: { page: 1, limit: 1 } })
  return found?.list[0]
}
