export type { DeliveryType, OrderDeliveryInfo, Recipient } from './method/deliveryInfo'
export { default as DeliveryMethodPicker } from './method/DeliveryMethodPicker.vue'
export { default as RecipientPicker } from './method/RecipientPicker.vue'
export {
  DELIVERY_CHOICES,
  DELIVERY_TYPES,
  PICKED_UP,
  recipientIn,
  savedMethod,
} from './method/deliveryMethods'
export { useRecipientText } from './method/useRecipientText'
