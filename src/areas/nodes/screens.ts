export const nodesScreens = {}
