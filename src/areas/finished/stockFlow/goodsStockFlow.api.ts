import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { SkuMovement, SkuMovementQuery } from '@/areas/basedata'

export const queryGoodsStoredRecords = endpoint<
  PagedList<SkuMovement>,
  SkuMovementQuery & { goodsId: number },
  Paging
>('goods/stored/queryGoodsStoredRecords')
