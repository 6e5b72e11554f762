export const name = 'from nothing to a login that can be typed into'
export const timesEmpty = 1.5

export const measure = phone => phone.timeOfStart('client')
