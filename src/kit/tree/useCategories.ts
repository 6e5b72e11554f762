import { buildTree } from './tree'
import { useSearchedList } from '../list/useSearchedList'
import { wholeList } from '../list/wholeList'
import type { CategoryKind } from './category'

/** The categories by name, as trees under those at the top. */
export const useCategories = ({ load }: CategoryKind) =>
  useSearchedList(
    () => ({}),
    async ({ searchKey }) => wholeList(buildTree(await load(searchKey))),
  )
