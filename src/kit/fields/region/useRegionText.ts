import { computed, shallowRef, watchEffect } from 'vue'
import type { getAreaText } from '@/common/divisions'

type Codes = readonly (number | string | null | undefined)[]

/** The names of province, city and county by their codes. They come with a large table, so only to who needs them. */
export function useRegionText(codes: () => Codes) {
  const toText = shallowRef<typeof getAreaText>()
  watchEffect(async () => {
    if (!toText.value && codes().some(Boolean)) {
      const divisions = await import('@/common/divisions')
      toText.value = divisions.getAreaText
    }
  })
  return computed(() => {
    const [province, city, county] = codes()
    return toText.value?.(province, city, county)
  })
}
