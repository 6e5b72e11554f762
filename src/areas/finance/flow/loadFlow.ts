import { queryCompanyRecordList, type AccountFlowEntry, type AccountFlowQuery } from './accountFlow.api'

export interface FlowRow extends AccountFlowEntry {
  key: string
}

/** Both sides of a transfer bear one number, and so do a revoked row and the one that offsets it. */
function keyOf({ businessSn, accountId, businessItem, isRevoke, recordType }: AccountFlowEntry) {
  return [businessSn, accountId, businessItem, isRevoke && recordType].join(' ')
}

export const numberIn = (key: string) => key.split(' ')[0]

export async function loadFlow(page: number, body: AccountFlowQuery) {
  const query = { page, pageSize: 20 }
  const { data } = await queryCompanyRecordList({ body, query, hideLoading: true })
  return { data: { ...data, list: (data.list ?? []).map((row): FlowRow => ({ ...row, key: keyOf(row) })) } }
}
