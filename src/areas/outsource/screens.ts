export const outsourceScreens = {}
