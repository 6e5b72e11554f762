import dayjs from 'dayjs'
import type { RegistrationQuery } from '../record/wages'

/** Whose registrations, and of what: a day, a month, an order, a cut, an inspection or a repair. */
export interface RegistrationScope extends RegistrationQuery {
  /** 2027-05-02, or 2027-05 for the whole month; bounds that are given count instead. */
  businessTime?: string | number | Date
}

const isSet = (value: unknown) => value !== undefined && value !== ''

/** A day ends at the next midnight. */
function range({ businessTime: time, businessBeginTime, businessEndTime }: RegistrationScope) {
  if (businessBeginTime && businessEndTime) return { businessBeginTime, businessEndTime }
  const begin = dayjs(
    typeof time === 'string' ? time.replaceAll('-', '/').replace(/^(\d+\/\d+)$/, '$1/1') : time,
  )
  const isMonth = typeof time === 'string' && time.length === 7
  return {
    businessBeginTime: begin.startOf('day').valueOf(),
    businessEndTime: isMonth
      ? begin.endOf('month').startOf('second').valueOf()
      : begin.startOf('day').add(1, 'day').valueOf(),
  }
}

export function scopeQuery(scope: RegistrationScope, anyDate?: boolean): RegistrationQuery {
  const { produceOrdersSn, businessKey, businessItem, businessDtId } = scope
  const { userId, workProcessNameList, bedNumber } = scope
  return {
    ...(businessKey ? { businessKey, businessItem, businessDtId } : { produceOrdersSn }),
    ...(!(businessKey && anyDate) && range(scope)),
    ...(isSet(userId) && { userId }),
    ...(workProcessNameList && { workProcessNameList }),
    ...(isSet(bedNumber) && { bedNumber }),
  }
}
