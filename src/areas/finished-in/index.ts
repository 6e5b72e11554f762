export * from './storeInRevoking.api'
