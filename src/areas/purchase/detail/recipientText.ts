import type { Recipient } from '@/areas/delivery'

/** All in one line. */
export const recipientText = (recipient: Recipient = {}) =>
  [
    recipient.contactName,
    recipient.contactPhone,
    recipient.recipientProvincesName,
    recipient.recipientCityName,
    recipient.recipientCountyName,
    recipient.toPoint,
  ]
    .filter(Boolean)
    .join(',')
