import type { Storehouse } from '@/api/defaults.api'
import { currentVisit } from '@/navigation/router'
import type { LinkedDocument } from '../picking/pickingOrder'

/** What the screen of a document is opened with. */
export interface DocumentStart<Copied> {
  /** Of one that is there already. */
  ordersSn?: string
  /** What a new one belongs to, and where that keeps its material. */
  link?: LinkedDocument
  storehouse?: Storehouse
  copied?: Copied
  /** Whoever comes from a material enters that one first. */
  materialId?: number
}

interface Inputs {
  ordersSn?: string
  businessSn?: string
  produceBatchSn?: string
  goodsSn?: string
}

export function documentStart<Copied>(inputs: Readonly<Inputs>): DocumentStart<Copied> {
  const { ordersSn, businessSn, produceBatchSn, goodsSn } = inputs
  const { query, params } = currentVisit()
  const { materialStorehouseId: id, materialStorehouseName: name } = query
  return {
    ordersSn,
    link: businessSn ? { ordersSn: businessSn, produceBatchSn, goodsSn } : undefined,
    storehouse: id && name ? { id: Number(id), name: String(name) } : undefined,
    copied: params.copied as Copied | undefined,
    materialId: (params.material as { id: number } | undefined)?.id,
  }
}
