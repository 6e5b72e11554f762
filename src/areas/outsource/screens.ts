export const outsourceScreens = {
  outsourceDetail: () => import('./detail/OutsourceDetail.vue'),
}
