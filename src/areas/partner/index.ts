export { ClientPicker } from './clients'
export { queryClientList, type Client } from './clients.api'
