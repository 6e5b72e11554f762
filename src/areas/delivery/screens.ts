/**
 * Exports an empty object, so it contributes no delivery screens.
 */
export const deliveryScreens = {}
