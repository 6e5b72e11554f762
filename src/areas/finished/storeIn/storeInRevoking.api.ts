import { endpoint } from '@/api/endpoint'

/** 1 when something of the document was stored in; refuses where that cannot be taken back. */
export const checkGoodsStoreInRevoking = endpoint<0 | 1, void, { businessSn: string }>(
  'order/goodsStoreIn/checkDestroy',
  { optional: true },
)
