import { computed } from 'vue'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import type { Places } from './purchaseFigures'

/** Decimals of amounts and prices of material. */
export function useMaterialPlaces() {
  const config = useDefaultConfigStore()
  return computed(() => config.materialDecimal as Places)
}
