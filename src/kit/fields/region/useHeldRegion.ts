import { computed, toValue, type MaybeRef } from 'vue'

type Code = number | null | undefined

interface Addressed {
  provinceId?: Code
  cityId?: Code
  countyId?: Code
}

/** The region of a record for a `RegionField`; cleared, its three codes are 0. */
export function useHeldRegion(form: MaybeRef<Addressed>) {
  return computed({
    get() {
      const { provinceId, cityId, countyId } = toValue(form)
      return [provinceId, cityId, countyId]
    },
    set([provinceId = 0, cityId = 0, countyId = 0]: readonly Code[]) {
      Object.assign(toValue(form), { provinceId, cityId, countyId })
    },
  })
}
