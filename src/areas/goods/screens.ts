export const goodsScreens = {}
