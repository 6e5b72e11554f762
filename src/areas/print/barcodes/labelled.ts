import type { PagedList } from '@/api/reply'
import type { BarcodePrintItem } from '@/common/printTypes'

/** A style, a material or one of their SKUs, as far as a bar code label needs it. */
export interface Labelled {
  id: number
  name: string
  sn: string
  /** Without one there is nothing to print. */
  barcode?: string
  stock?: number
  picture?: string
  /** Colour and size of a SKU. */
  variant?: string
  /** What tells it apart in a print job. */
  ids: Omit<BarcodePrintItem, 'times'>
}

export const WHOLE = 0
export const SKUS = 1

/** A page of records as what they are labelled with. */
export const labelledPage = <Row>({ data }: { data: PagedList<Row> }, labelOf: (row: Row) => Labelled) => ({
  data: { ...data, list: (data.list ?? []).map(labelOf) },
})
