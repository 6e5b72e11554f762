import { useSearchedList } from '@/kit/list/useSearchedList'
import { wholeList } from '@/kit/list/wholeList'
import { queryPropertyNameList } from './specs.api'

/** The specs of the company, all at once. */
export const useSpecList = () =>
  useSearchedList(
    () => ({}),
    async ({ searchKey }) => {
      const { data } = await queryPropertyNameList({ body: { searchKey }, hideLoading: true })
      return wholeList(data)
    },
  )
