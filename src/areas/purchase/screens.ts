export const purchaseScreens = {}
