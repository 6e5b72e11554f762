import type { OutwardProcess } from './outward'

type Process = Pick<
  OutwardProcess,
  'isOutwardMaterial' | 'isOutwardGoods' | 'isRecoverMaterial' | 'materialUnitName'
>

/** What travels to the factory with these processes. */
export function travelsWith(processes: readonly Process[]) {
  const withMaterial = processes.find(({ isOutwardMaterial }) => isOutwardMaterial)
  return {
    material: Boolean(withMaterial),
    /** Nothing but material may travel. */
    goods: !withMaterial || processes.some(({ isOutwardGoods }) => isOutwardGoods),
    materialBack: processes.some(({ isRecoverMaterial }) => isRecoverMaterial),
    unit: withMaterial?.materialUnitName ?? '',
  }
}

/** Column titles name the unit of the material, if it is known. */
export const withUnit = (title: string, unit: string) => (unit ? `${title}(${unit})` : title)
