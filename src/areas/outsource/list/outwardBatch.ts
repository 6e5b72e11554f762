import { OUTWARD_REVOKED, OUTWARD_TYPE, type OutwardOrder } from '../outward'

/** Whether some of it can still come back together with that of other orders. */
export const canJoin = ({ outwardType, outWardProgress = 0, state }: OutwardOrder) =>
  outwardType === OUTWARD_TYPE.BY_SKU && outWardProgress < 100 && state !== OUTWARD_REVOKED

/** Only the same work on the same style by the same factory comes back in one go. */
export const isSameWork = (first: OutwardOrder, other: OutwardOrder) =>
  first.goodsId === other.goodsId &&
  first.supplierId === other.supplierId &&
  first.workProcessNumber === other.workProcessNumber &&
  first.workProcessNames.every(name => other.workProcessNames.includes(name))
