import { getOrderType } from '@/navigation/openOrderBySn'
import type { SupplierBillRecord } from './statement.api'

type Kind = Pick<SupplierBillRecord, 'businessSn' | 'businessItem' | 'businessItemName'>

export const prefixOf = (sn: string) => /^[A-Z]*/.exec(sn)?.[0] ?? ''

const KINDS: Record<string, string> = {
  FK: '付款',
  SK: '收款',
  WLRK: '物料采购入库',
  WLCK: '采购退货出库',
  CPRK: '生产入库',
}
/** Kinds that the server names itself, and rejects that the factory has sent back. */
const OPENING = 1
const DEDUCTION = -4
const REJECTS = -1

/** What a supplier's statement calls a document. */
export function billKind({ businessSn, businessItem, businessItemName }: Kind) {
  const prefix = prefixOf(businessSn)
  const isPayment = prefix === 'FK' || prefix === 'SK'
  if ((isPayment && businessItem === OPENING) || (prefix === 'ZJ' && businessItem === DEDUCTION))
    return businessItemName
  if (prefix === 'CPRK' && businessItem === REJECTS) return '次品返厂入库'
  return KINDS[prefix] ?? getOrderType({ businessSn })
}

/** The production orders of a document, by their batch numbers. */
export function batchText({
  businessSn,
  produceBatchSnList: batches,
}: Pick<SupplierBillRecord, 'businessSn' | 'produceBatchSnList'>) {
  const [first] = batches ?? []
  if (!first) return '-'
  if (businessSn.includes('JZ')) return first.produceBatchSn || first.ordersSn
  return batches
    ?.map(({ produceBatchSn, goodsSn = '' }) => `${produceBatchSn || '-'}（${goodsSn}）`)
    .join(', ')
}
