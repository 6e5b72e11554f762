import mitt from 'mitt'

type BusEvents = {
  /** Whether the screen of piece-rate wages keeps its state. */
  SalaryPieceRate: boolean
  /** The user cancels the running download. */
  abort: undefined
}

export const $bus = mitt<BusEvents>()
