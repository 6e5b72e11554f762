/*
 * Turns the stored state of a document into what a screen shows for it. The caller names a list,
 * the table maps that name to options from documentStates, and the first option that matches the
 * value yields its text or colour name. The type of the accepted names is derived from the table,
 * so a new entry there is at once a valid name.
 */
import {
  REQUEST_ORDER_OPTIONS,
  backOrderState,
  borrowOrderState,
  convertGoodsStates,
  finishedTransferState,
  goodsReworkOrderState,
  materialInventoryState,
  materialIssueAuditState,
  materialIssueState,
  materialPickingState,
  materialRecoveryState,
  materialReturnState,
  materialTransferState,
  outboundOrderState,
  processAuditLogState,
  processAuditState,
  shipmentReturnState,
  type StateOption,
} from './documentStates'

/** The lists by the names under which screens look up a state. */
const ORDER_STATE_LISTS = {
  OUTBOUNDORDER: outboundOrderState,
  GOODSREWORKORDER: goodsReworkOrderState,
  MATERIALINVENTORY: materialInventoryState,
  MATERIALTRANSFER: materialTransferState,
  MATERIALPICKING: materialPickingState,
  MATERIALRETURN: materialReturnState,
  FINISHTRANSFER: finishedTransferState,
  BORROWORDERSATET: borrowOrderState,
  BACKORDERSATET: backOrderState,
  MATERIALISSUESTATE: materialIssueState,
  MATERIALISSUEAUDITSTATE: materialIssueAuditState,
  MATERIALRECOVERYSTATE: materialRecoveryState,
  PROCESSAUDITSTATE: processAuditState,
  PROCESSAUDITLOGSTATE: processAuditLogState,
  REQUEST_ORDER_OPTIONS,
  SHIPMENTRETURN: shipmentReturnState,
  CONVERT_GOODS_STATES: convertGoodsStates,
} satisfies Record<string, StateOption<string>[]>

type StateListName = keyof typeof ORDER_STATE_LISTS

/** Text or colour name of a state; nothing for a state that is not there yet. */
export function orderSource(
  value: number | string | null | undefined,
  list: StateListName,
  valueKey: keyof StateOption = 'val',
  textKey: 'text' | 'color' = 'text',
) {
  // Only undefined leaves early; null goes on to the search.
  if (value === undefined) return undefined
  const options: StateOption<string>[] = ORDER_STATE_LISTS[list]
  // The comparison is strict, so the text '5' does not find state 5. No match gives '', and so
  // does an option without the wanted key.
  return options.find(option => option[valueKey] === value)?.[textKey] ?? ''
}
