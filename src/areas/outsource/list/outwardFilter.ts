import type { ChosenStaff } from '@/areas/account'
import type { ChosenGoods } from '@/areas/goods'
import type { ChosenSupplier } from '@/areas/partner'
import { filterValues } from '@/kit/filter/filterValues'
import { OUTWARD_REVOKED, type OutwardFilter } from '../outward'

const unset = {
  recoverStateFilter: 0,
  remark: '',
  deliveryTimeBegin: '' as number | '',
  deliveryTimeEnd: '' as number | '',
  businessTimeBegin: '' as number | '',
  businessTimeEnd: '' as number | '',
}

export type OutwardChoices = typeof unset & {
  goods?: ChosenGoods
  supplier?: ChosenSupplier
  handler?: ChosenStaff
  /** What the caller of the list asked for; it ends with the first filter of the user's own. */
  given?: OutwardFilter
}

export const noOutwardFilter = (): OutwardChoices => ({ ...unset })

export const outwardConditions = ({
  given,
  goods,
  supplier,
  handler,
  ...fixed
}: OutwardChoices): OutwardFilter => ({
  ...(filterValues({
    ...fixed,
    goodsId: goods?.id,
    supplierId: supplier?.id,
    handlerId: handler?.id,
  }) as OutwardFilter),
  ...given,
})

/** Tabs that stand for a flag have its name; these also show what no state covers. */
export function tabConditions(tab: number | string): OutwardFilter {
  if (typeof tab === 'string') return { [tab]: 1 }
  if (tab === OUTWARD_REVOKED) return { state: tab }
  return { state: 2, ...(tab && { recoverState: tab }) }
}
