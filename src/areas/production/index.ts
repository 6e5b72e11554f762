export * from './orders.api'
export * from './orderTypes.api'
