import { hasRight } from '@/store/authority'

/** Money that one document takes over from another: nobody pays or is paid what he does not see. */
export const takenOver = (amount: number | '') => (hasRight('materialCostPriceGet') ? amount : '')
