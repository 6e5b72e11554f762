export const basedataScreens = {}
