import { copiedFiles, type AttachmentRecord, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import type { StoreRecordOrder } from '../records/storeRecord'
import { PENDING_STATE } from '../records/storeRecordKinds'

/**
 * `waiting` can be stored in or out, or be given up; `posted` has moved the stock. What waited and has all moved is
 * `done`.
 */
export type Stage = 'waiting' | 'done' | 'givenUp' | 'posted' | 'revoked'

/** A store record as its screen shows it. */
export interface StoreOrder extends Omit<StoreRecordOrder, 'businessTime'> {
  businessTime: number | ''
  stage: Stage
  creator?: string
  files: UploadItem[]
  remark: string
  /** The other side of goods that move between warehouses. */
  outStorehouseName?: string
  inStorehouseName?: string
  /** The production order that it is for, and its style. */
  produceSn?: string
  produceBatchSn?: string
  goodsSn?: string
}

const PENDING_STAGES: Record<number, Stage> = {
  [PENDING_STATE.ALL]: 'done',
  [PENDING_STATE.GIVEN_UP]: 'givenUp',
  [PENDING_STATE.REVOKED]: 'revoked',
}

const NO_REMARK = '无'

export const pendingOrder = <Order extends StoreRecordOrder>(
  order: Order,
  given: { creator?: string; remark?: string; files?: AttachmentRecord[] },
) => ({
  ...order,
  creator: given.creator,
  // Purchase returns write this in place of no remark: whoever types one does not go on behind it.
  remark: given.remark === NO_REMARK ? '' : (given.remark ?? ''),
  files: copiedFiles(given.files),
  stage: PENDING_STAGES[order.state] ?? 'waiting',
})

/** A record that is opened once more, for others have moved part of it: what was typed stays. */
export const isRenewed = (now: StoreOrder, before?: StoreOrder): before is StoreOrder =>
  now.stage === 'waiting' && before?.stage === 'waiting'

export const withTyped = (now: StoreOrder, { businessTime, remark, files }: StoreOrder) => ({
  ...now,
  businessTime,
  remark,
  files,
})

export const postedOrder = <Order extends StoreRecordOrder & { handler?: string }>(
  order: Order,
  files: AttachmentRecord[] = [],
) => ({
  ...order,
  creator: order.handler,
  remark: order.remark || NO_REMARK,
  files: [...files],
  stage: order.state === PENDING_STATE.REVOKED ? ('revoked' as const) : ('posted' as const),
})

/** What the user tells of a record when he posts it. */
export const detailsOf = ({ supplierId, storehouseId, businessTime, remark }: StoreOrder) => ({
  supplierId,
  storehouseId,
  remark,
  businessTime: keepDateWithNowTime(businessTime || Date.now()),
})
