export { handle } from './http'
