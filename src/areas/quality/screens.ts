export const qualityScreens = {}
