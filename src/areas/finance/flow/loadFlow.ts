import { queryCompanyRecordList, type AccountFlowEntry, type AccountFlowQuery } from './accountFlow.api'

export interface FlowRow extends AccountFlowEntry {
  key: string
}

/** One number can stand there for both sides of a transfer, for several payments, and for what offsets them. */
function keyOf(entry: AccountFlowEntry) {
  const { businessSn, accountId, businessItem, businessTime, remainAmount, isRevoke, recordType } = entry
  return [businessSn, accountId, businessItem, businessTime, remainAmount, isRevoke && recordType].join(' ')
}

export const numberIn = (key: string) => key.split(' ')[0]

export async function loadFlow(page: number, body: AccountFlowQuery) {
  const query = { page, pageSize: 20 }
  const { data } = await queryCompanyRecordList({ body, query, hideLoading: true })
  return { data: { ...data, list: (data.list ?? []).map((row): FlowRow => ({ ...row, key: keyOf(row) })) } }
}
