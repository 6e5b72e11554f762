/*
 * Asks for the stock movements of one design, page by page, with the general movement query plus
 * the `designId`.
 */
import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { SkuMovement, SkuMovementQuery } from '@/areas/basedata'

export const queryDesignStoredRecords = endpoint<
  PagedList<SkuMovement>,
  SkuMovementQuery & { designId: number },
  Paging
>('design/stored/listStoredRecord')
