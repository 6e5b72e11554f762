import { showFailToast } from 'vant'
import { RequestError } from '@/api/client'
import { useSearchedList } from '../list/useSearchedList'
import type { Entry, ListedDictionary } from './dictionary'

/** The records of a dictionary by name: all of them, or those that are offered to be chosen. */
export function useDictionaryList(
  { calls }: Pick<ListedDictionary<Entry>, 'calls'>,
  isOffered?: (row: Entry) => boolean,
) {
  return useSearchedList(
    () => ({}),
    async ({ page, searchKey: name }) => {
      const call = { body: { name }, query: { page, limit: 20 }, hideLoading: true }
      const { data, message = '接口请求失败' } = await calls.queryList(call, isOffered !== undefined)
      if (!data?.list) {
        showFailToast(message)
        throw new RequestError(message)
      }
      return { data: isOffered ? { ...data, list: data.list.filter(isOffered) } : data }
    },
  )
}
