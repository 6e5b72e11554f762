export const finishedOutScreens = {}
