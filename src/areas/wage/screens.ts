export const wageScreens = {}
