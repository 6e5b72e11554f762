import { accSub } from '@/common/decimals'
import type { RecordLine } from './useFinishedRecord'

/** Pieces by SKU. */
export type DefectCounts = ReadonlyMap<number, number>

/** What waits and is not stored in now. */
export const leftOf = ({ waiting, num }: RecordLine) => accSub(waiting, num)
