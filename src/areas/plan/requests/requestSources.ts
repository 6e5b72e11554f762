import type { RequestOrder } from './requests.api'

/** The systems that requests come from. */
export const REQUEST_SOURCES: Partial<Record<number, string>> = { 2: '进销存', 3: '聚水潭', 4: '快麦' }

export const clientOf = ({ clientId, clientName }: Pick<RequestOrder, 'clientId' | 'clientName'>) =>
  clientId === 0 ? '散客' : clientName
