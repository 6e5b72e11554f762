/*
 * Describes account items to the general dictionary screens and derives a picker from the same
 * description. Entries with the `cid` 0 can be seen but not changed.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'
import {
  addAccountItem,
  deleteAccountItem,
  queryAccountItemList,
  updateAccountItem,
  type AccountItem,
} from './accountItems.api'

export const accountItems: Dictionary<AccountItem> = {
  noun: '账目类型',
  right: 'accountItemEdit',
  calls: {
    // Translates the dictionary's `limit` into the `pageSize` of this endpoint.
    queryList: ({ body, query: { page, limit: pageSize }, hideLoading }) =>
      queryAccountItemList({ body, query: { page, pageSize }, hideLoading }),
    insert: addAccountItem,
    update: updateAccountItem,
    // Unlike for settlement accounts, the whole entry goes into the query and not just its id.
    delete: ({ body: query }) => deleteAccountItem({ query }),
  },
  fields: () => [
    nameField('类型', { placeholder: '请输入账目类型' }),
    remarkField,
    { ...orderField, label: '排序值', emptied: 0 },
    { key: 'status', label: '启用状态', kind: 'switch', initial: 1 },
  ],
  isEnabled: ({ status }) => status === 1,
  // Compared strictly with 0, so an entry without a `cid` is not readonly.
  isReadonly: ({ cid }) => cid === 0,
  note: ({ remark }) => remark && `备注：${remark}`,
  keepsChoice: true,
  texts: { search: '搜索账目类型名称/备注' },
}

/** Also for suppliers, with `:offered="isOwnAccountItem"`: the system books the others itself. */
export const AccountItemPicker = dictionaryPicker(accountItems)

/**
 * True for a `cid` of 5 with status 1; false for a `cid` that is 0 or absent, and for a disabled
 * item.
 */
export const isOwnAccountItem = ({ cid, status }: AccountItem) => Boolean(cid) && status === 1
