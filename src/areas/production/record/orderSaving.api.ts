/*
 * Declares the calls that write orders: saving as a draft or submitting, singly or in batches, and
 * then deleting, finishing, renewing or revoking by number.
 */
import { command, endpoint } from '@/api/endpoint'
import type { ByNumber } from './orders.api'
import type { BatchSaveContext, BatchSaveMessage, ProduceOrderSave } from './produceOrderSave'

/**
 * The reply carries the order's number, by which the later calls address it.
 */
export const saveProduceOrderDraft = endpoint<{ order: ByNumber }, ProduceOrderSave>(
  'order/produce/saveDraft',
  { changes: true },
)
export const submitProduceOrder = endpoint<{ order: ByNumber }, ProduceOrderSave>(
  'order/produce/approvalConfirm',
  { changes: true },
)
/** Several at once, from plans or requests. */
export const saveProduceOrderDrafts = endpoint<{ messages?: BatchSaveMessage[] }, BatchSaveContext>(
  'order/produce/batchSaveDraftV2',
  { changes: true },
)
/**
 * The messages are optional in the reply, so a caller must cope without them.
 */
export const submitProduceOrders = endpoint<{ messages?: BatchSaveMessage[] }, BatchSaveContext>(
  'order/produce/batchCreateProduceOrderV2',
  { changes: true },
)

/**
 * This and the calls below take only the number and give no data back.
 */
export const deleteProduceOrderDraft = command<void, ByNumber>('order/produce/deleteDraft')
export const finishProduceOrder = command<void, ByNumber>('order/produce/finish')
export const renewProduceOrder = command<void, ByNumber>('order/produce/renew')
/** Revokes it; the server spells it so. */
export const revokeProduceOrder = command<void, ByNumber>('order/produce/destory')
