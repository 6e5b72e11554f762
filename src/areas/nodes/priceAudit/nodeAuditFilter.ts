/*
 * Gives the audit filter its starting values, turns its choices into a query and finds what is
 * wrong with its dates. A day not chosen is '' here and is left undefined in the query.
 */
import type { ChosenStaff } from '@/areas/account'
import { lastDays } from '@/common/dateRange'
import type { NodeAuditQuery } from './nodeAudits.api'

type Day = number | ''

/** What is left out stands for all. */
export interface NodeAuditChoices {
  /** 1 styles, 2 orders. */
  source?: number
  applicant?: ChosenStaff
  applyBegin: Day
  applyEnd: Day
  /** When the style or the order was made. */
  createBegin: Day
  createEnd: Day
}

/**
 * Only the creation range starts filled, as `filterFault` demands both its ends; the range of
 * application may stay empty.
 */
export function noNodeAuditFilter(): NodeAuditChoices {
  const { begin: createBegin, end: createEnd } = lastDays(59)
  return { applyBegin: '', applyEnd: '', createBegin, createEnd }
}

export const nodeAuditConditions = (choices: NodeAuditChoices, searchKey?: string): NodeAuditQuery => ({
  customQuery: {
    searchKey,
    businessSource: choices.source,
    produceOrGoodsCreateTimeBegin: choices.createBegin || undefined,
    produceOrGoodsCreateTimeEnd: choices.createEnd || undefined,
  },
  applicantId: choices.applicant?.id,
  applyTimeBegin: choices.applyBegin || undefined,
  applyTimeEnd: choices.applyEnd || undefined,
})

export function filterFault({ createBegin, createEnd, applyBegin, applyEnd }: NodeAuditChoices) {
  if (!createBegin || !createEnd) return '请选择创建商品/生产单日期！'
  // Both ends or neither: a begin with an end of '' compares true with false and is refused.
  return Boolean(applyBegin) === Boolean(applyEnd) ? undefined : '请选择完整时间范围！'
}
