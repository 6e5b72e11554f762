/*
 * Turns the two server lists of standards into dictionary pickers that differ only in noun and
 * endpoint.
 */
import type { ListedDictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { queryExecuteStandardList, querySecurityTypeList, type GoodsStandard } from './categories.api'

/** The system keeps these lists; here they are only chosen from. */
function standards(noun: string, queryList: typeof querySecurityTypeList): ListedDictionary<GoodsStandard> {
  return {
    noun,
    calls: {
      // The dictionary searches by `name`, these endpoints by `searchKey`; paging and other
      // options pass through unchanged.
      queryList: ({ body: { name = '' }, ...call }) => queryList({ ...call, body: { searchKey: name } }),
    },
    // A standard without a status counts as disabled.
    isEnabled: ({ status }) => status === 1,
    note: ({ description }) => description,
    texts: { search: '名称/适用范围/备注' },
  }
}

export const ExecuteStandardPicker = dictionaryPicker(standards('执行标准', queryExecuteStandardList))
export const SecurityTypePicker = dictionaryPicker(standards('安全类别', querySecurityTypeList))
