export const designScreens = {}
