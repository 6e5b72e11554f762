export { ShipmentReturnPicker } from './returns/returnPicker'
export type { ReturnRow } from './returns/returns.api'
