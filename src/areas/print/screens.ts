export const printScreens = {}
