/*
 * Splits the wages earned on one production order by businessType, with 0 on one side and the rest
 * on the other. Booking numbers appear once each, and wages without one add none.
 */
import { getOrderRegistrations } from '@/areas/wage/orderWages.api'
import { wages } from '../books/books'
import { serve } from '../serve'

serve(getOrderRegistrations, ({ query: { produceOrdersSn } }) => {
  const earned = wages.rows({ produceOrdersSn })
  return {
    workTicketReportList: earned.filter(({ businessType }) => businessType === 0),
    reportList: earned.filter(({ businessType }) => businessType !== 0),
    accountRecordBusinessSnList: [...new Set(earned.flatMap(({ businessSn }) => businessSn ?? []))],
  }
})
