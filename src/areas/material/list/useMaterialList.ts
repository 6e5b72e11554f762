/*
 * Joins the filter, search, sort and paging of a material list into requests of 20 rows a page.
 * The caller may bring a loader and a warehouse of its own. The warehouse comes as a getter, so
 * that it is read afresh for each request and can be watched.
 */
import { watch } from 'vue'
import type { PagedList, Paging } from '@/api/reply'
import { useSearchedList } from '@/kit/list/useSearchedList'
import type { SortColumn } from '@/kit/widgets/search/sort'
import { getMaterialList, type MaterialQuery } from '../records/materials.api'
import type { CountedMaterial } from '../records/lookUps.api'
import { materialConditions, noMaterialFilter } from './materialFilter'

export type LoadMaterials = (call: {
  body: MaterialQuery
  query: Paging
  hideLoading: boolean
}) => Promise<{ data: PagedList<CountedMaterial> }>

export const MATERIAL_SORTS: SortColumn[] = [
  { key: 'updateTime', value: '默认' },
  { key: 'name', value: '名称' },
  { key: 'sn', value: '货号' },
  { key: 'number', value: '库存量' },
]

/** Materials to choose from, with search, sort and filter; without another word those that are enabled. */
export function useMaterialList(
  load: LoadMaterials = getMaterialList,
  storehouseId: () => number | undefined = () => undefined,
) {
  const materials = useSearchedList(
    noMaterialFilter,
    ({ page, sort, searchKey, id }, filter) => {
      // The caller's warehouse comes after the filter's conditions and so replaces one among them;
      // 0 counts as none.
      const body = {
        ...materialConditions(filter),
        storehouseId: storehouseId() || undefined,
        searchKey,
        id,
      }
      return load({ body, query: { page, limit: 20, ...sort }, hideLoading: true })
    },
    { keptAs: 'materials' },
  )
  // Rows loaded for one warehouse do not hold for the next.
  watch(storehouseId, () => void materials.list.reload())
  return materials
}
