export * from './conversion/baseOrders.api'
export * from './quotations/quotations.api'
