import { wholeList } from '../list/wholeList'
import type { Entry, ListedDictionary } from './dictionary'

/** A list that is there as a whole; the id of an entry is the value that is sent. */
export function fixedList(
  noun: string,
  entries: () => Entry[] | Promise<Entry[]>,
  texts?: ListedDictionary<Entry>['texts'],
): ListedDictionary<Entry> {
  return {
    noun,
    calls: {
      queryList: async ({ body: { name = '' } }) =>
        wholeList((await entries()).filter(entry => entry.name.includes(name))),
    },
    texts,
  }
}
