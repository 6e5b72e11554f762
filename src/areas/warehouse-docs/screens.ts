export const warehouseDocsScreens = {}
