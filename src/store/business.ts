import { defineStore } from 'pinia'

/** Marks for the style and production-order lists: something was created or deleted since they last loaded. */
export const useBusinessStore = defineStore('business', {
  state: () => ({
    good: { hasCreated: false, hasDeleted: false },
    product: { hasCreated: false, hasDeleted: false },
  }),
})
