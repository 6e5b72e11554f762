export * from './record/tickets'
export * from './record/tickets.api'
