/*
 * Describes settlement accounts to the general dictionary screens: their fields, rights, texts and
 * calls. The calls are adapted here where the dictionary's form of a request differs from that of
 * the endpoint.
 */
import { querySettlementAccountList, type SettlementAccount } from '@/api/defaults.api'
import type { Dictionary, EntryField } from '@/kit/dictionary/dictionary'
import { nameField, orderField } from '@/kit/dictionary/fields'
import { addAccount, deleteAccount, updateAccount } from './accounts.api'
import { accountTypeText, SETTLEMENT_ACCOUNT_TYPES } from './accountTypes'

/**
 * One line for each part that is set: type 2 with the remark A gives 类型：银行账户 and below it 备注：A.
 * Without a remark there is no second line, not an empty one.
 */
function note({ accountType, remark }: SettlementAccount) {
  const lines = [accountType && `类型：${accountTypeText(accountType)}`, remark && `备注：${remark}`]
  return lines.filter(Boolean).join('\n')
}

export const accountFields: EntryField<keyof SettlementAccount>[] = [
  nameField('账户', { placeholder: '请输入' }),
  {
    key: 'accountType',
    label: '账户类型',
    choices: SETTLEMENT_ACCOUNT_TYPES,
    initial: 1,
  },
  { key: 'account', label: '账号' },
  { key: 'userName', label: '开户人' },
  { key: 'remark', label: '备注', kind: 'lines' },
  orderField,
  { key: 'status', label: '启用状态', kind: 'switch', initial: 1 },
]

export const settlementAccounts: Dictionary<SettlementAccount> = {
  noun: '账户',
  right: 'accountEdit',
  calls: {
    // The dictionary says `limit` where this endpoint wants `pageSize`. While choosing, status 1
    // is spread last, so disabled accounts stay out whatever the body says.
    queryList: ({ body, query: { page, limit: pageSize }, hideLoading }, choosing) =>
      querySettlementAccountList({
        body: choosing ? { ...body, status: 1 } : body,
        query: { page, pageSize },
        hideLoading,
      }),
    insert: addAccount,
    update: updateAccount,
    // The dictionary passes the entry as body, but the endpoint takes the id from the query.
    delete: ({ body: { id } }) => deleteAccount({ query: { id } }),
  },
  fields: () => accountFields,
  isEnabled: ({ status }) => status === 1,
  note,
  keepsChoice: true,
}
