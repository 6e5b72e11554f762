import { endpoint } from '@/api/endpoint'

/** Wages of single nodes, also of those that lists hide from the user. */
export const getWorkProcessPrice = endpoint<
  { id: number; price: number }[],
  { workProcessIds: string[]; modelName: 'goods' }
>('workProcess/getPrice')
