/*
 * Turns search text, sort and goods filter into the query of a sample loader, 18 rows to a page.
 * The loader is passed in, so samples of designs and of styles share this code. The warehouse is
 * read anew at every load.
 */
import { watch } from 'vue'
import { GOODS_FILTER, goodsFilterQuery } from '@/areas/goods'
import { filterValues } from '@/kit/filter/filterValues'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { LoadSamples } from './sampleKinds'

/** Samples with search, sort and filter; without another word those that are enabled. */
export function useSampleList<Row extends { id: number }>(
  load: LoadSamples<Row>,
  /** Whose stock the rows tell. */
  storehouseId: () => number = () => 0,
) {
  const samples = useSearchedList(
    () => GOODS_FILTER,
    ({ page, sort, searchKey }, filter) => {
      const {
        isOnSale,
        warnNumberLow: minStoredNumber,
        warnNumberTop: maxStoredNumber,
        ...conditions
      } = goodsFilterQuery(filter, 'sample-clothes')
      // `isOnSale` stays out of this step and is added afterwards, because its null has to reach
      // the server.
      const set = filterValues(
        {
          ...conditions,
          searchKey,
          minStoredNumber,
          maxStoredNumber,
          affectNumberStorehouseId: storehouseId(),
        },
        ['showZero', 'minStoredNumber', 'maxStoredNumber'],
      )
      // Null asks for all.
      return load({ body: { ...set, isOnSale }, query: { page, limit: 18, ...sort }, hideLoading: true })
    },
  )
  // The warehouse is not part of the filter, so a change of it needs a reload of its own.
  watch(storehouseId, () => void samples.list.reload())
  return samples
}
