import type { Storehouse } from '@/api/defaults.api'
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

export interface DocumentInputs {
  ordersSn?: string
  businessSn?: string
  produceBatchSn?: string
  goodsSn?: string
  /** The warehouse that holds its material. */
  materialStorehouseId?: number | string
  materialStorehouseName?: string
  material?: { id: number }
}

export function documentStart<Copied>(
  inputs: Readonly<DocumentInputs & { copied?: Copied }>,
): DocumentStart<Copied> {
  const { ordersSn, businessSn, produceBatchSn, goodsSn, copied, material } = inputs
  const { materialStorehouseId: id, materialStorehouseName: name } = inputs
  return {
    ordersSn,
    link: businessSn ? { ordersSn: businessSn, produceBatchSn, goodsSn } : undefined,
    storehouse: id && name ? { id: Number(id), name } : undefined,
    copied,
    materialId: material?.id,
  }
}
