export const materialScreens = {}
