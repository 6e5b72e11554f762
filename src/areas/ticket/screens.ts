export const ticketScreens = {}
