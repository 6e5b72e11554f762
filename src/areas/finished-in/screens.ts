export const finishedInScreens = {}
