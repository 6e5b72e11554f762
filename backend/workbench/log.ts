/*
 * Answers the query for the log: filters the entries by type, handler and time, narrows them word
 * by word, turns their order round and returns one page with the handlers' names.
 */
import { queryLog } from '@/areas/workbench/log/log.api'
import { log } from '../books/log'
import { between, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'

serve(queryLog, ({ body, query }) => {
  const { businessTimeBegin, businessTimeEnd, searchKey = '', types, handlerIds } = body
  const found = log
    .all()
    .filter(
      ({ type, handlerId, businessTime }) =>
        (!types || types.includes(type)) &&
        (!handlerIds || handlerIds.includes(handlerId)) &&
        between(businessTime, businessTimeBegin, businessTimeEnd),
    )
  // Several words each narrow the search: an order and its ticket.
  const rows = searchKey.split(/\s+/).reduce((rest, word) => search(rest, word, 'contentText'), found)
  // Reversed before paging, so that the first page starts from the end of the log.
  return page(
    rows.toReversed().map(row => ({ ...row, handlerName: staffName(row.handlerId) })),
    query,
  )
})
