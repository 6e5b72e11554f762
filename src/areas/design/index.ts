export * from './samples.api'
