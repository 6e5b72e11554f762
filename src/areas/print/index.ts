export * from './parts/ticketParts.api'
export { TicketPartPicker, ticketParts } from './parts/ticketParts'
