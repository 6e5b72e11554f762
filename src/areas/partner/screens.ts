export const partnerScreens = {}
