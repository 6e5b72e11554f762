import { useRemembered } from '@/kit/useRemembered'

/** Whether the tables of materials show what was weighed and measured of fabrics. */
export const useFabricDetail = () => useRemembered('showMaterialDetail', false)
