import { endpoint } from '@/api/endpoint'

/** The names of all processes that the company's orders have. */
export const queryWorkProcessNames = endpoint<string[]>('order/produce/queryWorkProcessList')
