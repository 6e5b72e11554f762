/*
 * Describes the filter of the design order list and turns it into query conditions. The form holds
 * whole chosen objects so that their names can be shown, while `designOrderConditions` sends only
 * their ids. `daysFault` is a separate check that the conversion doesn't call, so a caller has to
 * run it first.
 */
import type { ChosenStaff } from '@/areas/account'
import type { Brand, GoodsCategory } from '@/areas/basedata'
import type { GoodsPlanRecord } from '@/areas/goods'
import type { ChosenClient, ChosenSupplier } from '@/areas/partner'
import { filterValues } from '@/kit/filter/filterValues'
import type { DesignOrderQuery, DesignOrderSerial } from './designOrders.api'

/** The ranges of days, in the order in which they are asked for. */
export const DAYS = {
  businessTime: '下版日期',
  finishTime: '预计完成',
  deliveryTime: '交付时间',
  createTime: '创建时间',
} as const

type Day = keyof typeof DAYS
/**
 * Makes `businessTimeBegin` and `businessTimeEnd` out of `businessTime`; a new entry in `DAYS`
 * therefore also needs its two empty values in `noDesignOrderFilter`.
 */
type Days = { [Name in Day as `${Name}${'Begin' | 'End'}`]: number | '' }

export interface DesignOrderFilter extends Days {
  serial?: DesignOrderSerial
  type?: number
  designOrderMode?: number
  category?: Pick<GoodsCategory, 'id' | 'name'>
  designer?: ChosenStaff
  plan?: GoodsPlanRecord
  brand?: Brand
  supplier?: ChosenSupplier
  client?: ChosenClient
  follower?: ChosenStaff
  leader?: ChosenStaff
  handler?: ChosenStaff
}

export const noDesignOrderFilter = (): DesignOrderFilter => ({
  businessTimeBegin: '',
  businessTimeEnd: '',
  finishTimeBegin: '',
  finishTimeEnd: '',
  deliveryTimeBegin: '',
  deliveryTimeEnd: '',
  createTimeBegin: '',
  createTimeEnd: '',
})

/**
 * Whatever isn't taken out by name goes on under its own key, so a new field holding an object
 * must be listed here. The cast keeps the compiler from noticing a wrong key.
 */
export const designOrderConditions = ({
  serial,
  category,
  designer,
  plan,
  brand,
  supplier,
  client,
  follower,
  leader,
  handler,
  ...fixed
}: DesignOrderFilter) =>
  filterValues({
    ...fixed,
    designOrderSerialId: serial?.id,
    categoryId: category?.id,
    designer: designer?.id,
    planId: plan?.id,
    blandId: brand?.id,
    supplierId: supplier?.id,
    clientId: client?.id,
    followUserId: follower?.id,
    nodeLeaderId: leader?.id,
    handlerId: handler?.id,
  }) as DesignOrderQuery

/** Why the days that were chosen mean nothing. */
export function daysFault(filter: DesignOrderFilter) {
  for (const [name, title] of Object.entries(DAYS) as [Day, string][]) {
    const [begin, end] = [filter[`${name}Begin`], filter[`${name}End`]]
    // One end without the other is a fault. A title that already says 时间 or 日期 stays as it is;
    // 预计完成 becomes 预计完成时间.
    if (Boolean(begin) !== Boolean(end)) return `请选择${/时间|日期/.test(title) ? title : `${title}时间`}`
    if (begin && end && begin > end) return `${title}开始时间不能大于结束时间`
  }
  return undefined
}
