export * from './repairCounts.api'
