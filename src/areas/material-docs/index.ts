export * from './picking/picking.api'
