export * from './nodePrices.api'
