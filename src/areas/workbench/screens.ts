export const workbenchScreens = {}
