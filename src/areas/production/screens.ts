export const productionScreens = {}
