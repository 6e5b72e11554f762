import { command } from '@/api/endpoint'

/** Refuses where a record of the document cannot be taken back. */
export const checkGoodsStoreInRevoking = command<void, { businessSn: string }>(
  'order/goodsStoreIn/checkDestroy',
)
