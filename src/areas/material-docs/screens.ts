export const materialDocsScreens = {}
