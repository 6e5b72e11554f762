import type { OutwardProcess } from './outward'

type Process = Pick<OutwardProcess, 'isOutwardMaterial' | 'isOutwardGoods'>

/** What goes to the factory with these processes: pieces, unless it gets nothing but material. */
export function travelsWith(processes: readonly Process[]) {
  const material = processes.some(({ isOutwardMaterial }) => isOutwardMaterial === 1)
  return { material, goods: !material || processes.some(({ isOutwardGoods }) => isOutwardGoods === 1) }
}
