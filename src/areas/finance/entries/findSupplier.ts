import { getSupplier, type ChosenSupplier } from '@/areas/partner'

/** The supplier as a picker holds him, with what he is owed now; nothing without an id. */
export async function findSupplier(id: unknown): Promise<ChosenSupplier | undefined> {
  if (!Number(id)) return undefined
  const { data } = await getSupplier({ query: { id: Number(id) } })
  return { ...data, name: data.supplierName }
}
