export const financeScreens = {}
