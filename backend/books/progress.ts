import type { Line } from './lines'

/** What has become of a document that moves goods. */
export interface Progress {
  out: Line[]
  in: Line[]
  waitOut: Line[]
  waitIn: Line[]
  hasMoved: boolean
}

/** The state of a document that moves goods between two warehouses. */
export function transferState({ waitOut, waitIn }: Progress) {
  if (!waitOut.length) return waitIn.length ? 5 : 2
  return waitIn.length ? 45 : 4
}

/** The state of one that only takes out or brings in, as its screen codes nothing, part and all. */
export const oneWayState =
  (none: number, part: number, all = 2) =>
  ({ waitOut, waitIn, hasMoved }: Progress) => {
    if (!waitOut.length && !waitIn.length) return all
    return hasMoved ? part : none
  }
