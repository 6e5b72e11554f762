import { listEndpoint } from '@/api/endpoint'

/** The names of all processes that the company's orders have. */
export const queryWorkProcessNames = listEndpoint<string>('order/produce/queryWorkProcessList')
