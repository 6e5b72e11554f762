export * from './quotations/quotations.api'
