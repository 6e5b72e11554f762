/*
 * Answers the list of pickings and returns. Stored fields are filtered first, then the rows are
 * built, and only then come state, search and paging, which rely on what the rows contain.
 */
import { queryPickOrderList, type PickingQuery } from '@/areas/material-docs'
import { between, fits, newestFirst, page, search } from '../collection'
import { materials } from '../material/materials'
import { serve } from '../serve'
import { pickingRow } from './pickingRows'
import { pickings, type Picking } from './pickings'

/**
 * State is left out on purpose: for a submitted picking the stored state is not the one shown.
 */
const isWanted =
  (query: PickingQuery) =>
  (picking: Picking): boolean =>
    fits(picking, query, 'ordersSn', 'orderType', 'storehouseId', 'handlerId') &&
    picking.remark.includes(query.remark ?? '') &&
    between(picking.businessTime, query.businessTimeBegin, query.businessTimeEnd)

/** What people search for. */
function found(picking: Picking) {
  // Material names and numbers are joined into one text, so a search for either finds the picking.
  const names = picking.lines.flatMap(({ materialId }) => {
    const { name, sn } = materials.get(materialId)
    return [name, sn]
  })
  return { ...pickingRow(picking), names: names.join(' ') }
}

serve(queryPickOrderList, ({ body, query }) => {
  const { searchKey, state, stateList } = body
  // Sorting comes before paging, and rows are built only for pickings that passed the first
  // filter.
  const rows = pickings
    .all()
    .filter(isWanted(body))
    .toSorted(newestFirst)
    .map(found)
    .filter(
      row => (state === undefined || state === row.state) && (!stateList || stateList.includes(row.state)),
    )
  const fields = ['ordersSn', 'businessSn', 'produceBatchSn', 'goodsSn', 'storehouseName', 'names'] as const
  return page(search(rows, searchKey, ...fields), query)
})
