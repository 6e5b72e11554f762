export const planScreens = {}
