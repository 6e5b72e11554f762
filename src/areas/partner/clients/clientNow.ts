import { recordNow } from '@/api/stillOffered'
import type { ChosenClient } from './chosenClient'
import { queryClientList } from './clients.api'

/** A client of an earlier document, to begin another one with; nobody when he was disabled since. */
export const clientNow = (client?: ChosenClient) =>
  recordNow(client, queryClientList, { body: { id: client?.id, state: 1, page: 1, pageSize: 1 } })
