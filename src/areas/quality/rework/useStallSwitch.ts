import { useRemembered } from '@/kit/useRemembered'

/** Whether pieces that come back go on to the stall at once: 1 or 0. */
export const useStallSwitch = () => useRemembered<number>('goodsReworkIsStoreOut', 0)
