/*
 * Builds one line of text from the recipient that the getter returns, joining contact name, phone,
 * region and `toPoint` with commas. The getter is called inside the computed, so a change in its
 * reactive sources renews the text.
 */
import { computed } from 'vue'
import { useRegionText } from '@/kit/fields/region/useRegionText'
import type { Recipient } from './deliveryInfo'

/** Who gets a delivery, and where, in one line. */
export function useRecipientText(recipient: () => Recipient | undefined) {
  const region = useRegionText(() => {
    const { recipientProvincesId, recipientCityId, recipientCountyId } = recipient() ?? {}
    return [recipientProvincesId, recipientCityId, recipientCountyId]
  })
  return computed(() => {
    const { contactName, contactPhone, toPoint } = recipient() ?? {}
    // Empty parts are dropped before joining, so no doubled commas appear; without a recipient
    // only region text could remain.
    return [contactName, contactPhone, region.value, toPoint].filter(Boolean).join(',')
  })
}
